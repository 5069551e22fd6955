import { FitText } from '@/ui-kit/FitText'
import { type FitTextProps, LARGEST } from '@/ui-kit/fitTextProps'
import { enlarge } from '../scale'

/** It measures by itself, beginning with the size in its style. */
function LargeFitText({ maxFontSizeMultiplier = LARGEST, ...props }: FitTextProps) {
  const style = [props.style, enlarge(props.style, { ...props, maxFontSizeMultiplier })]
  return <FitText {...props} allowFontScaling={false} style={style} />
}

export { LargeFitText as FitText }
