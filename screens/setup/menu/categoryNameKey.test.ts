import en from '@/content/texts/en.json'
import { Category } from '@/core/categories'
import { categoryNameKey } from './categoryNameKey'

test.each([
  ['en', 'US', 'name_soccer', 'name_football'],
  ['en', 'AU', 'name_soccer', 'name'],
  ['en', 'GB', 'name', 'name'],
  ['es', 'US', 'name', 'name'],
])('the two footballs in %s, region %s', (language, region, football, american) => {
  expect(categoryNameKey(Category.Football, language, region)).toBe(
    `categories.football.${football}`,
  )
  expect(categoryNameKey(Category.AmericanFootball, language, region)).toBe(
    `categories.american_football.${american}`,
  )
})

test.each(['US', 'AU', 'GB'])('every category has its English name in region %s', (region) => {
  const texts: Record<string, Record<string, string>> = en.categories
  for (const id of Object.values(Category)) {
    const [, category = '', name = ''] = categoryNameKey(id, 'en', region).split('.')
    expect(texts[category]?.[name]).toBeTruthy()
  }
})
