import { readdirSync } from 'node:fs'
import { textTables } from '@/services/language/tables'
import en from './en.json'

type Texts = ReadonlyMap<string, string>

/** Names that only the English of some regions needs. */
const REGIONAL_NAME = /^categories\.\w+\.name_/
/** A line that is highlighted from end to end is drawn as a line of its own. */
const HIGHLIGHTED_LINE = /^<hl>.*<\/hl>$/m

/** Every text under its key. Anything else than a text counts as an empty one. */
function textsOf(table: object, path = ''): [key: string, text: string][] {
  return Object.entries(table).flatMap(([name, value]: [string, unknown]) =>
    typeof value === 'object' && value
      ? textsOf(value, `${path}${name}.`)
      : [[path + name, typeof value === 'string' ? value : '']],
  )
}

/** The keys that a language needs, each with the English text that it stands for. */
function neededKeys(code: string, own: Texts, english: Texts): Map<string, string> {
  const needed = new Map<string, string>()
  // No screen counts to zero.
  const forms = new Intl.PluralRules(code)
    .resolvedOptions()
    .pluralCategories.filter((form) => form !== 'zero')
  for (const [key, text] of english) {
    if (code !== 'en' && REGIONAL_NAME.test(key)) continue
    const base = text.includes('{{count}}') ? key.replace(/_(one|other)$/, '') : key
    const inForms = forms.map((form) => `${base}_${form}`)
    const hasForms = base !== key || (text.includes('{{count}}') && inForms.some((k) => own.has(k)))
    for (const name of hasForms ? inForms : [key]) needed.set(name, text)
  }
  return needed
}

const valuesIn = (text: string) => (text.match(/\{\{.*?\}\}/g) ?? []).sort().join(' ')
const tagsIn = (text: string) => (text.match(/<.*?>/g) ?? []).join('')
const highlightIn = (text: string) => /<hl>(.*)<\/hl>/s.exec(text)?.[1] ?? ''

function faultsOfText(key: string, text: string, english: string): string[] {
  // "One more player" needs no number.
  const saysNumberInWords = /_(one|two)$/.test(key) && valuesIn(text) === ''
  const highlightedValue = /^\{\{\w+\}\}$/.exec(highlightIn(english))?.[0]
  const checks: [isBroken: boolean, fault: string][] = [
    [!text || text.trim() !== text || text.includes('  '), 'empty, or with stray blanks'],
    [text.normalize('NFC') !== text, 'not in composed Unicode'],
    [
      valuesIn(text) !== valuesIn(english) && !saysNumberInWords,
      `needs the values ${valuesIn(english) || '(none)'}`,
    ],
    [tagsIn(text) !== tagsIn(english), `needs the tags ${tagsIn(english) || '(none)'}`],
    [
      highlightedValue !== undefined && highlightIn(text) !== highlightedValue,
      `highlights more than ${highlightedValue}`,
    ],
    [
      HIGHLIGHTED_LINE.test(english) && !HIGHLIGHTED_LINE.test(text),
      'needs the highlight on a line of its own',
    ],
    [english.includes('Plovix') && !text.includes('Plovix'), 'lacks the name of the game'],
  ]
  return checks.filter(([isBroken]) => isBroken).map(([, fault]) => fault)
}

/** One line for each fault, with the file and the key to mend. */
function textFaults(code: string, table: object, englishTable: object = en): string[] {
  const own: Texts = new Map(textsOf(table))
  const english: Texts = new Map(textsOf(englishTable))
  const needed = neededKeys(code, own, english)
  const faults = [...needed.keys()].filter((key) => !own.has(key)).map((key) => `${key}: missing`)
  for (const [key, text] of own) {
    const source = needed.get(key)
    if (source === undefined) faults.push(`${key}: no screen asks for it`)
    else faults.push(...faultsOfText(key, text, source).map((f) => `${key}: ${f}: "${text}"`))
    if (code !== 'en' && text === source && text.split(/\s+/).length > 2) {
      faults.push(`${key}: still English: "${text}"`)
    }
  }
  return faults.map((fault) => `texts/${code}.json, ${fault}`)
}

test('the English texts are sound', () => {
  expect(textFaults('en', en)).toEqual([])
})

test('the texts of every other language are sound', async () => {
  const faults = Object.entries(textTables).map(async ([code, load]) =>
    textFaults(code, (await load()).default),
  )
  expect((await Promise.all(faults)).flat()).toEqual([])
})

test('the game knows every language with texts', () => {
  const files = readdirSync(__dirname).filter((file) => file.endsWith('.json'))
  expect(['en', ...Object.keys(textTables)].map((code) => `${code}.json`).sort()).toEqual(
    files.sort(),
  )
})

describe('a translation', () => {
  const english = {
    wait_one: '{{count}} more player',
    wait_other: '{{count}} more players',
    joined: '{{count}} joined',
    left: '<hl>{{name}}</hl> left the room',
    win: 'Players\n<hl>Win!</hl>',
    share: 'Play Plovix',
  }
  const polish = {
    wait_one: 'Jeszcze jeden gracz',
    wait_few: 'Jeszcze {{count}} graczy',
    wait_many: 'Jeszcze {{count}} graczy',
    wait_other: 'Jeszcze {{count}} gracza',
    joined: 'Dołączyło: {{count}}',
    left: '<hl>{{name}}</hl> opuszcza pokój',
    win: 'Gracze\n<hl>wygrywają!</hl>',
    share: 'Zagraj w Plovix',
  }

  test('has the plural forms of its language', () => {
    expect(textFaults('pl', polish, english)).toEqual([])
    expect(textFaults('th', polish, english)).toEqual(
      ['one', 'few', 'many'].map((form) => `texts/th.json, wait_${form}: no screen asks for it`),
    )
    const { wait_few: _, ...incomplete } = polish
    expect(textFaults('pl', incomplete, english)).toEqual(['texts/pl.json, wait_few: missing'])
  })

  test.each([
    ['joined', 'Dołączyło: {{liczba}}', 'needs the values {{count}}'],
    ['left', '{{name}} opuszcza pokój', 'needs the tags <hl></hl>'],
    ['left', '<hl>{{name}} opuszcza</hl> pokój', 'highlights more than {{name}}'],
    ['left', '<hl>{{name}}</hl> left the room', 'still English'],
    ['win', 'Gracze <hl>wygrywają!</hl>', 'needs the highlight on a line of its own'],
    ['share', 'Zagraj w grę', 'lacks the name of the game'],
    ['share', 'Zagraj w  Plovix', 'empty, or with stray blanks'],
  ])('with a broken "%s" is found out: %s', (key, text, fault) => {
    const faults = textFaults('pl', { ...polish, [key]: text }, english)
    expect(faults).toContain(`texts/pl.json, ${key}: ${fault}: "${text}"`)
  })
})
