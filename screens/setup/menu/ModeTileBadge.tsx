/*
 * Draws a tilted pill with two sparkles over the top end corner of a mode tile. The badge is not
 * scaled with the tile; instead it cancels the jump in layout with a vertical shift that runs out
 * over the same timing, so the two appear to move as one.
 */
import { useEffect } from 'react'
import { View } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { colors, fonts, withAlpha } from '@/core/palette'
import { useIsRTL } from '@/services/language/direction'
import { GradientView } from '@/ui-kit/GradientView'
import { SparkleIcon } from '@/ui-kit/icons'
import { Text } from '@/ui-kit/Text'
import { createStyles } from '@/ui-kit/theme'
import { SELECT_TIMING, TILE_HEIGHTS } from './selectTiming'

const TILT_DEGREES = 20
/**
 * The tile grows evenly about its middle, so its top edge moves by half the difference in height:
 * a tile 20 points taller rises by 10.
 */
const TILE_TOP_SHIFT = (TILE_HEIGHTS.selected - TILE_HEIGHTS.unselected) / 2
const SHADOW = withAlpha(colors.black, 0.65)
const FILL = {
  colors: [colors.orange300, colors.yellow550, colors.orange400],
  direction: 225,
}

interface ModeTileBadgeProps {
  label: string
  /** Whether its tile is the chosen one. */
  selected: boolean
}

/** A tilted label on the corner of a mode tile, which it follows when the tile grows. */
export function ModeTileBadge({ label, selected }: ModeTileBadgeProps) {
  const styles = useStyles()
  // Positive degrees turn clockwise, which suits the right corner. In right-to-left languages the
  // end corner is on the left, so the tilt is mirrored.
  const tilt = useIsRTL() ? -TILT_DEGREES : TILT_DEGREES
  const growth = useSharedValue(selected ? 1 : 0)
  useEffect(() => {
    growth.set(withTiming(selected ? 1 : 0, SELECT_TIMING))
  }, [selected, growth])
  // On selection the corner jumps up at once while growth is still 0, so the shift starts at (1 -
  // 0) * TILE_TOP_SHIFT, back down at the old place, and falls to 0. On deselection it starts at
  // the negative value and rises to 0.
  const corner = useAnimatedStyle(
    () => ({
      transform: [
        { translateY: ((selected ? 1 : 0) - growth.get()) * TILE_TOP_SHIFT },
        { rotate: `${tilt}deg` },
      ],
    }),
    [selected, tilt],
  )
  return (
    <Animated.View style={[styles.badge, corner]}>
      <View style={styles.shadow} />
      <GradientView gradient={FILL} style={styles.pill}>
        <Text style={styles.label}>{label}</Text>
      </GradientView>
      <View style={styles.firstSparkle}>
        <ShadowedSparkle size={14} />
      </View>
      <View style={styles.secondSparkle}>
        <ShadowedSparkle size={12} />
      </View>
    </Animated.View>
  )
}

/**
 * The dark copy comes first and so lies beneath, 2 points lower, which is why the box is size + 2
 * high.
 */
function ShadowedSparkle({ size }: { size: number }) {
  return (
    <View style={{ width: size, height: size + 2 }}>
      <View style={{ position: 'absolute', top: 2 }}>
        <SparkleIcon size={size} color={SHADOW} />
      </View>
      <View>
        <SparkleIcon size={size} />
      </View>
    </View>
  )
}

/**
 * Top 3 with bottom -3 moves the shadow down without changing its height. The badge ignores
 * touches, so taps on it reach the tile.
 */
const useStyles = createStyles(({ isPhone }) => ({
  badge: { position: 'absolute', top: -10, end: -10, pointerEvents: 'none' },
  shadow: {
    position: 'absolute',
    top: 3,
    bottom: -3,
    start: 0,
    end: 0,
    borderRadius: 30,
    backgroundColor: SHADOW,
  },
  pill: {
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 30,
    borderWidth: 2,
    borderColor: colors.white,
  },
  label: {
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 18 : 20,
    lineHeight: isPhone ? 20 : 24,
    textShadowColor: SHADOW,
    textShadowOffset: { width: 0.5, height: 2 },
    textShadowRadius: 1,
  },
  firstSparkle: { position: 'absolute', top: -7, start: -11 },
  secondSparkle: { position: 'absolute', bottom: -5, end: -9 },
}))
