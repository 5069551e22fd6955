import { toErrorMessage } from '@/core/utilities'
import type { EventName } from '@/services/analytics/eventNames'

/** Where events and the properties of all later events go. */
export interface Analytics {
  logEvent(name: EventName, properties?: Record<string, unknown>): void
  setSuperProperty(name: string, value: unknown): void
  clearSuperProperty(name: string): void
}

export type LogOnlineError = (context: string, error: unknown) => void

/** The one way in which online play reports a failure. */
export const onlineErrorLog =
  (analytics: Pick<Analytics, 'logEvent'>): LogOnlineError =>
  (context, error) =>
    analytics.logEvent('online_error', { context, error: toErrorMessage(error) })
