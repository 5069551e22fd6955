import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import { BackHandler } from 'react-native'
import { useLatest } from './useLatest'

/** Takes the device's back key while the screen has focus. The screen decides what it does. */
export function useBackKey(onBack: () => void, isActive = true) {
  const latest = useLatest(onBack)
  useFocusEffect(
    useCallback(() => {
      if (!isActive) return
      const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
        latest.current()
        return true
      })
      return () => subscription.remove()
    }, [isActive]),
  )
}
