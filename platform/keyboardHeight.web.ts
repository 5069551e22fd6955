import { useEffect } from 'react'
import { type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated'

const FOLLOW = { duration: 180 }

/** How much of the page lies behind the keyboard. A browser tells it once the keyboard stands. */
export function useKeyboardHeight(): SharedValue<number> {
  const height = useSharedValue(0)
  useEffect(() => {
    const view = window.visualViewport
    if (!view) return
    const measure = () => {
      // A page that is zoomed in has no keyboard, just a smaller view.
      const covered = view.scale > 1 ? 0 : window.innerHeight - view.offsetTop - view.height
      height.set(withTiming(Math.max(0, covered), FOLLOW))
    }
    view.addEventListener('resize', measure)
    view.addEventListener('scroll', measure)
    return () => {
      view.removeEventListener('resize', measure)
      view.removeEventListener('scroll', measure)
    }
  }, [height])
  return height
}
