import { Fragment, memo, useMemo } from 'react'
import Svg, { Path, Rect } from 'react-native-svg'
import { colors } from '@/core/palette'
import { drawQrCode } from './qrPicture'

interface InviteQrCodeProps {
  link: string
  size: number
}

/** The invite for the phones' own cameras and for the game's scanner. */
export const InviteQrCode = memo(function InviteQrCode({ link, size }: InviteQrCodeProps) {
  const { side, dots, finders } = useMemo(() => drawQrCode(link), [link])
  return (
    <Svg aria-hidden width={size} height={size} viewBox={`0 0 ${side} ${side}`}>
      <Path d={dots} fill={colors.violet900} />
      {finders.map(({ x, y }) => (
        <Fragment key={`${x} ${y}`}>
          <Rect
            x={x + 0.5}
            y={y + 0.5}
            width={6}
            height={6}
            rx={1.7}
            fill="none"
            stroke={colors.violet900}
            strokeWidth={1}
          />
          <Rect x={x + 2} y={y + 2} width={3} height={3} rx={0.8} fill={colors.red400} />
        </Fragment>
      ))}
    </Svg>
  )
})
