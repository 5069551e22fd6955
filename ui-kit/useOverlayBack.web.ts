import { usePathname } from 'expo-router'
import { useEffect, useRef } from 'react'
import { takeBrowserBack } from './browserBack'

/** What is open takes the browser's back button from every screen below it. */
export function useOverlayBack(onBack: () => void, isOpen: boolean) {
  const latest = useRef(onBack)
  latest.current = onBack
  const path = usePathname()
  useEffect(() => {
    if (isOpen) return takeBrowserBack({ path, isOverlay: true, onBack: () => latest.current() })
  }, [isOpen, path])
}
