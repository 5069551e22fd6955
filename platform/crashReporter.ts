import { post } from './post'
import { settings } from './settings'
import { onUncaughtError } from './uncaughtErrors'

const MAX_BREADCRUMBS = 60

export interface CrashReporter {
  setUserId(userId: string): Promise<void>
  log(message: string): void
}

/** Reports what nobody caught, with the trail that led there. Without an address it only listens. */
export function createCrashReporter(url = settings.crashReportUrl): CrashReporter {
  let userId = ''
  const breadcrumbs: string[] = []

  if (url) {
    onUncaughtError((error) => {
      const { message, stack } = error instanceof Error ? error : new Error(String(error))
      // A report that can't be sent must not become the next error.
      post(url, { userId, message, stack, breadcrumbs }).catch(() => {})
    })
  }

  return {
    setUserId: async (id) => {
      userId = id
    },
    log: (message) => {
      breadcrumbs.push(message)
      if (breadcrumbs.length > MAX_BREADCRUMBS) breadcrumbs.shift()
    },
  }
}
