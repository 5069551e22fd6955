import { createContext, type ReactNode, useContext, useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { colors, type Palette } from '@/core/palette'
import { type Faces, facesFor } from './faces'
import { useStageSize } from './stageSize'

export const ANDROID_TABLET_MIN_WIDTH = 600
export const TABLET_CONTENT_RATIO = 0.75
export const PHONE_HORIZONTAL_PADDING = 24
const HEADER_INSET_REDUCTION = 35
const HEADER_MIN_TOP = 60
/** Browsers show their own bars, and on phones these take the room that a status bar leaves free. */
const HEADER_TOP_IN_SHORT_WINDOW = 20
const SHORT_BELOW = 700
const LOW_BELOW = 480
const ROOMY_FROM = 800
const LIST_EXTRA_INSET = 24
/** A window of 384 × 840 has room for letters that are 8 points larger. */
const LETTERS_TO_WIDTH = 1 / 48
const LETTERS_TO_HEIGHT = 1 / 105

export interface Theme {
  readonly isTablet: boolean
  readonly isPhone: boolean
  /** No height to spare. */
  readonly isShort: boolean
  /** Five rows of a list fit at their full height. */
  readonly isRoomy: boolean
  /** A phone on its side: things stand side by side, letters are small, and pictures give way. */
  readonly isLow: boolean
  readonly horizontalPadding: number
  readonly contentWidth: number
  /** The column that the game stands in: a phone's whole width. */
  readonly columnWidth: number
  readonly headerHorizontalPadding: number
  readonly headerTopPadding: number
  readonly listHorizontalPadding: number
  /**
   * Points by which letters grow at most on a phone that is set to large ones: what the screens have
   * room for. Big letters need it least.
   */
  readonly letterGrowth: number
  readonly colors: Palette
  /** The language decides on some families, since no bold face has all scripts. */
  readonly faces: Faces
}

export function getIsTablet(width: number): boolean {
  return width >= ANDROID_TABLET_MIN_WIDTH
}

export function getHorizontalPadding(width: number): number {
  return getIsTablet(width) ? (width * (1 - TABLET_CONTENT_RATIO)) / 2 : PHONE_HORIZONTAL_PADDING
}

export function getContentWidth(width: number): number {
  return width - 2 * getHorizontalPadding(width)
}

export function buildTheme(
  width: number,
  height: number,
  topInset: number,
  faces: Faces = facesFor('en'),
): Theme {
  const isShort = height < SHORT_BELOW
  const isTablet = getIsTablet(width)
  const horizontalPadding = getHorizontalPadding(width)
  const contentWidth = getContentWidth(width)
  return {
    isTablet,
    isPhone: !isTablet,
    isShort,
    isRoomy: height >= ROOMY_FROM,
    isLow: height < LOW_BELOW,
    horizontalPadding,
    contentWidth,
    columnWidth: isTablet ? contentWidth : width,
    headerHorizontalPadding: isTablet
      ? horizontalPadding - HEADER_INSET_REDUCTION
      : horizontalPadding,
    headerTopPadding:
      isShort && topInset === 0 ? HEADER_TOP_IN_SHORT_WINDOW : Math.max(topInset, HEADER_MIN_TOP),
    listHorizontalPadding: isTablet ? horizontalPadding + LIST_EXTRA_INSET : horizontalPadding,
    letterGrowth: Math.min(width * LETTERS_TO_WIDTH, height * LETTERS_TO_HEIGHT),
    colors,
    faces,
  }
}

const ThemeContext = createContext<Theme>(buildTheme(390, 844, 0))

export function ThemeProvider({ children }: { children: ReactNode }) {
  const { width, height } = useStageSize()
  const { top } = useSafeAreaInsets()
  const { i18n } = useTranslation()
  const faces = facesFor(i18n.language ?? 'en')
  const theme = useMemo(() => buildTheme(width, height, top, faces), [width, height, top, faces])
  return <ThemeContext.Provider value={theme}>{children}</ThemeContext.Provider>
}

export function useTheme(): Theme {
  return useContext(ThemeContext)
}

type NamedStyles = Record<string, ViewStyle | TextStyle | ImageStyle>

/**
 * Styles that follow the theme: `const useStyles = createStyles((theme) => ({ ... }))`, then
 * `const styles = useStyles()` in a component. They are built once for each theme.
 */
export function createStyles<T extends NamedStyles>(
  define: (theme: Theme) => T & NamedStyles,
): () => T {
  const built: BuiltStyles<T> = new WeakMap()
  return () => useThemedStyles(define, built)
}

type BuiltStyles<T> = WeakMap<Theme, T>

function useThemedStyles<T extends NamedStyles>(
  define: (theme: Theme) => T & NamedStyles,
  built: BuiltStyles<T>,
): T {
  const theme = useTheme()
  const known = built.get(theme)
  if (known) return known
  const definition = define(theme)
  for (const style of Object.values<NamedStyles[string]>(definition)) {
    if ('fontFamily' in style && style.fontFamily) {
      style.fontFamily = theme.faces[style.fontFamily] ?? style.fontFamily
    }
  }
  const styles = StyleSheet.create(definition)
  built.set(theme, styles)
  return styles
}
