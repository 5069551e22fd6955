import { CATEGORIES_DATA } from './categories'
import { manifest } from './manifest'

const CATEGORY_IDS = CATEGORIES_DATA.map(({ id }) => id).sort()

const loaders = Object.entries(manifest).flatMap(([kind, languages]) =>
  Object.entries(languages).map(([code, load]) => ({ kind, code, load })),
)

/** How many entries a pack may hold. */
function packSize(kind: string, category: string): [least: number, most: number] {
  if (kind === 'words') return [30, 88]
  return category === 'party_time' ? [61, 61] : [50, 50]
}

test.each(loaders)('the $kind in "$code" are complete', async ({ kind, load }) => {
  const { default: packs } = await load()
  expect(Object.keys(packs).sort()).toEqual(CATEGORY_IDS)
  for (const [category, entries] of Object.entries<readonly object[]>(packs)) {
    const [least, most] = packSize(kind, category)
    expect(entries.length).toBeGreaterThanOrEqual(least)
    expect(entries.length).toBeLessThanOrEqual(most)
    for (const entry of entries) {
      const texts: unknown[] = Object.values(entry)
      expect(texts).toHaveLength(2)
      for (const text of texts) expect(text).toMatch(/\S/)
    }
  }
})
