import { useEffect, useRef } from 'react'
import type { Text, View } from 'react-native'
import { moveFocusTo } from '@/platform/screenReader'

/**
 * While a screen comes in the phone itself picks what to read first, mostly the back button. This is
 * later.
 */
const ENTERED_AFTER_MS = 600

/** Has a phone's screen reader begin a new screen with its heading. */
export function useHeading(isHeading: boolean) {
  const heading = useRef<View & Text>(null)
  useEffect(() => {
    if (!isHeading) return undefined
    const entering = setTimeout(() => moveFocusTo(heading.current), ENTERED_AFTER_MS)
    return () => clearTimeout(entering)
  }, [isHeading])
  return heading
}
