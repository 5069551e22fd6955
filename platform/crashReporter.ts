import { keyValueStore } from './keyValueStore'
import { post } from './post'
import { settings } from './settings'
import { onUncaughtError } from './uncaughtErrors'

const MAX_BREADCRUMBS = 60
/** The report of the error that ended the app, until it is sent. */
const KEPT_REPORT = 'crashReport'

interface CrashReporter {
  setUserId(userId: string): Promise<void>
  log(message: string): void
}

/** Reports what nobody caught, with the trail that led there. Without an address it only listens. */
export function createCrashReporter(
  url = settings.crashReportUrl,
  store = keyValueStore,
): CrashReporter {
  let userId = ''
  const breadcrumbs: string[] = []

  if (url) {
    const lastCrashSent = sendKeptReport(url, store).catch(() => {})
    const keep = async (report: unknown) => {
      // An app that crashes at every start would otherwise never get a report out.
      await lastCrashSent
      await store.write(KEPT_REPORT, JSON.stringify(report))
    }
    onUncaughtError(async (error, isFatal) => {
      const { message, stack } = error instanceof Error ? error : new Error(String(error))
      const report = { userId, message, stack, breadcrumbs: [...breadcrumbs] }
      // A report that can't be sent or kept must not become the next error.
      await (isFatal ? keep(report) : post(url, report)).catch(() => {})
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

async function sendKeptReport(url: string, store: typeof keyValueStore) {
  const report = await store.read(KEPT_REPORT)
  if (!report) return
  await post(url, JSON.parse(report))
  await store.write(KEPT_REPORT, '')
}
