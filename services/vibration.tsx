import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from 'react'
import { haptics } from '@/platform/haptics'
import { keyValueStore } from '@/platform/keyValueStore'

const STORAGE_KEY = 'vibrationEnabled'

export const HapticFeedbackType = {
  Light: 'light',
  Medium: 'medium',
  Heavy: 'heavy',
  Selection: 'selection',
  Success: 'success',
  Warning: 'warning',
  Error: 'error',
} as const
export type HapticFeedbackType = (typeof HapticFeedbackType)[keyof typeof HapticFeedbackType]

interface Vibration {
  readonly isVibrationEnabled: boolean
  readonly toggleVibration: () => void
  /** Starts the feedback and returns at once. */
  readonly triggerVibration: (kind?: HapticFeedbackType) => void
}

const VibrationContext = createContext<Vibration | null>(null)

export function VibrationProvider({ children }: { children: ReactNode }) {
  const [isVibrationEnabled, setIsVibrationEnabled] = useState(true)

  useEffect(() => {
    keyValueStore.read(STORAGE_KEY).then(
      (stored) => stored !== null && setIsVibrationEnabled(stored === 'true'),
      // An unreadable setting counts as none.
      () => {},
    )
  }, [])

  const vibration = useMemo<Vibration>(
    () => ({
      isVibrationEnabled,
      toggleVibration: () => {
        setIsVibrationEnabled(!isVibrationEnabled)
        // A choice that can't be kept still holds for this run.
        keyValueStore.write(STORAGE_KEY, String(!isVibrationEnabled)).catch(() => {})
      },
      triggerVibration: (kind = HapticFeedbackType.Light) => {
        // Not every device can.
        if (isVibrationEnabled) haptics[kind]().catch(() => {})
      },
    }),
    [isVibrationEnabled],
  )

  return <VibrationContext.Provider value={vibration}>{children}</VibrationContext.Provider>
}

export function useVibration(): Vibration {
  const vibration = useContext(VibrationContext)
  if (!vibration) throw new Error('useVibration must be used within a VibrationProvider')
  return vibration
}
