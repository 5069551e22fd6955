import { Image, StyleSheet, View } from 'react-native'
import Animated, {
  type SharedValue,
  useAnimatedProps,
  useAnimatedStyle,
} from 'react-native-reanimated'
import Svg, { Path } from 'react-native-svg'
import type { GroupPart, Part, PicturePart, StrokePart } from './scene'
import { type Track, valueAt } from './track'

interface Playing {
  /** Milliseconds of the scene's own time. */
  readonly clock: SharedValue<number>
  readonly size: readonly [width: number, height: number]
  readonly onLoad: () => void
  readonly onError: () => void
}

export function SceneParts({ parts, ...playing }: Playing & { parts: readonly Part[] }) {
  return parts.map((part, index) => {
    const key = index // a scene's parts never change
    if (part.kind === 'stroke') return <Stroke key={key} part={part} {...playing} />
    return <MovingPart key={key} part={part} {...playing} />
  })
}

const RESTING: Track = []

function MovingPart({ part, ...playing }: Playing & { part: PicturePart | GroupPart }) {
  const { clock, size } = playing
  const [left, top, width, height] = part.kind === 'picture' ? part.frame : [0, 0, ...size]
  const [x, y] = part.pivot ?? [left + width / 2, top + height / 2]
  const { motion = {} } = part
  const moving = useAnimatedStyle(() => {
    const ms = clock.get()
    const scale = motion.scale ? valueAt(motion.scale, ms) : 1
    return {
      opacity: motion.opacity ? valueAt(motion.opacity, ms) : 1,
      transform: [
        { translateX: valueAt(motion.x ?? RESTING, ms) },
        { translateY: valueAt(motion.y ?? RESTING, ms) },
        { rotate: `${valueAt(motion.turn ?? RESTING, ms)}deg` },
        { scaleX: scale * (motion.scaleX ? valueAt(motion.scaleX, ms) : 1) },
        { scaleY: scale * (motion.scaleY ? valueAt(motion.scaleY, ms) : 1) },
      ],
    }
  })
  const place = { left, top, width, height, transformOrigin: `${x - left}px ${y - top}px` }
  return (
    <Animated.View style={[styles.part, place, part.motion && moving]}>
      {part.kind === 'picture' ? (
        <Image
          source={part.source}
          style={{ width, height }}
          fadeDuration={0}
          onLoad={playing.onLoad}
          onError={playing.onError}
        />
      ) : (
        <SceneParts parts={part.parts} {...playing} />
      )}
    </Animated.View>
  )
}

const AnimatedPath = Animated.createAnimatedComponent(Path)

function Stroke({ part, clock, size: [width, height] }: Playing & { part: StrokePart }) {
  const { length, drawn, opacity } = part
  const drawing = useAnimatedProps(() => {
    const share = valueAt(drawn, clock.get())
    return {
      strokeDashoffset: length * (1 - share),
      strokeOpacity: share > 0 ? valueAt(opacity ?? [[0, 1]], clock.get()) : 0, // a round end shows even on an empty line
    }
  })
  return (
    <View style={styles.part}>
      <Svg aria-hidden width={width} height={height}>
        <AnimatedPath
          animatedProps={drawing}
          d={part.path}
          fill="none"
          stroke={part.color}
          strokeWidth={part.width}
          strokeLinecap="round"
          strokeLinejoin="round"
          strokeDasharray={[length, length + part.width]}
        />
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({
  part: { position: 'absolute', left: 0, top: 0 },
})
