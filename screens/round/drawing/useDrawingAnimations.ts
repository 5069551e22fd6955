import { useCallback } from 'react'
import {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSpring,
} from 'react-native-reanimated'
import { useStartToast } from '../shared/drawing/StartToast'

const RISE = { damping: 14, stiffness: 130, mass: 0.8 }
const RISE_DISTANCE = 28
const TOOLS_DELAY_MS = 80
const BUTTONS_DELAY_MS = 180

/** The paper lies there at once; toast, tools and buttons come to it. */
export function useDrawingAnimations() {
  const { toastStyle, playToast, dismissToast } = useStartToast()
  const tools = useSharedValue(0)
  const buttons = useSharedValue(0)
  const playEntrance = useCallback(() => {
    playToast()
    tools.set(withDelay(TOOLS_DELAY_MS, withSpring(1, RISE)))
    buttons.set(withDelay(BUTTONS_DELAY_MS, withSpring(1, RISE)))
  }, [playToast, tools, buttons])
  return {
    toastStyle,
    toolsStyle: useRisingStyle(tools),
    buttonsStyle: useRisingStyle(buttons),
    playEntrance,
    dismissToast,
  }
}

function useRisingStyle(progress: SharedValue<number>) {
  return useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: [{ translateY: (1 - progress.get()) * RISE_DISTANCE }],
  }))
}
