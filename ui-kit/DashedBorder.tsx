import { useState } from 'react'
import { View } from 'react-native'
import Svg, { Rect } from 'react-native-svg'
import { colors } from '@/core/palette'

/** The surface reaches beyond the box so that the outline isn't cut. */
const OVERHANG = 1

interface DashedBorderProps {
  radius?: number
  stroke?: string
  strokeWidth?: number
  dashArray?: string
}

/** A dashed outline along the edge of its parent. */
export function DashedBorder({
  radius = 28,
  stroke = colors.white,
  strokeWidth = 4,
  dashArray = '9,9',
}: DashedBorderProps) {
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 })
  const innerWidth = width - strokeWidth
  const innerHeight = height - strokeWidth
  const corner = Math.min(radius, innerWidth / 2, innerHeight / 2)
  return (
    <View
      style={{ position: 'absolute', inset: 0, pointerEvents: 'none' }}
      onLayout={({ nativeEvent: { layout } }) =>
        setSize((size) =>
          size.width === layout.width && size.height === layout.height
            ? size
            : { width: layout.width, height: layout.height },
        )
      }
    >
      {width > 0 && height > 0 && (
        <View style={{ position: 'absolute', top: -OVERHANG, left: -OVERHANG }}>
          <Svg aria-hidden width={width + 2 * OVERHANG} height={height + 2 * OVERHANG}>
            <Rect
              x={strokeWidth / 2 + OVERHANG}
              y={strokeWidth / 2 + OVERHANG}
              width={innerWidth}
              height={innerHeight}
              rx={corner}
              ry={corner}
              fill="none"
              stroke={stroke}
              strokeWidth={strokeWidth}
              strokeDasharray={dashArray}
            />
          </Svg>
        </View>
      )}
    </View>
  )
}
