import { useVibration } from '@/services/vibration'
import { StepperSelector } from './StepperSelector'

const VALUE_WIDTH = 100

export interface NumberSelectorProps {
  value: number
  minValue: number
  maxValue: number
  onValueChange: (value: number) => void
  compact?: boolean
  /** What is counted, for screen readers. */
  label?: string
}

/** Steps through whole numbers between two bounds. */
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
    if (next < minValue || next > maxValue) return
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
      onDecrease={() => request(value - 1)}
      onIncrease={() => request(value + 1)}
      label={label}
    />
  )
}
