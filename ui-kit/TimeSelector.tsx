import { useVibration } from '@/services/vibration'
import { StepperSelector } from './StepperSelector'

const VALUE_WIDTH = 120

interface TimeSelectorProps {
  seconds: number
  minSeconds: number
  maxSeconds: number
  onValueChange: (seconds: number) => void
  stepSeconds?: number
  /** Writes 01:30 instead of 1:30. */
  padMinutes?: boolean
  compact?: boolean
  /** What takes this long, for screen readers. */
  label?: string
}

/** Steps through durations. A step that would pass a bound stops on it. */
export function TimeSelector({
  seconds,
  minSeconds,
  maxSeconds,
  onValueChange,
  stepSeconds = 30,
  padMinutes = false,
  compact = false,
  label,
}: TimeSelectorProps) {
  const { triggerVibration } = useVibration()
  const request = (next: number) => {
    if (next === seconds) return
    triggerVibration()
    onValueChange(next)
  }
  const minutes = String(Math.floor(seconds / 60)).padStart(padMinutes ? 2 : 1, '0')
  return (
    <StepperSelector
      value={`${minutes}:${String(seconds % 60).padStart(2, '0')}`}
      valueWidth={VALUE_WIDTH}
      canDecrease={seconds > minSeconds}
      canIncrease={seconds < maxSeconds}
      compact={compact}
      onDecrease={() => request(Math.max(seconds - stepSeconds, minSeconds))}
      onIncrease={() => request(Math.min(seconds + stepSeconds, maxSeconds))}
      label={label}
    />
  )
}
