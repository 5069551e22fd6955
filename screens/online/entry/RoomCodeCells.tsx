import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
  ZoomIn,
} from 'react-native-reanimated'
import { fonts, withAlpha } from '@/core/palette'
import { ROOM_CODE_LENGTH } from '@/services/roomCodes'
import { HapticFeedbackType, useVibration } from '@/services/vibration'
import { LEFT_TO_RIGHT } from '@/ui-kit/leftToRight'
import { Text } from '@/ui-kit/Text'
import { TouchArea } from '@/ui-kit/TouchArea'
import { createStyles } from '@/ui-kit/theme'

const BLINK = { duration: 500 }
const RING_MOTION = { duration: 180, easing: Easing.out(Easing.quad) }
const RING_RESTING_SCALE = 0.94
const POSITIONS = Array.from({ length: ROOM_CODE_LENGTH }, (_, i) => i)

interface RoomCodeCellsProps {
  code: string
  focused: boolean
  error: boolean
  onPress: () => void
}

/** Shows a room code, from left to right in every language. What is typed goes to a field beneath. */
export function RoomCodeCells({ code, focused, error, onPress }: RoomCodeCellsProps) {
  const { t } = useTranslation()
  const styles = useStyles()
  const shake = useShake(error)
  return (
    // On phones, screen readers find these cells. In a browser they find the field itself.
    <TouchArea
      accessible
      role="button"
      aria-label={[t('online.room_code'), ...code].join(' ')}
      onPress={onPress}
    >
      <Animated.View aria-hidden style={[styles.row, LEFT_TO_RIGHT, shake]}>
        {POSITIONS.map((i) => (
          <View key={i} style={[styles.cell, error && styles.wrong]}>
            <ActiveRing isActive={focused && i === code.length} />
            {code[i] !== undefined && (
              <Animated.View key={code[i]} entering={POP}>
                <Text style={styles.symbol}>{code[i]}</Text>
              </Animated.View>
            )}
          </View>
        ))}
      </Animated.View>
    </TouchArea>
  )
}

const POP = ZoomIn.duration(140).withInitialValues({ transform: [{ scale: 0.85 }] })

function ActiveRing({ isActive }: { isActive: boolean }) {
  const styles = useStyles()
  const presence = useSharedValue(0)
  useEffect(() => {
    presence.set(withTiming(isActive ? 1 : 0, RING_MOTION))
  }, [isActive, presence])
  const ring = useAnimatedStyle(() => ({
    opacity: presence.get(),
    transform: [{ scale: RING_RESTING_SCALE + (1 - RING_RESTING_SCALE) * presence.get() }],
  }))
  return (
    <>
      <Animated.View style={[styles.ring, ring]} />
      {isActive && <Caret />}
    </>
  )
}

function Caret() {
  const styles = useStyles()
  const opacity = useSharedValue(1)
  useEffect(() => {
    opacity.set(withRepeat(withTiming(0, BLINK), -1, true))
  }, [opacity])
  const blink = useAnimatedStyle(() => ({ opacity: opacity.get() }))
  return <Animated.View style={[styles.caret, blink]} />
}

function useShake(error: boolean) {
  const { triggerVibration } = useVibration()
  const offset = useSharedValue(0)
  // biome-ignore lint/correctness/useExhaustiveDependencies: a changed setting is no new mistake.
  useEffect(() => {
    if (!error) return
    triggerVibration(HapticFeedbackType.Error)
    const to = (x: number, duration: number) => withTiming(x, { duration })
    offset.set(withSequence(to(-5, 50), to(5, 90), to(-5, 90), to(0, 50)))
  }, [error])
  return useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }))
}

const useStyles = createStyles(({ colors, isPhone }) => ({
  row: { flexDirection: 'row', gap: 12 },
  cell: {
    flex: 1,
    height: isPhone ? 64 : 74,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 20,
    borderColor: withAlpha(colors.white, 0.16),
    backgroundColor: withAlpha(colors.white, 0.08),
  },
  wrong: { borderColor: colors.red500, borderWidth: 2 },
  ring: {
    position: 'absolute',
    inset: -1,
    borderWidth: 2,
    borderRadius: 20,
    borderColor: colors.yellow600,
    pointerEvents: 'none',
  },
  caret: { width: 3, height: 28, borderRadius: 2, backgroundColor: colors.yellow600 },
  symbol: {
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 32 : 38,
    lineHeight: isPhone ? 40 : 48,
  },
}))
