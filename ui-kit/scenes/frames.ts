/** Where each picture of a scene lies in it, in the scene's own points: left, top, width, height. */
export type Frame = readonly [x: number, y: number, width: number, height: number]

export const sceneSizes = {
  'swipe-hand': [132, 132],
  gift: [367, 395],
  drawing: [217, 264],
  suspense: [148, 140],
} as const

export const frames = {
  'swipe-hand': {
    touch: [34, -6, 56, 56],
    hand: [20, 10, 98, 112],
  },
  gift: {
    glow: [0, 60, 367, 335],
    inside: [50, 168, 267, 60],
    spring: [124, 124, 120, 150],
    clown: [50, 84, 267, 304],
    box: [44, 176, 279, 219],
    lid: [24, 62, 319, 170],
    paper: [0, 0, 367, 300],
    sparks: [0, 40, 367, 250],
  },
  drawing: {
    panda: [2, 4, 86, 92],
    cat: [66, 0, 86, 92],
    fox: [128, 0, 88, 96],
    paper: [6, 78, 205, 184],
    pencil: [0, 0, 54, 60],
  },
  suspense: {
    coat: [0, 100, 148, 60],
    fur: [5, 14, 138, 116],
    face: [24, 68, 100, 54],
    glasses: [26, 64, 96, 42],
    hat: [6, 4, 136, 74],
  },
} as const satisfies Record<string, Record<string, Frame>>
