import { useEffect, useRef } from 'react'
import { announce } from '@/platform/screenReader'

/** Says a text to screen readers when it appears, and again whenever it changes. */
export function useAnnounced(text?: string | false) {
  useEffect(() => {
    if (text) announce(text, true)
  }, [text])
}

/** For a text that is read with its screen: only what it changes to is news. */
export function useAnnouncedChange(text: string) {
  const known = useRef(text)
  useEffect(() => {
    if (known.current !== text) announce(text)
    known.current = text
  }, [text])
}
