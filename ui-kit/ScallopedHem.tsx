import { StyleSheet, View } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { useStageSize, useWings } from './stageSize'

const SCALLOP_WIDTH = 39
const HEM_HEIGHT = 15

/** The lower edge of a curtain: half rounds that hang over what lies beneath. */
export function ScallopedHem({ color }: { color: string }) {
  const width = useStageSize().width + 2 * useWings()
  const count = Math.max(1, Math.round(width / SCALLOP_WIDTH))
  const scallop = width / count
  const hem = `M0 -1H${width}V0${`a${scallop / 2} ${HEM_HEIGHT} 0 0 1 ${-scallop} 0`.repeat(count)}Z`
  return (
    <View style={styles.hem}>
      <Svg
        aria-hidden
        width={width}
        height={HEM_HEIGHT + 1}
        viewBox={`0 -1 ${width} ${HEM_HEIGHT + 1}`}
      >
        <Path d={hem} fill={color} />
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({
  hem: {
    position: 'absolute',
    top: '100%',
    start: 0,
    end: 0,
    // One point over the curtain, whose own edge would show as a line.
    marginTop: -1,
    pointerEvents: 'none',
  },
})
