import { useId } from 'react'
import { View } from 'react-native'
import Svg, {
  Circle,
  FeBlend,
  FeColorMatrix,
  FeComposite,
  FeFlood,
  FeGaussianBlur,
  FeOffset,
  Filter,
  G,
} from 'react-native-svg'
import { colors } from '@/core/palette'

const OPAQUE_ALPHA = '0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 127 0'
const GLOW = '0 0 0 0 1 0 0 0 0 1 0 0 0 0 0.107366 0 0 0 0.2 0'
const SHADE = '0 0 0 0 0.75601 0 0 0 0 0.277204 0 0 0 0 0 0 0 0 0.7 0'
const HIGHLIGHT = '0 0 0 0 1 0 0 0 0 1 0 0 0 0 1 0 0 0 0.45 0'

/** The glowing dot of the page that is open. Its glow reaches beyond the box. */
export function ActiveDotIcon({ size }: { size: number }) {
  const filter = useId()
  const surface = (size * 19) / 11
  const start = -(surface - size) / 2
  return (
    <View style={{ width: size, height: size }}>
      <View style={{ position: 'absolute', start, top: start + surface / 38 }}>
        <Svg aria-hidden width={surface} height={surface} viewBox="0 0 19 19" fill="none">
          <Filter id={filter} filterUnits="userSpaceOnUse" x={0} y={0} width={19} height={19}>
            <FeFlood floodOpacity={0} result="none" />
            <FeColorMatrix in="SourceAlpha" type="matrix" values={OPAQUE_ALPHA} result="shape" />
            <FeOffset in="shape" dy={0.5} />
            <FeGaussianBlur stdDeviation={2} />
            <FeComposite in2="shape" operator="out" />
            <FeColorMatrix type="matrix" values={GLOW} />
            <FeBlend mode="normal" in2="none" result="glow" />
            <FeBlend mode="normal" in="SourceGraphic" in2="glow" result="dot" />
            <FeOffset in="shape" dy={-1} />
            <FeGaussianBlur stdDeviation={0.5} />
            <FeComposite in2="shape" operator="arithmetic" k2={-1} k3={1} />
            <FeColorMatrix type="matrix" values={SHADE} />
            <FeBlend mode="normal" in2="dot" result="shaded" />
            <FeOffset in="shape" dy={1} />
            <FeGaussianBlur stdDeviation={0.5} />
            <FeComposite in2="shape" operator="arithmetic" k2={-1} k3={1} />
            <FeColorMatrix type="matrix" values={HIGHLIGHT} />
            <FeBlend mode="normal" in2="shaded" />
          </Filter>
          <G filter={`url(#${filter})`}>
            <Circle cx={9.5} cy={9} r={5.5} fill={colors.yellow450} />
          </G>
        </Svg>
      </View>
    </View>
  )
}
