import type { ParseKeys } from 'i18next'
import type en from '@/content/texts/en.json'

declare module 'i18next' {
  interface CustomTypeOptions {
    resources: { translation: typeof en }
  }
}

/** Where a text stands in the language tables: `online.play_again`. */
export type TextKey = ParseKeys
