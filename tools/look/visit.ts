import type { Page } from 'playwright-core'
import type { LanguageCode } from '../../core/languages.ts'
import type { Camera } from './Camera.ts'
import type { Texts } from './texts.ts'

/** What a walk through some screens needs. */
export interface Visit {
  readonly camera: Camera
  readonly texts: Texts
  readonly language: LanguageCode
  /** A phone of this size that speaks the language. */
  phone(stored?: Readonly<Record<string, string>>, route?: string): Promise<Page>
}
