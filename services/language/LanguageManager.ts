import {
  DEFAULT_LANGUAGE,
  getCurrentLanguage,
  isSupportedLanguage,
  LANGUAGE_MAP,
  type LanguageCode,
  SUPPORTED_LANGUAGES,
  setCurrentLanguage,
} from '@/core/languages'
import { onAppStateChange } from '@/platform/appState'
import { keyValueStore } from '@/platform/keyValueStore'
import { applyLayoutDirection } from '@/platform/layoutDirection'
import { preferredLocales } from '@/platform/locales'
import { loadLanguageResources } from './engine'

const STORAGE_KEY = '@imposter_language'
/** After this time the game starts with English texts, which give way when the table arrives. */
const TABLE_AWAITED_MS = 2000

type Listener = (code: LanguageCode) => void

/** Decides which language the game speaks: the chosen one, else the one that suits the device best. */
class LanguageService {
  private hasUserPreference = false
  private latestChoice: LanguageCode | undefined
  private readonly listeners = new Set<Listener>()
  private unsubscribeFromAppState: (() => void) | undefined

  async initialize() {
    try {
      const stored = await keyValueStore.read(STORAGE_KEY)
      this.hasUserPreference = stored !== null && isSupportedLanguage(stored)
      const code =
        stored !== null && isSupportedLanguage(stored) ? stored : this.detectBestLanguage()
      setCurrentLanguage(code)
      await Promise.race([loadLanguageResources(code), delay(TABLE_AWAITED_MS)])
      this.applyRTLConfiguration(code)
      this.unsubscribeFromAppState?.()
      this.unsubscribeFromAppState = onAppStateChange(this.handleAppStateChange)
    } catch {
      this.hasUserPreference = false
      setCurrentLanguage(DEFAULT_LANGUAGE)
      this.applyRTLConfiguration(DEFAULT_LANGUAGE)
    }
  }

  applyRTLConfiguration(code: string) {
    applyLayoutDirection(isSupportedLanguage(code) && LANGUAGE_MAP[code].isRTL, code)
  }

  detectBestLanguage(): LanguageCode {
    for (const { languageTag, languageCode } of preferredLocales()) {
      if (!languageCode) continue
      if (isSupportedLanguage(languageTag)) return languageTag
      const regional = SUPPORTED_LANGUAGES.find(({ code }) => code.startsWith(`${languageCode}-`))
      if (regional) return regional.code
      if (isSupportedLanguage(languageCode)) return languageCode
    }
    return DEFAULT_LANGUAGE
  }

  isSupported(code: string) {
    return isSupportedLanguage(code)
  }

  getCurrentLanguage() {
    return getCurrentLanguage()
  }

  willChangeRTL(code: string) {
    if (!isSupportedLanguage(code)) return false
    return LANGUAGE_MAP[code].isRTL !== LANGUAGE_MAP[getCurrentLanguage()].isRTL
  }

  /** Nothing changes unless the texts are there and the choice is stored. */
  async setLanguage(code: string): Promise<{ success: boolean }> {
    if (!isSupportedLanguage(code)) return { success: false }
    this.latestChoice = code
    try {
      await loadLanguageResources(code)
      // Texts that took long don't undo what the player chose meanwhile.
      if (this.latestChoice !== code) return { success: false }
      await keyValueStore.write(STORAGE_KEY, code)
    } catch {
      return { success: false }
    }
    this.hasUserPreference = true
    this.switchTo(code)
    return { success: true }
  }

  subscribe(listener: Listener): () => void {
    this.listeners.add(listener)
    return () => this.listeners.delete(listener)
  }

  getAllLanguages() {
    return SUPPORTED_LANGUAGES
  }

  /** While the player has chosen none, the game follows the device's language. */
  handleAppStateChange = async (state: string) => {
    if (state !== 'active' || this.hasUserPreference) return
    const code = this.detectBestLanguage()
    if (code === getCurrentLanguage()) return
    // Without its texts the language stays as it is until the next return.
    const isLoaded = await loadLanguageResources(code).then(
      () => true,
      () => false,
    )
    if (isLoaded && !this.hasUserPreference) this.switchTo(code)
  }

  private switchTo(code: LanguageCode) {
    setCurrentLanguage(code)
    this.applyRTLConfiguration(code)
    for (const listener of this.listeners) listener(code)
  }
}

function delay(ms: number) {
  return new Promise<void>((resolve) => setTimeout(resolve, ms))
}

export const LanguageManager = new LanguageService()
