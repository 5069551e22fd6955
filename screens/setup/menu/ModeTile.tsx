/*
 * Draws a mode as a card with a gradient, a picture, an optional fade and two lines of text,
 * larger when chosen. Layout jumps straight to the new size; a scale that starts from the old size
 * and ends at 1 hides the jump. The theme table gives the colors, the placing of the picture and
 * the side that holds still during the growth. Ring and growth share one timing, so they run
 * together.
 */
import { useEffect, useLayoutEffect } from 'react'
import { Image, type ImageSourcePropType, View } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import type { GameMode } from '@/core/modes'
import { colors, fonts, withAlpha } from '@/core/palette'
import { useIsRTL } from '@/services/language/direction'
import { HapticFeedbackType } from '@/services/vibration'
import { AnimatedCard } from '@/ui-kit'
import { chosenState } from '@/ui-kit/chosenState'
import { FitText } from '@/ui-kit/FitText'
import { GradientView } from '@/ui-kit/GradientView'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { ModeTileBadge } from './ModeTileBadge'
import { LOW_TILE_HEIGHTS, SELECT_TIMING, TABLET_EXTRA_HEIGHT, TILE_HEIGHTS } from './selectTiming'

interface ModeTileTheme {
  /** From the top to the foot. */
  readonly gradient: readonly [string, string]
  /** Quiet ground for the texts: the color and its strength at the fade's stops. */
  readonly bottomFade?: { readonly color: string; readonly alphas: readonly number[] }
  readonly border: string
  readonly subtitle: string
  readonly titleShadow: string
  /** The picture reaches behind the texts. */
  readonly fullFrameArt: boolean
  /** The side that stays in place when the tile grows. */
  readonly anchor: 'start' | 'center' | 'end'
}

const TITLE_SHADOW_OFFSET = { width: 1, height: 3 }
/**
 * Heights at which the fade's alphas apply, so every alphas list needs four entries. For classic
 * the ground is clear down to the middle, 0.4 strong at 62% and solid from 72% to the foot.
 */
const FADE_STOPS = [0.5, 0.62, 0.72, 1]

/**
 * The Record type makes the compiler demand a theme for every GameMode, so a new mode cannot be
 * added without one.
 */
const MODE_TILE_THEMES: Readonly<Record<GameMode, ModeTileTheme>> = {
  classic: {
    gradient: [colors.indigo900, colors.indigo900],
    bottomFade: { color: colors.indigo900, alphas: [0, 0.4, 1, 1] },
    border: colors.purple200,
    subtitle: colors.purple200,
    titleShadow: colors.black,
    fullFrameArt: false,
    anchor: 'start',
  },
  drawing: {
    gradient: [colors.sky450, colors.blue800],
    bottomFade: { color: colors.blue600, alphas: [0, 0.4, 0.7, 0.7] },
    border: colors.sky100,
    subtitle: colors.teal300,
    titleShadow: colors.blue950,
    fullFrameArt: false,
    anchor: 'center',
  },
  questions: {
    gradient: [colors.purple380, colors.purple820],
    border: colors.purple50,
    subtitle: colors.purple30,
    titleShadow: colors.purple940,
    fullFrameArt: true,
    anchor: 'end',
  },
}

interface ModeTileProps {
  mode: GameMode
  title: string
  description: string
  image: ImageSourcePropType
  isSelected: boolean
  onPress: () => void
  badge?: string
  /**
   * The final width for the current selection, not an animated one; the growth is worked out from
   * it.
   */
  width: number
}

export function ModeTile({
  mode,
  title,
  description,
  image,
  isSelected,
  onPress,
  badge,
  width,
}: ModeTileProps) {
  const { isPhone, isLow } = useTheme()
  const styles = useStyles()
  const { gradient, bottomFade, border, subtitle, titleShadow, fullFrameArt, anchor } =
    MODE_TILE_THEMES[mode]
  const tabletExtra = (extra: number) => (isPhone ? 0 : extra)
  // On a low screen the tile uses the smaller heights and leaves its picture out.
  const heights = isLow ? LOW_TILE_HEIGHTS : TILE_HEIGHTS
  const height =
    (isSelected ? heights.selected : heights.unselected) + tabletExtra(TABLET_EXTRA_HEIGHT)
  const growth = useSmoothGrowth(width, height)
  const ring = useFadingRing(isSelected)
  const origin = useAnchor(anchor)

  // Art that fills the frame starts above the tile, and the body's hidden overflow cuts off what
  // sticks out. Chosen on a tablet, it has top -9 - 2 = -11 and height 150 + 20 = 170. Other art
  // starts at 0 and is 122 + 15 = 137 high there.
  const art = fullFrameArt
    ? {
        top: (isSelected ? -9 : -8) - tabletExtra(2),
        height: (isSelected ? 150 : 131) + tabletExtra(20),
      }
    : { top: 0, height: (isSelected ? 122 : 112) + tabletExtra(15) }

  // The outer view has the final width and is not scaled. The badge sits in it beside the scaled
  // view, so the growth does not stretch the badge.
  return (
    <View style={{ width }}>
      <Animated.View style={[{ transformOrigin: origin }, growth]}>
        <AnimatedCard
          {...chosenState(isSelected)}
          hapticType={HapticFeedbackType.Medium}
          marginBottom={0}
          onPress={onPress}
          style={styles.card}
        >
          <Animated.View style={[styles.ring, { borderWidth: isSelected ? 4 : 0 }, ring]} />
          <View style={[styles.body, { height, borderColor: border }]}>
            <GradientView gradient={{ colors: gradient }} style={styles.fill} />
            {!isLow && <Image source={image} resizeMode="contain" style={[styles.art, art]} />}
            {bottomFade && (
              <GradientView
                gradient={{
                  colors: bottomFade.alphas.map((alpha) => withAlpha(bottomFade.color, alpha)),
                  locations: FADE_STOPS,
                }}
                style={styles.fill}
              />
            )}
            <FitText
              style={[
                styles.title,
                {
                  fontSize: (isSelected ? 20 : 17.5) + tabletExtra(4),
                  lineHeight: (isSelected ? 22 : 19) + tabletExtra(4),
                  // Browsers draw a shadow only when one style holds all of it.
                  textShadowColor: titleShadow,
                  textShadowOffset: TITLE_SHADOW_OFFSET,
                  textShadowRadius: 1,
                },
              ]}
            >
              {title}
            </FitText>
            <FitText
              lines={2}
              style={[
                styles.description,
                {
                  color: subtitle,
                  fontSize: (isSelected ? 11 : 10.5) + tabletExtra(2),
                  lineHeight: (isSelected ? 18 : 16) + tabletExtra(3),
                },
              ]}
            >
              {description}
            </FitText>
          </View>
        </AnimatedCard>
      </Animated.View>
      {badge && <ModeTileBadge label={badge} selected={isSelected} />}
    </View>
  )
}

/** A new size takes effect at once; scaling makes it look as if the tile grew into it. */
function useSmoothGrowth(width: number, height: number) {
  // These hold the size the tile appears to have. They start at the real size, so a tile that has
  // just mounted has a scale of 1 and does not move.
  const drawnWidth = useSharedValue(width)
  const drawnHeight = useSharedValue(height)
  // A layout effect starts the timing before the new size is painted; a plain effect could let the
  // tile flash at full size first. A change halfway goes on from the size drawn at that moment.
  useLayoutEffect(() => {
    drawnWidth.set(withTiming(width, SELECT_TIMING))
    drawnHeight.set(withTiming(height, SELECT_TIMING))
  }, [width, height, drawnWidth, drawnHeight])
  // Going from a width of 100 to 150, scaleX starts at 100 / 150, about 0.67, and rises to 1. The
  // dependencies matter: the divisors must be the size now laid out, or the scale would not end at
  // 1.
  return useAnimatedStyle(
    () => ({
      transform: [{ scaleX: drawnWidth.get() / width }, { scaleY: drawnHeight.get() / height }],
    }),
    [width, height],
  )
}

function useFadingRing(isSelected: boolean) {
  // Starts at its final value, so a tile that mounts as chosen shows its ring without fading in.
  const opacity = useSharedValue(isSelected ? 1 : 0)
  useEffect(() => {
    opacity.set(withTiming(isSelected ? 1 : 0, SELECT_TIMING))
  }, [isSelected, opacity])
  return useAnimatedStyle(() => ({ opacity: opacity.get() }))
}

/**
 * transformOrigin knows left and right but not start and end, so the side is worked out here.
 * 'start' gives left, or right in a right-to-left language; 'end' gives the opposite. The vertical
 * part is the center, so height grows equally up and down.
 */
function useAnchor(anchor: ModeTileTheme['anchor']): string {
  const isRTL = useIsRTL()
  if (anchor === 'center') return 'center'
  return (anchor === 'start') === isRTL ? 'right center' : 'left center'
}

/**
 * The ring stands 4 points outside the card, hence its radius of 36 around the card's 32. The body
 * packs its texts at the foot, while the art and the fills are absolute and take no room from
 * them.
 */
const useStyles = createStyles(() => ({
  card: { borderRadius: 32 },
  ring: {
    position: 'absolute',
    inset: -4,
    borderRadius: 36,
    borderColor: colors.white,
    pointerEvents: 'none',
  },
  body: {
    justifyContent: 'flex-end',
    alignItems: 'center',
    gap: 2,
    paddingBottom: 12,
    paddingHorizontal: 14,
    borderRadius: 32,
    borderWidth: 3,
    overflow: 'hidden',
  },
  fill: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  art: { position: 'absolute', alignSelf: 'center', width: '100%' },
  title: {
    maxWidth: '100%',
    color: colors.white,
    fontFamily: fonts.title,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
  description: {
    maxWidth: '100%',
    fontFamily: fonts.bold,
    textAlign: 'center',
    textShadowColor: withAlpha(colors.black, 0.55),
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 1,
  },
}))
