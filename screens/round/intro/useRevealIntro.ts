import { useEffect, useState } from 'react'
import { HapticFeedbackType, useVibration } from '@/services/vibration'
import { useLatest } from '@/ui-kit/useLatest'

const BEATS_AT_MS = [500, 1500, 2500]
const COMPLETE_AT_MS = 3500

export const BEATS = BEATS_AT_MS.length

/** Three beats that everybody feels, then the truth. Gives the number of beats so far. */
export function useRevealIntro(onComplete: () => void): number {
  const { triggerVibration } = useVibration()
  const [beats, setBeats] = useState(0)
  const latest = useLatest({ triggerVibration })

  // biome-ignore lint/correctness/useExhaustiveDependencies: what follows is settled when it begins.
  useEffect(() => {
    const timers = BEATS_AT_MS.map((at, i) =>
      setTimeout(() => {
        latest.current.triggerVibration(HapticFeedbackType.Medium)
        setBeats(i + 1)
      }, at),
    )
    timers.push(setTimeout(onComplete, COMPLETE_AT_MS))
    return () => timers.forEach(clearTimeout)
  }, [])
  return beats
}
