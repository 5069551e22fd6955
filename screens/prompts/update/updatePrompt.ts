import { AppUpdateStorage, type UpdateDismissal } from '@/core/deviceStorage'
import { getUpdateRecommendedVersion, getUpdateRequiredVersion } from '@/core/remoteConfig'
import { appVersion } from '@/platform/appVersion'

/** How long a closed prompt stays away: 7 days. */
export const SOFT_UPDATE_DISMISS_MS = 7 * 24 * 60 * 60_000

export interface UpdatePrompt {
  /** A forced one can't be closed. */
  readonly type: 'forced' | 'soft'
  readonly currentVersion: string
  readonly targetVersion: string
}

interface UpdateFacts {
  /** Empty where nothing is installed. */
  readonly appVersion: string
  readonly requiredVersion: string
  readonly recommendedVersion: string
  readonly dismissed: UpdateDismissal | null
  readonly now: number
}

/** By number, part by part: 1.10 is later than 1.9, and 1.2 is 1.2.0. */
export function compareVersions(a: string, b: string): -1 | 0 | 1 {
  const [partsA, partsB] = [versionParts(a), versionParts(b)]
  for (let i = 0; i < Math.max(partsA.length, partsB.length); i++) {
    const difference = (partsA[i] ?? 0) - (partsB[i] ?? 0)
    if (difference) return difference < 0 ? -1 : 1
  }
  return 0
}

const versionParts = (version: string) =>
  version.split('.').map((part) => Number.parseInt(part, 10) || 0)

export function decideUpdatePrompt({
  appVersion: currentVersion,
  requiredVersion,
  recommendedVersion,
  dismissed,
  now,
}: UpdateFacts): UpdatePrompt | null {
  const isBelow = (version: string) =>
    version !== '' && compareVersions(currentVersion, version) < 0
  if (!currentVersion) return null
  if (isBelow(requiredVersion)) {
    return { type: 'forced', currentVersion, targetVersion: requiredVersion }
  }
  if (!isBelow(recommendedVersion)) return null
  const isPutOff =
    dismissed !== null &&
    compareVersions(dismissed.version, recommendedVersion) >= 0 &&
    now - dismissed.at < SOFT_UPDATE_DISMISS_MS
  return isPutOff ? null : { type: 'soft', currentVersion, targetVersion: recommendedVersion }
}

export async function getUpdatePrompt(): Promise<UpdatePrompt | null> {
  return decideUpdatePrompt({
    appVersion,
    requiredVersion: getUpdateRequiredVersion(),
    recommendedVersion: getUpdateRecommendedVersion(),
    dismissed: await AppUpdateStorage.getDismissed(),
    now: Date.now(),
  })
}

export function dismissSoftUpdate({ targetVersion }: UpdatePrompt): Promise<void> {
  return AppUpdateStorage.setDismissed({ version: targetVersion, at: Date.now() })
}
