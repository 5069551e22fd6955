import { useLayoutEffect } from 'react'
import { takeBrowserBack } from './browserBack'
import { useLatest } from './useLatest'

/** What is open takes the browser's back button from every screen below it. */
export function useOverlayBack(onBack: () => void, isOpen: boolean) {
  const latest = useLatest(onBack)
  // Other effects run late on a slow phone: a press would still go to what is closed already.
  useLayoutEffect(() => {
    if (!isOpen) return undefined
    return takeBrowserBack({ isOverlay: true, onBack: () => latest.current() })
  }, [isOpen])
}
