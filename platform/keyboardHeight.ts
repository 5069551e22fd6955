import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller'
import { type SharedValue, useDerivedValue } from 'react-native-reanimated'

/** How much of the screen the keyboard covers, as it moves. */
export function useKeyboardHeight(): SharedValue<number> {
  const { height } = useReanimatedKeyboardAnimation()
  return useDerivedValue(() => Math.max(0, -height.get()))
}
