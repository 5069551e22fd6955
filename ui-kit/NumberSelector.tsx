import { useVibration } from '@/services/vibration'
import { StepperSelector } from './StepperSelector'

const VALUE_WIDTH = 100

interface NumberSelectorProps {
  value: number
  minValue: number
  maxValue: number
  onValueChange: (value: number) => void
  compact?: boolean
  /** What is counted, for screen readers. */
  label?: string
}

/** Steps through whole numbers between two bounds. From beyond one, a step leads back to it. */
export function NumberSelector({
  value,
  minValue,
  maxValue,
  onValueChange,
  compact = false,
  label,
}: NumberSelectorProps) {
  const { triggerVibration } = useVibration()
  const request = (next: number) => {
    triggerVibration()
    onValueChange(next)
  }
  return (
    <StepperSelector
      value={String(value)}
      valueWidth={VALUE_WIDTH}
      canDecrease={value > minValue}
      canIncrease={value < maxValue}
      compact={compact}
      onDecrease={() => request(Math.min(value - 1, maxValue))}
      onIncrease={() => request(Math.max(value + 1, minValue))}
      label={label}
    />
  )
}
