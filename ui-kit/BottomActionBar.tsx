import { type ComponentProps, type ReactNode, useEffect, useState } from 'react'
import { type GestureResponderEvent, View } from 'react-native'
import Animated, {
  Easing,
  FadeIn,
  FadeOut,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { BOTTOM_SCRIM_GRADIENT, colors, fonts, withAlpha } from '@/core/palette'
import { FitText } from './FitText'
import { GradientView, type GradientViewProps } from './GradientView'
import type { LinearGradient } from './gradient'
import { PrimaryButton, type PrimaryButtonVariant } from './PrimaryButton'
import { SOFT_TOP } from './softEdges'
import { useWings } from './stageSize'
import { createStyles, type Theme, useTheme } from './theme'
import { useHeldFor } from './useHeldFor'

const SLIDE_DISTANCE = 220
const SLIDE_IN = { duration: 180, easing: Easing.out(Easing.cubic) }
const SLIDE_OUT = { duration: 140, easing: Easing.in(Easing.cubic) }
const PLACE_CLOSED_FOR_MS = 400
const HINT_FADE_IN_MS = 180
const HINT_FADE_OUT_MS = 140

interface Variant {
  readonly scrim: LinearGradient
  /** Behind a dimmed button: else the picture or the list would show through it. */
  readonly ground: string
  readonly button: PrimaryButtonVariant
}

const VARIANTS: Record<'dark' | 'red', Variant> = {
  dark: { scrim: BOTTOM_SCRIM_GRADIENT, ground: colors.violet975, button: 'whiteOutline' },
  red: {
    scrim: { colors: [withAlpha(colors.red400, 0), colors.red400], locations: [0, 0.8] },
    ground: colors.red400,
    button: 'whiteRed',
  },
}

interface BottomActionBarProps {
  onPress?: (event: GestureResponderEvent) => void
  title: string
  visible: boolean
  disabled?: boolean
  loading?: boolean
  variant?: keyof typeof VARIANTS
  trailingIcon?: ReactNode
  /** One line under the button. */
  hint?: string
  /** A picture between the scrim and the button. */
  backdrop?: ReactNode
}

/**
 * A screen's one call to action. It slides in over a scrim and takes touches only when it has stood for a
 * moment, so that nobody presses it by accident while tapping what lies beneath.
 */
export function BottomActionBar(props: BottomActionBarProps) {
  return (
    <>
      <SlidingBar {...props} />
      <ClosedPlace visible={props.visible} />
    </>
  )
}

/**
 * Whoever taps the button while it comes or goes chooses nothing in the list beneath, and who taps on in
 * the list doesn't press the button that has just come.
 */
function ClosedPlace({ visible }: Pick<BottomActionBarProps, 'visible'>) {
  const isClosed = !useHeldFor(visible ? 'shown' : 'hidden', PLACE_CLOSED_FOR_MS)
  return isClosed && <BottomActionSlot />
}

function SlidingBar({
  onPress,
  title,
  visible,
  disabled = false,
  loading = false,
  variant = 'dark',
  trailingIcon,
  hint,
  backdrop,
}: BottomActionBarProps) {
  const styles = useStyles()
  const [rest, setRest] = useState<'shown' | 'hidden' | null>(visible ? 'shown' : 'hidden')
  const offset = useSharedValue(visible ? 0 : SLIDE_DISTANCE)

  useEffect(() => {
    const target = visible ? 'shown' : 'hidden'
    setRest((current) => (current === target ? current : null))
    offset.set(
      withTiming(visible ? 0 : SLIDE_DISTANCE, visible ? SLIDE_IN : SLIDE_OUT, (finished) => {
        if (finished) scheduleOnRN(setRest, target)
      }),
    )
  }, [visible, offset])

  const slide = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }))
  if (!visible && rest === 'hidden') return null

  const takesTouches = visible && rest === 'shown'
  const { scrim, ground, button } = VARIANTS[variant]
  return (
    // A property, since browsers drop "box-none" from an animated style.
    <Animated.View pointerEvents={takesTouches ? 'box-none' : 'none'} style={[styles.bar, slide]}>
      <BottomScrim gradient={scrim} />
      {backdrop}
      <View style={[styles.buttonGround, disabled && { backgroundColor: ground }]}>
        <PrimaryButton
          onPress={onPress}
          title={title}
          variant={button}
          disabled={disabled}
          loading={loading}
          trailingIcon={trailingIcon}
        />
      </View>
      {hint ? (
        <Animated.View
          entering={FadeIn.duration(HINT_FADE_IN_MS)}
          exiting={FadeOut.duration(HINT_FADE_OUT_MS)}
          style={styles.hintLine}
        >
          <FitText minScale={0.8} style={styles.hint}>
            {hint}
          </FitText>
        </Animated.View>
      ) : null}
    </Animated.View>
  )
}

/** The bar's gradient alone. */
export function BottomScrim({ gradient, style }: Pick<GradientViewProps, 'gradient' | 'style'>) {
  const styles = useStyles()
  const marginHorizontal = -useWings()
  return <GradientView gradient={gradient} style={[styles.scrim, { marginHorizontal }, style]} />
}

type BottomActionSlotProps = Pick<
  ComponentProps<typeof Animated.View>,
  'children' | 'entering' | 'exiting'
>

const AIR_OVER_BUTTON = 8

/** What the bar takes from the foot of a list, with some air over its button. */
export function useBarHeight() {
  const { buttonBottom, buttonHeight } = measuresOf(useTheme())
  return buttonBottom + buttonHeight + AIR_OVER_BUTTON
}

/** For a list that runs on beneath the bar: a browser brings what a key focuses into view above the button. */
export const useListStyle = () => ({ ...SOFT_TOP, scrollPaddingBottom: useBarHeight() })

/** A box in the exact place of the bar's button, for a control of the screen's own. */
export function BottomActionSlot(props: BottomActionSlotProps) {
  const styles = useStyles()
  return <Animated.View {...props} style={styles.slot} />
}

/** The lower edges stand so far above the foot of the screen. */
const MEASURES = {
  short: { buttonBottom: 28, hintBottom: 7, buttonHeight: 72 },
  phone: { buttonBottom: 50, hintBottom: 24, buttonHeight: 72 },
  tablet: { buttonBottom: 100, hintBottom: 60, buttonHeight: 80 },
}
const measuresOf = ({ isPhone, isShort }: Theme) =>
  MEASURES[!isPhone ? 'tablet' : isShort ? 'short' : 'phone']

const useStyles = createStyles((theme) => {
  const { isPhone, isShort } = theme
  const { buttonBottom, hintBottom, buttonHeight } = measuresOf(theme)
  return {
    bar: {
      position: 'absolute',
      bottom: 0,
      start: 0,
      end: 0,
      alignItems: 'center',
      paddingBottom: buttonBottom,
    },
    scrim: {
      position: 'absolute',
      bottom: 0,
      start: 0,
      end: 0,
      height: isShort ? 116 : isPhone ? 160 : 210,
      pointerEvents: 'none',
    },
    slot: {
      position: 'absolute',
      bottom: buttonBottom,
      start: 0,
      end: 0,
      height: buttonHeight,
      alignItems: 'center',
      justifyContent: 'center',
    },
    buttonGround: { borderRadius: 64 },
    hintLine: {
      position: 'absolute',
      bottom: hintBottom,
      start: 24,
      end: 24,
      pointerEvents: 'none',
    },
    hint: {
      color: colors.white,
      fontFamily: fonts.bold,
      fontSize: isPhone ? 14 : 16,
      textAlign: 'center',
      textShadowColor: withAlpha(colors.black, 0.3),
      textShadowOffset: { width: 0, height: 1 },
      textShadowRadius: 2,
    },
  }
})
