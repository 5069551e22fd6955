import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import Svg, { Circle } from 'react-native-svg'
import { fonts } from '@/core/palette'
import { Text } from '@/ui-kit/Text'
import { createStyles, useTheme } from '@/ui-kit/theme'

const STROKE_WIDTH = 3
const LETTERS_AT_FULL_SIZE = 4
const SMALLEST_SCALE = 0.6

interface CountdownRingProps {
  secondsLeft: number
  totalSeconds: number
  /** Of the number, and of the arc unless that has its own. */
  color: string
  trackColor: string
  arcColor?: string
}

/** The seconds left, in a ring that empties clockwise. */
export const CountdownRing = memo(function CountdownRing({
  secondsLeft,
  totalSeconds,
  color,
  trackColor,
  arcColor = color,
}: CountdownRingProps) {
  const { t } = useTranslation()
  const { isPhone } = useTheme()
  const styles = useStyles()
  const side = isPhone ? 42 : 48
  const radius = (side - STROKE_WIDTH) / 2
  const circumference = 2 * Math.PI * radius
  const fraction = totalSeconds > 0 ? Math.min(1, Math.max(0, secondsLeft / totalSeconds)) : 0
  const unit = t('online.seconds_unit')
  const size = isPhone ? 12 : 14
  const scale = fittingScale(`${secondsLeft}${unit}`)
  const circle = { cx: side / 2, cy: side / 2, r: radius, strokeWidth: STROKE_WIDTH, fill: 'none' }
  return (
    <View style={[styles.ring, { width: side, height: side }]}>
      <View style={styles.circles}>
        <Svg aria-hidden width={side} height={side}>
          <Circle {...circle} stroke={trackColor} />
          {fraction > 0 && (
            <Circle
              {...circle}
              stroke={arcColor}
              strokeLinecap="round"
              strokeDasharray={[circumference * fraction, circumference]}
              transform={`rotate(-90 ${side / 2} ${side / 2})`}
            />
          )}
        </Svg>
      </View>
      <Text
        numberOfLines={1}
        allowFontScaling={false}
        style={[styles.seconds, { color, fontSize: size * scale }]}
      >
        {secondsLeft}
        <Text style={{ fontSize: (size - 1) * scale }}>{unit}</Text>
      </Text>
    </View>
  )
})

/** By the number of its letters: measuring a text every second costs frames of what moves beside it. */
const fittingScale = (text: string) =>
  Math.max(SMALLEST_SCALE, Math.min(1, LETTERS_AT_FULL_SIZE / text.length))

const useStyles = createStyles(() => ({
  ring: { alignItems: 'center', justifyContent: 'center' },
  circles: { position: 'absolute', inset: 0 },
  seconds: {
    fontFamily: fonts.extraBold,
    fontVariant: ['tabular-nums'],
    textAlign: 'center',
  },
}))
