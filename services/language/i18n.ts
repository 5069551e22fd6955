import { getCurrentLanguage } from '@/core/languages'
import { engine } from './engine'
import { LanguageManager } from './LanguageManager'

LanguageManager.subscribe((code) => void engine.changeLanguage(code))

/** For start-up, since choosing the first language notifies nobody. */
export function syncI18nWithLanguageManager() {
  void engine.changeLanguage(getCurrentLanguage())
}

export default engine
