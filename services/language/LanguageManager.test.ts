import AsyncStorage from '@react-native-async-storage/async-storage'
import { I18nManager } from 'react-native'
import { preferredLocales } from '@/platform/locales'
import i18n, { syncI18nWithLanguageManager } from './i18n'
import { LanguageManager } from './LanguageManager'
import { textTables } from './tables'

jest.mock('@/platform/locales', () => ({ preferredLocales: jest.fn(() => []) }))
jest.spyOn(I18nManager, 'forceRTL')

const prefer = (...tags: string[]) =>
  jest
    .mocked(preferredLocales)
    .mockReturnValue(
      tags.map((languageTag) => ({ languageTag, languageCode: languageTag.split('-')[0] ?? '' })),
    )

const tableOf = (texts: object) => async () => ({ default: { ...texts } })

beforeEach(async () => {
  await AsyncStorage.clear()
  textTables.de = tableOf({ common: { next: 'Weiter' } })
  textTables.ru = tableOf({
    online: {
      waiting_for_players_one: '{{count}} игрок',
      waiting_for_players_few: '{{count}} игрока',
      waiting_for_players_many: '{{count}} игроков',
    },
  })
})

test.each([
  [['fr-CA'], 'fr'],
  [['pt-AO'], 'pt-BR'],
  [['pt-PT'], 'pt-PT'],
  [['de-AT', 'es-ES'], 'de'],
  [['he-IL', 'es-MX'], 'es'],
  [['he-IL'], 'en'],
  [[], 'en'],
])('a device that prefers %j speaks %s', (tags, code) => {
  prefer(...tags)
  expect(LanguageManager.detectBestLanguage()).toBe(code)
})

test('the game follows the device until the player chooses', async () => {
  prefer('de-DE')
  await LanguageManager.initialize()
  syncI18nWithLanguageManager()
  expect([i18n.t('common.next'), i18n.t('common.cancel')]).toEqual(['Weiter', 'Cancel'])

  const heard: string[] = []
  const stop = LanguageManager.subscribe((code) => heard.push(code))
  prefer('ar-EG')
  await LanguageManager.handleAppStateChange('active')
  expect(I18nManager.forceRTL).toHaveBeenLastCalledWith(true)
  expect(LanguageManager.willChangeRTL('de')).toBe(true)

  expect(await LanguageManager.setLanguage('de')).toEqual({ success: true })
  await LanguageManager.handleAppStateChange('active')
  expect(heard).toEqual(['ar', 'de'])
  stop()

  await LanguageManager.initialize()
  expect(LanguageManager.getCurrentLanguage()).toBe('de')
})

test('a language whose texts or whose choice are lost changes nothing', async () => {
  await LanguageManager.setLanguage('en')
  textTables.fr = () => Promise.reject(new Error('offline'))
  expect(await LanguageManager.setLanguage('fr')).toEqual({ success: false })
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('full'))
  expect(await LanguageManager.setLanguage('de')).toEqual({ success: false })
  expect(await LanguageManager.setLanguage('xx')).toEqual({ success: false })
  expect(LanguageManager.getCurrentLanguage()).toBe('en')
  expect(await AsyncStorage.getItem('@imposter_language')).toBe('en')
})

test('of two quick choices the last one stays, however long the first takes', async () => {
  let arrive = () => {}
  textTables.pl = () =>
    new Promise((resolve) => {
      arrive = () => resolve({ default: { common: { next: 'Dalej' } } })
    })
  const first = LanguageManager.setLanguage('pl')
  expect(await LanguageManager.setLanguage('de')).toEqual({ success: true })
  arrive()
  expect(await first).toEqual({ success: false })
  expect(LanguageManager.getCurrentLanguage()).toBe('de')
})

test('texts that take long are shown when they arrive', async () => {
  jest.useFakeTimers()
  prefer('it-IT')
  let arrive = () => {}
  textTables.it = () =>
    new Promise((resolve) => {
      arrive = () => resolve({ default: { common: { next: 'Avanti' } } })
    })
  const started = LanguageManager.initialize()
  await jest.advanceTimersByTimeAsync(2000)
  await started
  syncI18nWithLanguageManager()
  expect(i18n.t('common.next')).toBe('Next')
  arrive()
  await jest.advanceTimersByTimeAsync(0)
  expect(i18n.t('common.next')).toBe('Avanti')
  jest.useRealTimers()
})

test('an engine without plural rules counts as the language does', async () => {
  const own = { value: Intl.PluralRules, configurable: true, writable: true }
  Reflect.deleteProperty(Intl, 'PluralRules')
  try {
    await jest.isolateModulesAsync(async () => {
      const engine = jest.requireActual<typeof import('./engine')>('./engine')
      const tables = jest.requireActual<typeof import('./tables')>('./tables')
      tables.textTables.ru = textTables.ru
      await engine.loadLanguageResources('ru')
      const t = engine.engine.getFixedT('ru')
      const counted = [1, 3, 5, 21].map((count) => t('online.waiting_for_players', { count }))
      expect(counted).toEqual(['1 игрок', '3 игрока', '5 игроков', '21 игрок'])
    })
  } finally {
    Object.defineProperty(Intl, 'PluralRules', own)
  }
})
