import { type ReactNode, useState } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'

/** Lower than this, a picture is only a speck. */
const LEAST_HEIGHT = 100

interface RoomForPictureProps {
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** The height that the words leave free, with a picture where that is enough for one. */
export function RoomForPicture({ style, children }: RoomForPictureProps) {
  const [isEnough, setIsEnough] = useState(true)
  return (
    <View
      style={[{ flex: 1, minHeight: 0 }, style]}
      onLayout={({ nativeEvent }) => setIsEnough(nativeEvent.layout.height >= LEAST_HEIGHT)}
    >
      {isEnough && children}
    </View>
  )
}
