import { useEffect, useRef, useState } from 'react'
import { truncateGraphemes } from '@/core/graphemes'
import { useVibration } from '@/services/vibration'

export const MAX_ANSWER_GRAPHEMES = 30
const FLASH_MS = 300
const WHITE_SPACE_WITH_LINE_BREAK = /\s*\n\s*/g

/** The answer as typed: one line that never grows over its limit. A cut flashes and is felt. */
export function useAnswerText() {
  const { triggerVibration } = useVibration()
  const [text, setText] = useState('')
  const [limitFlash, setLimitFlash] = useState(false)
  const flashEnd = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(flashEnd.current), [])

  const type = (typed: string) => {
    const line = typed.replace(WHITE_SPACE_WITH_LINE_BREAK, ' ')
    const cut = truncateGraphemes(line, MAX_ANSWER_GRAPHEMES)
    if (cut !== line) {
      triggerVibration()
      setLimitFlash(true)
      clearTimeout(flashEnd.current)
      flashEnd.current = setTimeout(() => setLimitFlash(false), FLASH_MS)
    }
    setText(cut)
  }
  return { text, limitFlash, type }
}
