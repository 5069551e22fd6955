import { useInsertionEffect, useRef } from 'react'

/**
 * The newest value, for what runs after rendering: effects, listeners, gestures. React 19.2 has
 * `useEffectEvent` for it, which in `memo` components stays with the first one.
 */
export function useLatest<Value>(value: Value) {
  const latest = useRef(value)
  useInsertionEffect(() => {
    latest.current = value
  })
  return latest
}
