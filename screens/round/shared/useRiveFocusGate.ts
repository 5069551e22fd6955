import { useIsFocused } from 'expo-router'
import { useEffect, useState } from 'react'

/** Longer than a covered screen takes to slide away. */
const CLOSES_AFTER_MS = 600

/** Whether a screen's moving pictures may be drawn: not while another screen lies over it. */
export function useRiveFocusGate(): boolean {
  const isFocused = useIsFocused()
  const [isOpen, setIsOpen] = useState(true)
  if (isFocused && !isOpen) setIsOpen(true)

  useEffect(() => {
    if (isFocused) return
    const timer = setTimeout(() => setIsOpen(false), CLOSES_AFTER_MS)
    return () => clearTimeout(timer)
  }, [isFocused])
  return isOpen
}
