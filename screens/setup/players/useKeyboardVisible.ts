import { useEffect, useState } from 'react'
import { onKeyboardChange } from '@/platform/keyboardEvents'

export function useKeyboardVisible(): boolean {
  const [isVisible, setIsVisible] = useState(false)
  useEffect(() => onKeyboardChange(setIsVisible), [])
  return isVisible
}
