import { useFocusEffect, usePathname } from 'expo-router'
import { useCallback, useRef } from 'react'

/**
 * Takes the browser's back button while the screen has focus. The browser has left the page by the
 * time it tells, so it is sent forward again before the router hears of it.
 */
export function useBackKey(onBack: () => void, isActive = true) {
  const latest = useRef(onBack)
  latest.current = onBack
  const ownPath = usePathname()
  useFocusEffect(
    useCallback(() => {
      if (!isActive) return
      let isReturning = false
      const takeBack = (event: PopStateEvent) => {
        if (isReturning) {
          isReturning = false
          event.stopImmediatePropagation()
          return
        }
        // The router's own way back to this screen also ends here.
        if (window.location.pathname === ownPath) return
        event.stopImmediatePropagation()
        isReturning = true
        window.history.forward()
        latest.current()
      }
      window.addEventListener('popstate', takeBack, { capture: true })
      return () => window.removeEventListener('popstate', takeBack, { capture: true })
    }, [isActive, ownPath]),
  )
}
