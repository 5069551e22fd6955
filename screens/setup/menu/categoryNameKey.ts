import type { Category } from '@/core/categories'
import type { TextKey } from '@/core/textKey'
import { deviceRegion } from '@/platform/locales'

/** What one country calls football is another game elsewhere. */
const REGIONAL_NAMES: {
  readonly [id in Category]?: { readonly regions: readonly string[]; readonly key: TextKey }
} = {
  football: { regions: ['US', 'CA', 'AU'], key: 'categories.football.name_soccer' },
  american_football: { regions: ['US', 'CA'], key: 'categories.american_football.name_football' },
}

const ownRegion = deviceRegion()

/** The text that names a category. Only English has regional ones. */
export function categoryNameKey(id: Category, language: string, region = ownRegion): TextKey {
  const regional = language === 'en' ? REGIONAL_NAMES[id] : undefined
  return region && regional?.regions.includes(region) ? regional.key : `categories.${id}.name`
}
