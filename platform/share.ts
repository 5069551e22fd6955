import { Share } from 'react-native'

export interface ShareResult {
  /** False when the player closed the sheet without choosing. */
  readonly shared: boolean
  /** Where it went, when the system says so; "clipboard" when it was only copied. */
  readonly target?: string
}

export async function shareText(message: string): Promise<ShareResult> {
  const result = await Share.share({ message })
  return {
    shared: result.action === Share.sharedAction,
    target: result.activityType ?? undefined,
  }
}
