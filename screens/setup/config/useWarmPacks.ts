import { useEffect } from 'react'
import { loadPacks } from '@/core/contentPicker'
import { getCurrentLanguage } from '@/core/languages'
import { type GameMode, hasWordOptions } from '@/core/modes'

/** Fetches what a round needs before the group begins it. */
export function useWarmPacks(mode: GameMode | null) {
  useEffect(() => {
    if (!mode) return
    // What is missing now is asked for again when the round is dealt.
    loadPacks(hasWordOptions(mode) ? 'words' : 'questions', getCurrentLanguage()).catch(() => {})
  }, [mode])
}
