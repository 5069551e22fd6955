import { useFocusEffect } from 'expo-router'
import { useCallback, useRef } from 'react'
import { BackHandler } from 'react-native'

/** Takes the device's back key while the screen has focus. The screen decides what it does. */
export function useBackKey(onBack: () => void, isActive = true) {
  const latest = useRef(onBack)
  latest.current = onBack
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
