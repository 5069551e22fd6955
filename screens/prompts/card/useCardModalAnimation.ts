import { useCallback, useEffect } from 'react'
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { useLatest } from '@/ui-kit/useLatest'

const SMALL = 0.92
const FADE_IN = { duration: 200 }
const GROW = { duration: 240 }
const LEAVE = { duration: 180 }

type Callback = () => void

/** The motion of centred cards: they grow a little as they come, and shrink as they go. */
export function useCardModalAnimation(visible: boolean, onClose: Callback) {
  const fade = useSharedValue(0)
  const scale = useSharedValue(SMALL)
  const owner = useLatest(onClose)

  useEffect(() => {
    if (!visible) return
    fade.set(0)
    scale.set(SMALL)
    fade.set(withTiming(1, FADE_IN))
    scale.set(withTiming(1, GROW))
  }, [visible, fade, scale])

  const handleClose = useCallback(
    (after?: Callback) => {
      const finish = () => {
        owner.current()
        after?.()
      }
      fade.set(withTiming(0, LEAVE))
      scale.set(withTiming(SMALL, LEAVE, () => scheduleOnRN(finish)))
    },
    [fade, scale],
  )

  return {
    fade,
    cardStyle: useAnimatedStyle(() => ({
      opacity: fade.get(),
      transform: [{ scale: scale.get() }],
    })),
    handleClose,
  }
}
