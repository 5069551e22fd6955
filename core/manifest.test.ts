import { CATEGORIES_DATA } from './categories'
import { manifest } from './manifest'

const CATEGORY_IDS = CATEGORIES_DATA.map(({ id }) => id).sort()

const loaders = Object.entries(manifest).flatMap(([kind, languages]) =>
  Object.entries(languages).map(([code, load]) => ({ kind, code, load })),
)

test.each(loaders)('the $kind in "$code" are complete', async ({ load }) => {
  const packs = await load()
  expect(Object.keys(packs).sort()).toEqual(CATEGORY_IDS)
  for (const entries of Object.values<readonly object[]>(packs)) {
    expect(entries.length).toBeGreaterThanOrEqual(30)
    for (const entry of entries) {
      const texts: unknown[] = Object.values(entry)
      expect(texts).toHaveLength(2)
      for (const text of texts) expect(text).toMatch(/\S/)
    }
  }
})
