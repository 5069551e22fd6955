import { CATEGORIES_DATA } from './categories'
import { manifest } from './manifest'

const CATEGORY_IDS = CATEGORIES_DATA.map(({ id }) => id).sort()
/** With fewer entries a pack soon repeats itself. */
const LEAST_ENTRIES = { words: 30, questions: 50 }

const loaders = (['words', 'questions'] as const).flatMap((kind) =>
  Object.entries(manifest[kind]).map(([code, load]) => ({ kind, code, load })),
)

test.each(loaders)('the $kind in "$code" are complete', async ({ kind, load }) => {
  const { default: packs } = await load()
  expect(Object.keys(packs).sort()).toEqual(CATEGORY_IDS)
  const faults = Object.entries<readonly object[]>(packs).flatMap(([category, entries]) => {
    const broken = entries.findIndex((entry) => {
      const texts: unknown[] = Object.values(entry)
      return texts.length !== 2 || texts.some((text) => typeof text !== 'string' || !text.trim())
    })
    return [
      entries.length < LEAST_ENTRIES[kind] && `${category} has only ${entries.length} entries`,
      broken >= 0 && `${category} ${broken + 1} lacks a text`,
    ].filter(Boolean)
  })
  expect(faults).toEqual([])
})
