import { useLayoutEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import { FitText } from '@/ui-kit/FitText'
import type { FitTextProps } from '@/ui-kit/fitTextProps'
import { type MeasuredWidth, remeasured } from './remeasured'

/** Safari gives each Arabic word a box of its own. */
function widestLine(boxes: readonly DOMRect[]) {
  const widths = boxes.map(({ top }) => {
    const line = boxes.filter((box) => box.top === top)
    return Math.max(...line.map(({ right }) => right)) - Math.min(...line.map(({ left }) => left))
  })
  return Math.max(...widths)
}

/** Browsers don't tell how wide lines are: the written letters are measured. */
export function HuggingText(props: FitTextProps) {
  const box = useRef<View>(null)
  const [width, setWidth] = useState<MeasuredWidth>()
  useLayoutEffect(() => {
    const element: unknown = box.current
    if (!(element instanceof HTMLElement)) return undefined
    const measure = () => {
      const letters = document.createRange()
      letters.selectNodeContents(element.firstChild ?? element)
      setWidth((current) => remeasured(current, widestLine([...letters.getClientRects()])))
    }
    measure()
    document.fonts.addEventListener('loadingdone', measure)
    return () => document.fonts.removeEventListener('loadingdone', measure)
  }, [])
  return (
    <View ref={box} style={{ flexShrink: 1, width }}>
      <FitText {...props} />
    </View>
  )
}
