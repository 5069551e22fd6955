import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake'
import { useEffect, useId } from 'react'

/** The display stays on while the component is mounted. */
export function useKeepAwake() {
  const tag = useId()
  useEffect(() => {
    // Some browsers refuse; then the display just dims as usual.
    const awake = activateKeepAwakeAsync(tag).catch(() => {})
    return () => {
      awake.then(() => deactivateKeepAwake(tag)).catch(() => {})
    }
  }, [tag])
}
