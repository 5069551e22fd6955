import { useEffect, useRef } from 'react'
import { takeBrowserBack } from './browserBack'

/** What is open takes the browser's back button from every screen below it. */
export function useOverlayBack(onBack: () => void, isOpen: boolean) {
  const latest = useRef(onBack)
  latest.current = onBack
  useEffect(() => {
    if (!isOpen) return undefined
    return takeBrowserBack({ isOverlay: true, onBack: () => latest.current() })
  }, [isOpen])
}
