import { isOnlineModeEnabled } from '@/core/remoteConfig'
import { store } from '@/core/store'
import { homeAddress } from '@/platform/homeAddress'
import { settings } from '@/platform/settings'
import { mixpanelService } from './analytics/mixpanelService'
import { trackInviteLinkClick } from './attribution'
import { showAlert } from './dialogs'
import i18n from './language/i18n'
import { roomCodeFromUrl } from './roomCodes'

/** A function, since a host's browser learns its address for other devices only after the start. */
export const inviteLinkBase = () => settings.inviteLinkBase || homeAddress()
const INVITE_PATH = 'online/join'
export const INVITE_TRACKER_TOKEN = settings.inviteTrackerToken

/** A link of the game's web address, one of the app's own scheme, or one that led to the install. */
export type InviteSource = 'go_link' | 'scheme' | 'deferred'

export interface InviteOpenContext {
  readonly source: InviteSource
  /** The invite started the app. */
  readonly cold_start: boolean
  /** Cold starts only: the first launch after the install. */
  readonly fresh_install?: boolean
  /** Deferred invites only: how long after the first screen was chosen the link came. */
  readonly answer_ms?: number
}

export function inviteLink(code: string): string {
  const tracker = INVITE_TRACKER_TOKEN && `&adj_t=${INVITE_TRACKER_TOKEN}`
  return `${inviteLinkBase()}${INVITE_PATH}?code=${code}${tracker}`
}

export function isInviteLink(url: string): boolean {
  // Without a base of their own, invites share theirs with every other page of the game.
  return url.startsWith(settings.inviteLinkBase || `${homeAddress()}${INVITE_PATH}`)
}

/** Which route a link that opens the app leads to; null leaves the player where they are. */
export function redirectSystemPath({ path, initial }: { path: string | null; initial: boolean }) {
  const url = path ?? ''
  const source = isInviteLink(url) ? 'go_link' : 'scheme'
  if (source === 'go_link') trackInviteLinkClick(url)
  const code = roomCodeFromUrl(url)
  if (!code) return initial ? '/' : null
  if (initial) return `/?joinCode=${code}&inviteSource=${source}`
  return warmInviteHref(code, source)
}

/** Once an invite is followed after all, nobody needs to read that online play is unavailable. */
let takeNoticeAway = () => {}

/**
 * Whether an invite that started the app may lead into its room. Each is reported once: not again when
 * it is followed late, or when the page of a room is loaded again. Those have no context.
 */
export function acceptInvite(code: string, context?: InviteOpenContext): boolean {
  const available = isOnlineModeEnabled()
  if (context) {
    const deferred = context.source === 'deferred'
    mixpanelService.logEvent('online_deeplink_opened', { ...context, deferred, available })
  }
  takeNoticeAway()
  if (!available) {
    takeNoticeAway = alertOnlineUnavailable()
    return false
  }
  const entered = store.getState().room.code
  if (entered && entered !== code) alertAlreadyInRoom()
  return !entered
}

/** The route of an invite that reached the running app, or null when it is refused. */
export function warmInviteHref(code: string, source: InviteSource, answerMs?: number) {
  const answer = answerMs === undefined ? {} : { answer_ms: answerMs }
  if (!acceptInvite(code, { source, cold_start: false, ...answer })) return null
  // The time makes it a new route, so that the join sheet opens again for a code it had before.
  return `/setup?inAppNav=true&tab=online&joinCode=${code}&joinAt=${Date.now()}` as const
}

export function alertOnlineUnavailable() {
  return showAlert(i18n.t('online.unavailable_title'), i18n.t('online.unavailable_message'))
}

export function alertAlreadyInRoom() {
  showAlert(i18n.t('online.already_in_room_title'), i18n.t('online.already_in_room_message'))
}
