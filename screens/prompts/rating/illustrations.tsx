import { type ReactNode, useId, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg'
import { colors, withAlpha } from '@/core/palette'
import { GradientView } from '@/ui-kit/GradientView'

const CALLOUT_POINTER_HEIGHT = 14
const CALLOUT_RADIUS = 18
const OUTLINE_WIDTH = 1.5

interface GradientCalloutProps {
  /** Of the bubble without its pointer; a long text makes it higher. */
  minHeight: number
  contentPaddingH: number
  children: ReactNode
}

/** A speech bubble as wide as its place, pointing down at what comes next. */
export function GradientCallout({ minHeight, contentPaddingH, children }: GradientCalloutProps) {
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 })
  const fill = useId()
  const outline = useId()
  return (
    <View onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)} style={styles.callout}>
      {width > 0 && (
        <Svg aria-hidden width={width} height={height} style={styles.layer}>
          <Defs>
            <LinearGradient id={fill} x1={0} y1={0} x2={0} y2={1}>
              <Stop offset={0} stopColor={colors.pink400} stopOpacity={0.06} />
              <Stop offset={1} stopColor={colors.pink400} stopOpacity={0.2} />
            </LinearGradient>
            <LinearGradient id={outline} x1={0} y1={0} x2={0} y2={1}>
              <Stop offset={0} stopColor={colors.pink350} />
              <Stop offset={1} stopColor={colors.rose650} stopOpacity={0.2} />
            </LinearGradient>
          </Defs>
          <Path
            d={calloutPath(width, height)}
            fill={`url(#${fill})`}
            stroke={`url(#${outline})`}
            strokeWidth={OUTLINE_WIDTH}
            strokeLinejoin="round"
          />
        </Svg>
      )}
      <View style={[styles.row, { minHeight, paddingHorizontal: contentPaddingH }]}>
        {children}
      </View>
    </View>
  )
}

function calloutPath(width: number, height: number): string {
  const edge = OUTLINE_WIDTH / 2
  const [right, body] = [width - edge, height - CALLOUT_POINTER_HEIGHT]
  const r = CALLOUT_RADIUS
  const tip = (width * 2) / 3
  return [
    `M${edge + r} ${edge}H${right - r}A${r} ${r} 0 0 1 ${right} ${edge + r}`,
    `V${body - r}A${r} ${r} 0 0 1 ${right - r} ${body}`,
    `H${tip + 9}L${tip + 1.5} ${height - 3}Q${tip} ${height - 1} ${tip - 1.5} ${height - 3}L${tip - 9} ${body}`,
    `H${edge + r}A${r} ${r} 0 0 1 ${edge} ${body - r}`,
    `V${edge + r}A${r} ${r} 0 0 1 ${edge + r} ${edge}Z`,
  ].join('')
}

export function RateUsHeart({ size }: { size: number }) {
  const fill = useId()
  return (
    <Svg aria-hidden width={size} height={size} viewBox="0 0 32 32" style={{ flexShrink: 0 }}>
      <Defs>
        <LinearGradient id={fill} x1={0} y1={0} x2={0} y2={1}>
          <Stop offset={0} stopColor={colors.red400} />
          <Stop offset={1} stopColor={colors.pink560} />
        </LinearGradient>
      </Defs>
      <Path
        fill={`url(#${fill})`}
        d="M16 28.5C14.6 28.5 2 21.2 2 11.6C2 7 5.4 3.5 9.6 3.5C12.4 3.5 14.7 5 16 7.3C17.3 5 19.6 3.5 22.4 3.5C26.6 3.5 30 7 30 11.6C30 21.2 17.4 28.5 16 28.5Z"
      />
      <Path
        stroke={withAlpha(colors.white, 0.45)}
        strokeWidth={2}
        strokeLinecap="round"
        fill="none"
        d="M5.8 11.4C5.8 9 7.3 7.2 9.4 7"
      />
    </Svg>
  )
}

const GLOW = `radial-gradient(ellipse 50% 50% at 50% 50%, ${colors.pink600} 0%, ${withAlpha(colors.pink600, 0.45)} 45%, ${withAlpha(colors.pink600, 0)} 100%)`
const GLOW_ASPECT_RATIO = 277 / 203

export function CharacterGlow({ width }: { width: number }) {
  const height = width / GLOW_ASPECT_RATIO
  return (
    <GradientView
      gradient={GLOW}
      style={{
        position: 'absolute',
        width,
        height,
        opacity: 0.5,
        transform: [{ translateY: -0.07 * height }],
      }}
    />
  )
}

const styles = StyleSheet.create({
  layer: { position: 'absolute' },
  callout: { alignSelf: 'stretch', paddingBottom: CALLOUT_POINTER_HEIGHT },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    paddingVertical: 10,
  },
})
