import { type ReactNode, useLayoutEffect, useState } from 'react'
import { Modal, type StyleProp, View, type ViewStyle } from 'react-native'
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { colors, withAlpha } from '@/core/palette'
import { ignoreTapsOfNow } from './Pressable'
import { Stage } from './Stage'
import { TouchArea } from './TouchArea'
import { useOverlayBack } from './useOverlayBack'

export interface OverlayProps {
  visible: boolean
  /** What screen readers call it. The marks of highlighted words are left out. */
  title: string
  /** Called by the back key, the browser's back button, Escape, and a tap on the backdrop. */
  onClose: () => void
  closesOnTap?: boolean
  /** It comes while players may be tapping on the screen beneath. */
  opensByItself?: boolean
  /** How dark the screen behind it gets. */
  dim?: number
  /** Opacity of the backdrop, moved by the owner. Without it the whole overlay fades in and out. */
  fade?: SharedValue<number>
  onShow?: () => void
  /** Places the card on the stage. */
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** What opens above a screen lies on this: it takes the touches, the keys and the way back. */
export function Overlay({
  visible,
  title,
  onClose,
  closesOnTap = true,
  opensByItself = false,
  dim = 0.6,
  fade,
  onShow,
  style,
  children,
}: OverlayProps) {
  const backdrop = useAnimatedStyle(() => ({ opacity: fade ? fade.get() : 1 }))
  // A browser hands the focus to the dialog itself, so that its name is read. Tab leaves it out then.
  const [takesFocus, setTakesFocus] = useState(true)
  useOverlayBack(onClose, visible)
  useLayoutEffect(() => {
    if (visible && opensByItself) ignoreTapsOfNow()
  }, [visible, opensByItself])
  return (
    <Modal
      visible={visible}
      transparent
      animationType={fade ? 'none' : 'fade'}
      statusBarTranslucent
      navigationBarTranslucent
      hardwareAccelerated
      aria-label={title.replace(/<\/?hl>/g, '')}
      tabIndex={takesFocus ? -1 : undefined}
      onBlur={() => setTakesFocus(false)}
      onShow={() => {
        setTakesFocus(true)
        onShow?.()
      }}
      onRequestClose={() => onClose()}
    >
      <View style={{ flex: 1 }}>
        <Animated.View
          style={[
            { position: 'absolute', inset: 0, backgroundColor: withAlpha(colors.black, dim) },
            backdrop,
          ]}
        >
          {closesOnTap && <TouchArea onPress={onClose} style={{ flex: 1 }} />}
        </Animated.View>
        <Stage pointerEvents="box-none" style={style}>
          {children}
        </Stage>
      </View>
    </Modal>
  )
}
