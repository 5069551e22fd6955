import { FitText } from '@/ui-kit/FitText'
import { DEFAULT_MIN_SCALE, type FitTextProps } from '@/ui-kit/fitTextProps'
import { useLargestScale } from '@/ui-kit/letters'
import { enlarge, LETTERS } from '../scale'

/** It measures by itself, beginning with the size in its style. */
function LargeFitText({ minScale = DEFAULT_MIN_SCALE, ...props }: FitTextProps) {
  const largest = useLargestScale(props.style)
  const { allowFontScaling, maxFontSizeMultiplier = largest } = props
  const size = enlarge(props.style, { allowFontScaling, maxFontSizeMultiplier })
  // Phones set lines closer than browsers.
  size.lineHeight ??= Number(size.fontSize) * 1.2
  return (
    <FitText
      {...props}
      minScale={minScale / LETTERS}
      allowFontScaling={false}
      style={[props.style, size]}
    />
  )
}

export { LargeFitText as FitText }
