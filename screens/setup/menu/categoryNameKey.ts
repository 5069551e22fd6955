import type { Category } from '@/core/categories'
import { deviceRegion } from '@/platform/locales'

/** What one country calls football is another game elsewhere. */
const REGIONAL_NAME_SUFFIXES: {
  readonly [id in Category]?: { readonly regions: readonly string[]; readonly suffix: string }
} = {
  football: { regions: ['US', 'CA', 'AU'], suffix: '_soccer' },
  american_football: { regions: ['US', 'CA'], suffix: '_football' },
}

const ownRegion = deviceRegion()

/** The translation key of a category's name. Only English has regional ones. */
export function categoryNameKey(id: Category, language: string, region = ownRegion): string {
  const regional = language === 'en' ? REGIONAL_NAME_SUFFIXES[id] : undefined
  const suffix = region && regional?.regions.includes(region) ? regional.suffix : ''
  return `categories.${id}.name${suffix}`
}
