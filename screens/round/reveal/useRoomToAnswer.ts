import type { LayoutChangeEvent } from 'react-native'
import { useAnimatedStyle, useSharedValue } from 'react-native-reanimated'
import { useKeyboardHeight } from '@/platform/keyboardHeight'
import { useTheme } from '@/ui-kit/theme'

const GAP = 16

/** Keeps the answer form clear of the keyboard, and the player's name clear of the form. */
export function useRoomToAnswer() {
  const keyboardHeight = useKeyboardHeight()
  const formBottom = useTheme().isLow ? 10 : 50
  const chevronRowHeight = useSharedValue(0)
  const nameBottom = useSharedValue(0)
  const formTop = useSharedValue(0)

  const aboveKeyboard = useAnimatedStyle(() => {
    const answerBottom = formBottom + chevronRowHeight.get()
    return {
      transform: [{ translateY: -Math.max(0, keyboardHeight.get() - (answerBottom - GAP)) }],
    }
  })
  const aboveForm = useAnimatedStyle(() => {
    const isMeasured = nameBottom.get() > 0 && formTop.get() > 0
    const overlap = isMeasured ? nameBottom.get() + GAP - formTop.get() : 0
    return { transform: [{ translateY: -Math.max(0, overlap) }] }
  })

  return {
    aboveKeyboard,
    aboveForm,
    formBottom,
    onChevronRowLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
      chevronRowHeight.set(layout.height),
    onNameLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
      nameBottom.set(layout.y + layout.height),
    onFormLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) => formTop.set(layout.y),
  }
}
