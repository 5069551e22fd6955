import { useState } from 'react'
import { FitText } from '@/ui-kit/FitText'
import type { FitTextProps } from '@/ui-kit/fitTextProps'
import { type MeasuredWidth, remeasured } from './remeasured'

/** A text whose box is only as wide as its longest line, so that it can be centred beside a picture. */
export function HuggingText({ style, ...rest }: FitTextProps) {
  const [width, setWidth] = useState<MeasuredWidth>()
  return (
    <FitText
      {...rest}
      onTextLayout={({ nativeEvent: { lines } }) =>
        setWidth((current) => remeasured(current, Math.max(...lines.map((line) => line.width))))
      }
      style={[{ flexShrink: 1 }, style, { width }]}
    />
  )
}
