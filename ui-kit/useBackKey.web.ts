import { useFocusEffect } from 'expo-router'
import { useCallback, useRef } from 'react'
import { takeBrowserBack } from './browserBack'

/** Takes the browser's back button while the screen has focus. The screen decides what it does. */
export function useBackKey(onBack: () => void, isActive = true) {
  const latest = useRef(onBack)
  latest.current = onBack
  useFocusEffect(
    useCallback(() => {
      if (!isActive) return undefined
      return takeBrowserBack({ onBack: () => latest.current() })
    }, [isActive]),
  )
}
