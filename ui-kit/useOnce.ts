import { useFocusEffect } from 'expo-router'
import { useCallback, useMemo, useRef } from 'react'

export interface OnceGuard {
  /** Runs the step, unless one has run since the screen last got focus. */
  run: (step: () => void) => void
  /** Lets the next step run after all: the last one led nowhere. */
  release: () => void
}

/** One guard for all steps that leave a screen: until the next one is there, players may press again. */
export function useOnce(): OnceGuard {
  const hasRun = useRef(false)
  const release = useCallback(() => {
    hasRun.current = false
  }, [])
  useFocusEffect(release)
  return useMemo(
    () => ({
      run: (step) => {
        if (hasRun.current) return
        hasRun.current = true
        step()
      },
      release,
    }),
    [release],
  )
}
