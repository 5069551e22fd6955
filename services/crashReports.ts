import { createCrashReporter } from '@/platform/crashReporter'

const reporter = createCrashReporter()

export function identifyCrashReports(userId: string) {
  // Without the id, reports are sent all the same.
  reporter.setUserId(userId).catch(() => {})
}

export function logCrashBreadcrumb(message: string) {
  reporter.log(message)
}
