import { Easing } from 'react-native-reanimated'

/** How the mode tiles and their badge change when the choice moves. */
export const SELECT_TIMING = { duration: 180, easing: Easing.out(Easing.cubic) }

/** Heights of a mode tile on phones. */
export const TILE_HEIGHTS = { selected: 180, unselected: 157 }
export const TABLET_EXTRA_HEIGHT = 38
