import type { ReactNode } from 'react'
import { Image, View } from 'react-native'
import { colors } from '@/core/palette'
import { useIsRTL } from '@/services/language/direction'
import { ArrowRightIcon } from '@/ui-kit/icons'
import { cursorPicture } from './artwork'

interface PlaceProps {
  /** From the edge where lines begin. */
  left: number
  top: number
}

/** Turns a picture that points somewhere the other way in right-to-left layouts. */
function Pointing({ left, top, children }: PlaceProps & { children: ReactNode }) {
  const scaleX = useIsRTL() ? -1 : 1
  return (
    <View style={{ position: 'absolute', start: left, top, transform: [{ scaleX }] }}>
      {children}
    </View>
  )
}

export function PinkArrow(place: PlaceProps) {
  return (
    <Pointing {...place}>
      <ArrowRightIcon size={20} color={colors.pink400} />
    </Pointing>
  )
}

export function Cursor(place: PlaceProps) {
  return (
    <Pointing {...place}>
      <Image source={cursorPicture} resizeMode="contain" style={{ width: 30, height: 38 }} />
    </Pointing>
  )
}
