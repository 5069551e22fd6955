import { useLayoutEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import { FitText } from '@/ui-kit/FitText'
import type { FitTextProps } from '@/ui-kit/fitTextProps'
import { type MeasuredWidth, remeasured } from './remeasured'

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
      const lines = Array.from(letters.getClientRects(), (line) => line.width)
      setWidth((current) => remeasured(current, Math.max(...lines)))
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
