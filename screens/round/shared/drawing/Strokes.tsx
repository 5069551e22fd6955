import { memo, useMemo, useState } from 'react'
import { processColor } from 'react-native'
import Animated, {
  type SharedValue,
  useAnimatedProps,
  useAnimatedReaction,
  useDerivedValue,
} from 'react-native-reanimated'
import { Path, type PathProps } from 'react-native-svg'
import { scheduleOnRN } from 'react-native-worklets'
import type { DrawingPath } from '@/core/onlineRoom'
import { isPathData } from '@/core/pathData'
import { EMPTY_PATH } from './line'
import { measureLine } from './pathLength'

const AnimatedPath = Animated.createAnimatedComponent(Path)
const ROUND: PathProps = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' }

type Pen = Pick<DrawingPath, 'color' | 'width'>

const isPen = ({ color, width }: Pen) =>
  processColor(color) != null && Number.isFinite(width) && width > 0

interface StrokeProps extends DrawingPath {
  opacity?: number
}

/** A finished line. One from another phone may be anything: what can't be drawn is left out. */
export const Stroke = memo(function Stroke({ svg, color, width, opacity = 1 }: StrokeProps) {
  const isLine = useMemo(() => isPathData(svg), [svg])
  if (!isLine || !isPen({ color, width })) return null
  return <Path {...ROUND} d={svg} stroke={color} strokeWidth={width} opacity={opacity} />
})

/** The line under the finger. */
export function GrowingLine({ path, color, width }: Pen & { path: SharedValue<string> }) {
  const animatedProps = useAnimatedProps(() => ({ d: path.get() }))
  return (
    <AnimatedPath {...ROUND} stroke={color} strokeWidth={width} animatedProps={animatedProps} />
  )
}

interface WatchedLineProps {
  path: SharedValue<string>
  color?: SharedValue<string>
  width?: SharedValue<number>
  /** The share of the line that is drawn, from its start. */
  progress?: SharedValue<number>
}

/** A line that grows under somebody else's finger. */
export function WatchedLine({ path, color, width, progress }: WatchedLineProps) {
  const [pen, setPen] = useState<Pen>({ color: 'black', width: 0 })
  useAnimatedReaction(
    () => ({ color: color?.get() ?? 'black', width: width?.get() ?? 0 }),
    (now, before) => {
      if (now.color !== before?.color || now.width !== before.width) scheduleOnRN(setPen, now)
    },
  )
  const length = useDerivedValue(() => measureLine(path.get()))
  const animatedProps = useAnimatedProps(() => {
    const whole = length.get()
    if (whole === null) return { d: EMPTY_PATH, strokeDasharray: [1, 1] }
    const share = progress?.get() ?? 1
    const beyond = 2 * whole + 1
    return { d: path.get(), strokeDasharray: [share < 1 ? share * whole : beyond, beyond] }
  })
  if (!isPen(pen)) return null
  return (
    <AnimatedPath
      {...ROUND}
      stroke={pen.color}
      strokeWidth={pen.width}
      animatedProps={animatedProps}
    />
  )
}
