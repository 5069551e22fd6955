import { type ComponentRef, useEffect, useRef } from 'react'
import type { KeyboardAwareScroll } from '@/platform/KeyboardAwareScroll'
import { useBarHeight } from '@/ui-kit/BottomActionBar'
import { useKeyboardVisible } from './useKeyboardVisible'

/** Keeps the list's end, where players are added, above the main button as the rows grow in number. */
export function useRowsEndInView(rowsEnd: number, listHeight: number) {
  const list = useRef<ComponentRef<typeof KeyboardAwareScroll>>(null)
  const underBar = rowsEnd + useBarHeight() - listHeight
  const isKeyboardVisible = useKeyboardVisible()
  const knownEnd = useRef(0)
  useEffect(() => {
    if (isKeyboardVisible || !listHeight) return
    if (rowsEnd > knownEnd.current && underBar > 0) {
      // Not animated: the first letter typed into the new row would stop a browser halfway.
      list.current?.scrollTo({ y: underBar, animated: false })
    }
    knownEnd.current = rowsEnd
  }, [isKeyboardVisible, rowsEnd, listHeight, underBar])
  return list
}
