import { Easing } from 'react-native-reanimated'

/** How the mode tiles and their badge change when the choice moves. */
export const SELECT_TIMING = { duration: 180, easing: Easing.out(Easing.cubic) }

/** Heights of a mode tile on phones. */
export const TILE_HEIGHTS = { selected: 180, unselected: 157 }
export const TABLET_EXTRA_HEIGHT = 38
/** On a phone that lies on its side they have no pictures, so that the categories come into view. */
export const LOW_TILE_HEIGHTS = { selected: 74, unselected: 64 } as const
