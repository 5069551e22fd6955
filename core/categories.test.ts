import { Category, getAvailableCategories, getCategoryDataById } from './categories'
import { getCharacterImageSource, getCharacterTheme } from './characters'

const mockFlags = new Set<string>()
jest.mock('./remoteConfig', () => {
  const flag = (name: string) => () => mockFlags.has(name)
  return {
    isForFriendsEnabled: flag('for_friends'),
    isThanksgivingEnabled: flag('thanksgiving'),
    isRamadanEnabled: flag('ramadan'),
    isIndependenceDayEnabled: flag('independence_day'),
    isPrideEnabled: flag('pride'),
  }
})

const menu = () => getAvailableCategories().map(({ id }) => id)

test('the menu follows the flags at once and keeps its order', () => {
  expect(menu().slice(0, 2)).toEqual(['party_time', 'locations'])

  mockFlags.add('ramadan')
  expect(menu().slice(0, 3)).toEqual(['party_time', 'ramadan', 'locations'])

  for (const id of ['pride', 'independence_day', 'thanksgiving', 'for_friends']) mockFlags.add(id)
  expect(menu().slice(0, 7)).toEqual([
    'for_friends',
    'party_time',
    'thanksgiving',
    'ramadan',
    'independence_day',
    'pride',
    'locations',
  ])
  expect(menu()).toEqual(Object.values(Category))
})

test('a category is found although it is hidden; a name that is none is not', () => {
  expect(getCategoryDataById('pride')?.id).toBe('pride')
  expect(getCategoryDataById('toString')).toBeUndefined()
})

test('a player without a character looks like the first one', () => {
  expect(getCharacterImageSource('')).toBe(getCharacterImageSource('character-meditation'))
  expect(getCharacterTheme('')).toBe(getCharacterTheme('character-meditation'))
  expect(getCharacterTheme('character-kid').characters).toContain('character-vinyl')
})
