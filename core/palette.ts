/** Every color of the game by its name. Plain hex strings: styles, gradients and SVG all take them. */
export const colors = {
  white: '#ffffff',
  black: '#000000',
  amber200: '#fdde93',
  amber440: '#feaf1e',
  amber500: '#fda610',
  amber600: '#fa9900',
  blue400: '#3492ff',
  blue450: '#2a84f6',
  blue500: '#2277ed',
  blue550: '#1c6ae3',
  blue580: '#1962dd',
  blue600: '#175cd9',
  blue620: '#1656d5',
  blue700: '#1846ba',
  blue800: '#173299',
  blue950: '#0d1351',
  coral400: '#f65254',
  coral500: '#f13044',
  gray600: '#5b5469',
  gray900: '#1e1928',
  green100: '#cffde7',
  green300: '#2dd591',
  green500: '#00b15a',
  green600: '#007e57',
  green700: '#006a4a',
  green800: '#004f38',
  green900: '#003728',
  indigo400: '#7a4bee',
  indigo700: '#4b1eaa',
  indigo900: '#2e0971',
  lime150: '#e7fb68',
  lime200: '#cfef46',
  lime350: '#9ee00d',
  lime450: '#4aa010',
  lime480: '#409616',
  lime500: '#95e200',
  lime600: '#1a6d1b',
  orange100: '#ffe1bf',
  orange150: '#ffcfa0',
  orange200: '#ff9f3d',
  orange300: '#f26a00',
  orange350: '#f16700',
  orange400: '#f06300',
  orange450: '#ef5e00',
  orange500: '#ee5a00',
  orange550: '#d04100',
  orange580: '#bd3200',
  orange600: '#b12700',
  orange640: '#af200b',
  orange700: '#a91d1d',
  orange900: '#671109',
  pink100: '#ffe4f2',
  pink200: '#ffc8e5',
  pink300: '#ffa2d4',
  pink350: '#ff8ecb',
  pink400: '#fb7ac1',
  pink560: '#f438a6',
  pink590: '#ed2fa3',
  pink600: '#eb2ca2',
  pink650: '#e1189d',
  pink700: '#d50098',
  pink800: '#a40077',
  purple30: '#f6ebff',
  purple50: '#efdeff',
  purple100: '#e5c8ff',
  purple150: '#ddb7ff',
  purple200: '#d4a7ff',
  purple250: '#ce9ffe',
  purple300: '#c996fc',
  purple380: '#be80f9',
  purple400: '#bb7bf8',
  purple450: '#a657f3',
  purple500: '#a050ef',
  purple600: '#9441e9',
  purple650: '#8d39e5',
  purple690: '#8832e3',
  purple700: '#8731e2',
  purple720: '#7e2bd6',
  purple750: '#7123c5',
  purple780: '#641ab4',
  purple800: '#5c13a9',
  purple820: '#540c9e',
  purple940: '#210343',
  purple950: '#1d033c',
  red100: '#ffe6e8',
  red300: '#fb5673',
  red380: '#da1f4e',
  red400: '#cf1745',
  red500: '#ff3a60',
  red600: '#ab0b37',
  red800: '#740529',
  red900: '#5c0221',
  red950: '#3b0014',
  rose400: '#fc4c89',
  rose500: '#ec0d6c',
  rose600: '#e50046',
  rose650: '#d6003e',
  sky100: '#d5f3ff',
  sky200: '#a2e7ff',
  sky300: '#58cffe',
  sky340: '#4fcafe',
  sky350: '#4dc8fe',
  sky400: '#43c2fd',
  sky450: '#38bcfc',
  sky500: '#2eb5fc',
  sky550: '#0287d8',
  sky600: '#0079c9',
  sky650: '#006bb9',
  teal300: '#6beeed',
  teal500: '#00bbc3',
  violet750: '#551c90',
  violet800: '#491580',
  violet850: '#3e0d70',
  violet875: '#390968',
  violet900: '#340560',
  violet950: '#27024b',
  violet960: '#1e013e',
  violet975: '#13012c',
  violet980: '#100126',
  yellow400: '#fde118',
  yellow450: '#fed909',
  yellow500: '#ffd210',
  yellow550: '#eb7300',
  yellow600: '#ffc417',
} as const

export type Palette = typeof colors
export type ColorToken = keyof Palette

const HEX_DIGIT = '0123456789abcdef'

/** The color with an opacity from 0 to 1, as `#rrggbbaa`. Cheap enough for every frame of an animation. */
export function withAlpha(color: string, alpha: number): string {
  'worklet'
  const byte = Math.round(Math.min(1, Math.max(0, alpha)) * 255)
  return color.slice(0, 7) + HEX_DIGIT.charAt(byte >> 4) + HEX_DIGIT.charAt(byte & 15)
}

/** The text shadow of headings. */
export const headingShadow = (color: string) => ({
  textShadowColor: color,
  textShadowOffset: { width: 0, height: 3 },
  textShadowRadius: 1,
})

/** Face of the big call to action. */
export const CTA_GRADIENT = [colors.pink700, '#d6310c'] as const

/** Frame around a `CTA_GRADIENT` face, from top to bottom. */
export const CTA_RIM_GRADIENT = [colors.orange150, colors.pink560, colors.pink800] as const

/** Dark scrim behind what stands at the bottom of a screen, from top to bottom. */
export const BOTTOM_SCRIM_GRADIENT = {
  colors: [withAlpha(colors.violet975, 0), withAlpha(colors.violet975, 0.72), colors.violet975],
  locations: [0, 0.45, 0.9],
} as const

/** The font families by their role; the files are shipped with the app under these names. */
export const fonts = {
  title: 'PaytoneOne-Regular',
  extraBold: 'Montserrat-ExtraBold',
  bold: 'Montserrat-Bold',
  semiBold: 'Montserrat-SemiBold',
  medium: 'Montserrat-Medium',
  regular: 'Montserrat-Regular',
} as const
