import { existsSync, readdirSync } from 'node:fs'
import { join } from 'node:path'
import { manifest, type PackKind, type QuestionEntry, type WordEntry } from '@/core/manifest'

type Packs<Entry> = Readonly<Record<string, readonly Entry[]>>
type Check = readonly [isBroken: boolean, fault: string]

/** One line for each fault, with the file and the record to mend. */
function faultsOf<Entry>(
  folder: string,
  packs: Packs<Entry>,
  check: (entry: Entry, index: number, pack: readonly Entry[]) => readonly Check[],
): string[] {
  return Object.entries(packs).flatMap(([category, pack]) =>
    pack.flatMap((entry, index) =>
      check(entry, index, pack)
        .filter(([isBroken]) => isBroken)
        .map(([, fault]) => `${folder}/${category}.json, record ${index + 1}: ${fault}`),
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
  return faultsOf(`words/${code}`, packs, ({ word, hint }, index, pack) => {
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
  return faultsOf(`questions/${code}`, packs, ({ question, imposterQuestion }) => {
    const isRepeated = asked.has(fold(question))
    asked.add(fold(question))
    return [
      ...[question, imposterQuestion].flatMap((text): Check[] => [
        ...form(text),
        [/[.!]$/.test(text), `"${text}" ends like a statement`],
        [untranslated.has(text), `"${text}" is still English`],
      ]),
      [isRepeated, `"${question}" is asked before`],
      [fold(question) === fold(imposterQuestion), `everybody gets "${question}"`],
    ]
  })
}

test.each(Object.entries(manifest.words))('the words in "%s" are sound', async (code, load) => {
  expect(wordFaults(code, await load())).toEqual([])
})

test.each(Object.entries(manifest.questions))(
  'the questions in "%s" are sound',
  async (code, load) => {
    expect(questionFaults(code, await load(), await manifest.questions.en())).toEqual([])
  },
)

/** The index comes with a language's last category. Until then its folder may grow unlisted. */
const isWhole = (kind: PackKind, code: string) =>
  existsSync(join(__dirname, kind, code, 'index.ts'))

test.each<PackKind>(['words', 'questions'])('the game knows every language with %s', (kind) => {
  const whole = readdirSync(join(__dirname, kind)).filter((code) => isWhole(kind, code))
  expect(Object.keys(manifest[kind]).sort()).toEqual(whole.sort())
})

test('names the file and the record of a fault', () => {
  const food: WordEntry[] = [
    { word: 'Käse', hint: 'Maus' },
    { word: 'Pizza ', hint: 'Karton' },
    { word: 'käse', hint: 'Löcher' },
    { word: 'Fondue', hint: 'Käse' },
  ]
  expect(wordFaults('de', { food })).toEqual([
    'words/de/food.json, record 2: stray blanks in "Pizza "',
    'words/de/food.json, record 3: "käse" is also record 1',
    'words/de/food.json, record 4: the hint "Käse" is the word of record 1',
  ])

  const english = { food: [{ question: 'Who cooks?', imposterQuestion: 'Who eats?' }] }
  const german = {
    food: [
      { question: 'Wer kocht?', imposterQuestion: 'Who eats?' },
      { question: 'Wer spült?', imposterQuestion: 'Wer spült?' },
    ],
    jobs: [{ question: 'Wer kocht?', imposterQuestion: 'Wer kündigt 🙂.' }],
  }
  expect(questionFaults('de', german, english)).toEqual([
    'questions/de/food.json, record 1: "Who eats?" is still English',
    'questions/de/food.json, record 2: everybody gets "Wer spült?"',
    'questions/de/jobs.json, record 1: markup or an emoji in "Wer kündigt 🙂."',
    'questions/de/jobs.json, record 1: "Wer kündigt 🙂." ends like a statement',
    'questions/de/jobs.json, record 1: "Wer kocht?" is asked before',
  ])
})
