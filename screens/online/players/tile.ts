/** Width of a player's tile divided by its height. */
export const TILE_ASPECT_RATIO = 52 / 51
export const TILE_RADIUS = 26
export const TILE_OUTLINE = 2
