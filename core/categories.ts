import type { ImageSourcePropType } from 'react-native'
import {
  isForFriendsEnabled,
  isIndependenceDayEnabled,
  isPrideEnabled,
  isRamadanEnabled,
  isThanksgivingEnabled,
} from './remoteConfig'

/** The categories in the order of the menu. */
export const Category = {
  ForFriends: 'for_friends',
  PartyTime: 'party_time',
  Thanksgiving: 'thanksgiving',
  Ramadan: 'ramadan',
  IndependenceDay: 'independence_day',
  Pride: 'pride',
  Locations: 'locations',
  Food: 'food',
  Celebrities: 'celebrities',
  Hobbies: 'hobbies',
  Family: 'family',
  School: 'school',
  Football: 'football',
  Nature: 'nature',
  Characters: 'characters',
  Jobs: 'jobs',
  Hollywood: 'hollywood',
  Brands: 'brands',
  Travel: 'travel',
  Animals: 'animals',
  Sport: 'sport',
  AmericanFootball: 'american_football',
  Shopping: 'shopping',
  Spicy: 'spicy',
  Halloween: 'halloween',
  Christmas: 'christmas',
} as const
export type Category = (typeof Category)[keyof typeof Category]

export const categoryImages: Readonly<Record<Category, ImageSourcePropType>> = {
  for_friends: require('@/assets/images/categories/category-for-friends.png'),
  party_time: require('@/assets/images/categories/category-party-time.png'),
  thanksgiving: require('@/assets/images/categories/category-thanksgiving.png'),
  ramadan: require('@/assets/images/categories/category-ramadan.png'),
  independence_day: require('@/assets/images/categories/category-independence-day.png'),
  pride: require('@/assets/images/categories/category-pride.png'),
  locations: require('@/assets/images/categories/category-locations.png'),
  food: require('@/assets/images/categories/category-food.png'),
  celebrities: require('@/assets/images/categories/category-celebrities.png'),
  hobbies: require('@/assets/images/categories/category-hobbies.png'),
  family: require('@/assets/images/categories/category-family.png'),
  school: require('@/assets/images/categories/category-school.png'),
  football: require('@/assets/images/categories/category-football.png'),
  nature: require('@/assets/images/categories/category-nature.png'),
  characters: require('@/assets/images/categories/category-characters.png'),
  jobs: require('@/assets/images/categories/category-jobs.png'),
  hollywood: require('@/assets/images/categories/category-hollywood.png'),
  brands: require('@/assets/images/categories/category-brands.png'),
  travel: require('@/assets/images/categories/category-travel.png'),
  animals: require('@/assets/images/categories/category-animals.png'),
  sport: require('@/assets/images/categories/category-sport.png'),
  american_football: require('@/assets/images/categories/category-american-football.png'),
  shopping: require('@/assets/images/categories/category-shopping.png'),
  spicy: require('@/assets/images/categories/category-spicy.png'),
  halloween: require('@/assets/images/categories/category-halloween.png'),
  christmas: require('@/assets/images/categories/category-christmas.png'),
}

export interface CategoryData {
  readonly id: Category
  readonly image: ImageSourcePropType
}

export const CATEGORIES_DATA: readonly CategoryData[] = Object.values(Category).map((id) => ({
  id,
  image: categoryImages[id],
}))

/** Categories that are on the menu only while their remote flag is on. */
const VISIBILITY_FLAGS: { readonly [id in Category]?: () => boolean } = {
  for_friends: isForFriendsEnabled,
  thanksgiving: isThanksgivingEnabled,
  ramadan: isRamadanEnabled,
  independence_day: isIndependenceDayEnabled,
  pride: isPrideEnabled,
}

/** What the menu shows now. */
export function getAvailableCategories(): CategoryData[] {
  return CATEGORIES_DATA.filter(({ id }) => VISIBILITY_FLAGS[id]?.() ?? true)
}

export function getCategoryDataById(id: string): CategoryData | undefined {
  return CATEGORIES_DATA.find((category) => category.id === id)
}
