import { type ComponentRef, useEffect, useRef } from 'react'
import type { KeyboardAwareScroll } from '@/platform/KeyboardAwareScroll'
import { useBarHeight } from '@/ui-kit/BottomActionBar'
import { useKeyboardVisible } from './useKeyboardVisible'

/** The rows end with the way to add another: as they grow, it comes out from under the main button. */
export function useRowsEndInView(rowsEnd: number, listHeight: number) {
  const list = useRef<ComponentRef<typeof KeyboardAwareScroll>>(null)
  const underBar = rowsEnd + useBarHeight() - listHeight
  const isKeyboardVisible = useKeyboardVisible()
  const knownEnd = useRef(0)
  useEffect(() => {
    if (isKeyboardVisible || !listHeight) return
    if (rowsEnd > knownEnd.current && underBar > 0) {
      // The first letter typed into a new row would stop a browser halfway.
      list.current?.scrollTo({ y: underBar, animated: false })
    }
    knownEnd.current = rowsEnd
  }, [isKeyboardVisible, rowsEnd, listHeight, underBar])
  return list
}
