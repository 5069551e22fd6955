import { useEffect, useState } from 'react'

/** True once the value is truthy and has stayed the same for so long. */
export function useHeldFor(value: unknown, ms: number): boolean {
  const [held, setHeld] = useState<unknown>()
  useEffect(() => {
    if (!value) return undefined
    const holding = setTimeout(() => setHeld(value), ms)
    return () => {
      clearTimeout(holding)
      setHeld(undefined)
    }
  }, [value, ms])
  return Boolean(value) && held === value
}
