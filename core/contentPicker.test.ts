import { createMemoryStore, settle } from '@/platform/testing/memoryStore'
import { CATEGORIES_DATA, type Category } from './categories'
import { createContentPicker, notRecentlySeen } from './contentPicker'
import { createWordHistory } from './deviceStorage/wordHistory'
import type { LanguageCode } from './languages'
import { type Manifest, manifest, type PackTable, type WordEntry } from './manifest'

const packTable = <Entry>(filled: Partial<PackTable<Entry>>): PackTable<Entry> => {
  const empty: [string, Entry[]][] = CATEGORIES_DATA.map(({ id }) => [id, []])
  return { ...(Object.fromEntries(empty) as unknown as PackTable<Entry>), ...filled }
}

const words = (text: string): WordEntry[] =>
  text.split(' ').map((word) => ({ word, hint: `${word}'s hint` }))

function setUp(language: LanguageCode = 'en') {
  const { store, texts } = createMemoryStore()
  const loads: string[] = []
  const load =
    <Table>(name: string, packs: Table) =>
    async () => {
      loads.push(name)
      return { default: packs }
    }
  const content: Manifest = {
    words: {
      en: load(
        'words:en',
        packTable({
          food: words('Pizza Taco'),
          party_time: words('DJ'),
          for_friends: words('Pal'),
        }),
      ),
      de: load('words:de', packTable({ food: words('Brezel') })),
    },
    questions: {
      en: load(
        'questions:en',
        packTable({ food: [{ question: 'Tea?', imposterQuestion: 'Milk?' }] }),
      ),
    },
  }
  const history = createWordHistory(store)
  const picker = createContentPicker({ manifest: content, history, language: () => language })
  return { ...picker, content, loads, texts }
}

test.each<[Category[], string[]]>([
  [
    ['food', 'food'],
    ['Pizza', 'Taco'],
  ],
  [['for_friends'], ['Pal', 'DJ']],
  [
    ['party_time', 'food', 'for_friends'],
    ['DJ', 'Pizza', 'Taco', 'Pal'],
  ],
])('%j draws from %j', async (categories, expected) => {
  const { loadPacks, getPool } = setUp()
  await loadPacks('words', 'en')
  expect(getPool('words', categories, 'en').map(({ word }) => word)).toEqual(expected)
})

test('a language brings its own packs, once; what it lacks is played in English', async () => {
  const { pickWord, pickQuestion, loads, texts } = setUp('de')
  expect(await pickWord(['food'])).toEqual({ word: 'Brezel', hint: "Brezel's hint" })
  expect(await pickWord(['food'])).toMatchObject({ word: 'Brezel' })
  expect(await pickQuestion(['food'])).toEqual({ question: 'Tea?', imposterQuestion: 'Milk?' })
  await settle()
  expect(loads).toEqual(['words:de', 'questions:en'])
  expect(JSON.parse(texts.get('wordHistory') ?? '')).toEqual({
    de: ['Brezel'],
    'questions:de': ['Tea?'],
  })
})

test('nothing is picked from nothing', async () => {
  const { pickWord, pickQuestion } = setUp()
  await expect(pickWord([])).rejects.toThrow('Cannot pick word: no categories provided')
  await expect(pickQuestion([])).rejects.toThrow('Cannot pick question: no categories provided')
  await expect(pickWord(['sport'])).rejects.toThrow('The chosen categories hold no words')
})

test('a download that failed is tried again', async () => {
  const { pickWord, content } = setUp()
  const load = jest.spyOn(content.words, 'en').mockRejectedValueOnce(new Error('offline'))
  await expect(pickWord(['party_time'])).rejects.toThrow('offline')
  expect(await pickWord(['party_time'])).toMatchObject({ word: 'DJ' })
  expect(load).toHaveBeenCalledTimes(2)
})

test('a round waits ten seconds for its packs', async () => {
  jest.useFakeTimers()
  const { pickWord, content } = setUp()
  jest.spyOn(content.words, 'en').mockReturnValueOnce(new Promise(() => {}))
  const refused = expect(pickWord(['food'])).rejects.toThrow('not here yet')
  await jest.advanceTimersByTimeAsync(10_000)
  await refused
  jest.useRealTimers()
  expect(await pickWord(['party_time'])).toMatchObject({ word: 'DJ' })
})

test.each([
  ['everything on a fresh device', 'abcd', '', 'abcd'],
  ['what was not seen, repeats included', 'abcb', 'a', 'bcb'],
  ['the older half when all was seen', 'abcd', 'dxbca', 'db'],
  ['the older half and the middle one of an odd number', 'abc', 'cab', 'ca'],
  ['a single entry again and again', 'a', 'a', 'a'],
])('candidates: %s', (_, pool, seen, expected) => {
  const candidates = notRecentlySeen([...pool], [...seen], (letter) => letter)
  expect(candidates.sort()).toEqual([...expected].sort())
})

test('an evening from all categories repeats no word and reads the packs once', async () => {
  const { store } = createMemoryStore()
  const en = jest.fn(manifest.words.en)
  const { pickWord } = createContentPicker({
    manifest: { ...manifest, words: { en } },
    history: createWordHistory(store),
    language: () => 'en',
  })
  const everything = CATEGORIES_DATA.map(({ id }) => id)

  const picked = new Set<string>()
  for (let round = 0; round < 300; round++) {
    picked.add((await pickWord(everything)).word)
    await settle()
  }
  expect(picked.size).toBe(300)
  expect(en).toHaveBeenCalledTimes(1)
})
