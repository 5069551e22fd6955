import { SUPPORTED_LANGUAGES } from '@/core/languages'
import { manifest } from '@/core/manifest'
import { textTables } from '@/services/language/tables'
import en from './texts/en.json'

test.each(SUPPORTED_LANGUAGES)('players who choose $name get $name', ({ code }) => {
  const needed = {
    'texts in services/language/tables.ts': { en, ...textTables },
    'words in core/manifest.ts': manifest.words,
    'questions in core/manifest.ts': manifest.questions,
  }
  const missing = Object.entries(needed).filter(([, languages]) => !(code in languages))
  expect(missing.map(([what]) => `"${code}" has no ${what}`)).toEqual([])
})
