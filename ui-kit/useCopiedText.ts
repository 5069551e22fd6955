import { useEffect, useState } from 'react'
import { copyText } from '@/platform/clipboard'

const COPIED_SHOWN_MS = 1500

/** Copies a text, and says so for a moment. */
export function useCopiedText(text: string) {
  const [copiedAt, setCopiedAt] = useState(0)
  useEffect(() => {
    if (!copiedAt) return undefined
    const showing = setTimeout(() => setCopiedAt(0), COPIED_SHOWN_MS)
    return () => clearTimeout(showing)
  }, [copiedAt])

  const copy = async () => {
    await copyText(text)
    setCopiedAt(Date.now())
  }
  return { isCopied: copiedAt > 0, copy }
}
