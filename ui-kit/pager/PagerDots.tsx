import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, {
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { colors, withAlpha } from '@/core/palette'
import { ActiveDotIcon } from '../ActiveDotIcon'
import { Pressable } from '../Pressable'

const DOT_SIZE = 8
const GAP = 6
const TARGET_WIDTH = 44
/** The button below takes some of it. */
const TARGET_HEIGHT = 48

interface PagerDotsProps {
  count: number
  /** The page position, fractional between two pages. */
  progress: SharedValue<number>
  onPress: (index: number) => void
}

/** One dot a page. Between two pages their dots share the light. */
export function PagerDots({ count, progress, onPress }: PagerDotsProps) {
  const [current, setCurrent] = useState(0)
  useAnimatedReaction(
    () => Math.round(progress.get()),
    (now, before) => {
      if (now !== before) scheduleOnRN(setCurrent, now)
    },
  )
  return (
    <View role="tablist" style={styles.row}>
      {Array.from({ length: count }, (_, index) => (
        <Pressable
          // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place in the row.
          key={index}
          hearsEveryTap
          role="tab"
          aria-selected={index === current}
          aria-label={`${index + 1} / ${count}`}
          onPress={() => onPress(index)}
          style={[
            styles.target,
            index === 0 && styles.firstTarget,
            index === count - 1 && styles.lastTarget,
          ]}
        >
          <View style={styles.dot}>
            <View style={styles.rest} />
            <Light index={index} progress={progress} />
          </View>
        </Pressable>
      ))}
    </View>
  )
}

function Light({ index, progress }: { index: number; progress: SharedValue<number> }) {
  const light = useAnimatedStyle(() => ({ opacity: lightOf(index, progress.get()) }))
  return (
    <Animated.View style={[styles.light, light]}>
      <ActiveDotIcon size={DOT_SIZE} />
    </Animated.View>
  )
}

function lightOf(index: number, position: number): number {
  'worklet'
  return Math.max(0, 1 - Math.abs(position - index))
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  // Between two others a dot has only its share of the row; the outer ones reach beyond it.
  target: {
    width: DOT_SIZE + GAP,
    height: TARGET_HEIGHT,
    marginVertical: (DOT_SIZE - TARGET_HEIGHT) / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  firstTarget: { width: TARGET_WIDTH, alignItems: 'flex-end', paddingEnd: GAP / 2 },
  lastTarget: { width: TARGET_WIDTH, alignItems: 'flex-start', paddingStart: GAP / 2 },
  dot: { width: DOT_SIZE, height: DOT_SIZE, alignItems: 'center', justifyContent: 'center' },
  rest: { width: 6, height: 6, borderRadius: 3, backgroundColor: withAlpha(colors.white, 0.4) },
  light: { position: 'absolute', top: 0, start: 0, pointerEvents: 'none' },
})
