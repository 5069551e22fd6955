import { useEffect } from 'react'
import { loadPacks } from '@/core/contentPicker'
import { getCurrentLanguage } from '@/core/languages'
import { type GameMode, hasWordOptions } from '@/core/modes'

/** Fetches the words while the group still reads the settings. */
export function useWarmPacks(mode: GameMode) {
  useEffect(() => {
    // What is missing now is asked for again when the round is dealt.
    loadPacks(hasWordOptions(mode) ? 'words' : 'questions', getCurrentLanguage()).catch(() => {})
  }, [mode])
}
