import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import { CATEGORIES_DATA } from '@/core/categories'
import { manifest, type PackKind, type QuestionEntry, type WordEntry } from '@/core/manifest'

type Packs<Entry> = Readonly<Record<string, readonly Entry[]>>
type Check = readonly [isBroken: boolean, fault: string]

/** One line for each fault, with the file, the category and the record to mend. */
function faultsOf<Entry>(
  file: string,
  packs: Packs<Entry>,
  check: (entry: Entry, index: number, pack: readonly Entry[]) => readonly Check[],
): string[] {
  return Object.entries(packs).flatMap(([category, pack]) =>
    pack.flatMap((entry, index) =>
      check(entry, index, pack)
        .filter(([isBroken]) => isBroken)
        .map(([, fault]) => `${file}, ${category} ${index + 1}: ${fault}`),
    ),
  )
}

function form(text: string): Check[] {
  return [
    [text.trim() !== text || /\s\s|[\n\t]/.test(text), `stray blanks in "${text}"`],
    [text.normalize('NFC') !== text, `"${text}" is not in composed Unicode`],
    [/[<>{}]|\p{Extended_Pictographic}/u.test(text), `markup or an emoji in "${text}"`],
  ]
}

function wordFaults(code: string, packs: Packs<WordEntry>): string[] {
  const fold = (text: string) => text.toLocaleLowerCase(code)
  return faultsOf(`words/${code}.json`, packs, ({ word, hint }, index, pack) => {
    const firstWith = (text: string) => pack.findIndex((other) => fold(other.word) === fold(text))
    return [
      ...form(word),
      ...form(hint),
      [firstWith(word) < index, `"${word}" is also record ${firstWith(word) + 1}`],
      [firstWith(hint) >= 0, `the hint "${hint}" is the word of record ${firstWith(hint) + 1}`],
    ]
  })
}

function questionFaults(
  code: string,
  packs: Packs<QuestionEntry>,
  english: Packs<QuestionEntry>,
): string[] {
  const fold = (text: string) => text.toLocaleLowerCase(code)
  const asked = new Set<string>()
  const untranslated = new Set(
    code === 'en' ? [] : Object.values(english).flatMap((pack) => pack.flatMap(Object.values)),
  )
  return faultsOf(`questions/${code}.json`, packs, ({ question, imposterQuestion }) =>
    [question, imposterQuestion].flatMap((text): Check[] => {
      const isRepeated = asked.has(fold(text))
      asked.add(fold(text))
      return [
        ...form(text),
        [/[.!]$/.test(text), `"${text}" ends like a statement`],
        [untranslated.has(text), `"${text}" is still English`],
        [isRepeated, `"${text}" is asked before`],
      ]
    }),
  )
}

test.each(Object.entries(manifest.words))('the words in "%s" are sound', async (code, load) => {
  expect(wordFaults(code, (await load()).default)).toEqual([])
})

test.each(Object.entries(manifest.questions))(
  'the questions in "%s" are sound',
  async (code, load) => {
    const [packs, english] = await Promise.all([load(), manifest.questions.en()])
    expect(questionFaults(code, packs.default, english.default)).toEqual([])
  },
)

/** A language may grow unlisted until it has its last category. */
function isWhole(kind: PackKind, file: string): boolean {
  const packs: object = require(join(__dirname, kind, file))
  return CATEGORIES_DATA.every(({ id }) => id in packs)
}

test.each<PackKind>(['words', 'questions'])('the game knows every language with %s', (kind) => {
  const whole = readdirSync(join(__dirname, kind)).filter((file) => isWhole(kind, file))
  expect(Object.keys(manifest[kind]).sort()).toEqual(
    whole.map((file) => file.replace('.json', '')).sort(),
  )
})

test('names the file, the category and the record of a fault', () => {
  const food: WordEntry[] = [
    { word: 'Käse', hint: 'Maus' },
    { word: 'Pizza ', hint: 'Karton' },
    { word: 'käse', hint: 'Löcher' },
    { word: 'Fondue', hint: 'Käse' },
  ]
  expect(wordFaults('de', { food })).toEqual([
    'words/de.json, food 2: stray blanks in "Pizza "',
    'words/de.json, food 3: "käse" is also record 1',
    'words/de.json, food 4: the hint "Käse" is the word of record 1',
  ])

  const english = { food: [{ question: 'Who cooks?', imposterQuestion: 'Who eats?' }] }
  const german = {
    food: [
      { question: 'Wer kocht?', imposterQuestion: 'Who eats?' },
      { question: 'Wer spült?', imposterQuestion: 'Wer spült?' },
    ],
    jobs: [
      { question: 'Wer kocht?', imposterQuestion: 'Wer kündigt 🙂.' },
      { question: 'Wer petzt?', imposterQuestion: 'Wer kocht?' },
    ],
  }
  expect(questionFaults('de', german, english)).toEqual([
    'questions/de.json, food 1: "Who eats?" is still English',
    'questions/de.json, food 2: "Wer spült?" is asked before',
    'questions/de.json, jobs 1: "Wer kocht?" is asked before',
    'questions/de.json, jobs 1: markup or an emoji in "Wer kündigt 🙂."',
    'questions/de.json, jobs 1: "Wer kündigt 🙂." ends like a statement',
    'questions/de.json, jobs 2: "Wer kocht?" is asked before',
  ])
})
