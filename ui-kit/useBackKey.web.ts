import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import { takeBrowserBack } from './browserBack'
import { useLatest } from './useLatest'

/** Takes the browser's back button while the screen has focus. The screen decides what it does. */
export function useBackKey(onBack: () => void, isActive = true) {
  const latest = useLatest(onBack)
  useFocusEffect(
    useCallback(() => {
      if (!isActive) return undefined
      return takeBrowserBack({ onBack: () => latest.current() })
    }, [isActive]),
  )
}
