import { modeTileImages } from '@/core/artwork'
import { getAvailableCategories } from '@/core/categories'
import { fetchPictures } from '@/platform/pictures'

/** Has a browser fetch the menu's tiles from the top down. */
export const fetchMenuPictures = () =>
  fetchPictures([
    ...Object.values(modeTileImages),
    ...getAvailableCategories().map(({ image }) => image),
  ])
