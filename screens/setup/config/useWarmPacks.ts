import { useEffect } from 'react'
import { loadPacks } from '@/core/contentPicker'
import { getCurrentLanguage } from '@/core/languages'
import type { PackKind } from '@/core/manifest'

/** Fetches what a round is dealt from before the group begins it. */
export function useWarmPacks(kind: PackKind | false) {
  useEffect(() => {
    // What is missing now is asked for again when the round is dealt.
    if (kind) loadPacks(kind, getCurrentLanguage()).catch(() => {})
  }, [kind])
}
