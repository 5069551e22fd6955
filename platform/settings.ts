// What a public release changes. Every value has a default with which a fresh clone works.
// The bundler replaces `process.env.EXPO_PUBLIC_*` only where it is written out in full.
const text = (value: string | undefined, fallback = '') => value?.trim() || fallback

const host = (value: string | undefined, fallback?: string) =>
  text(value, fallback).replace(/\/+$/, '')

const folder = (value: string | undefined) => text(value).replace(/[^/]$/, '$&/')

export const settings = {
  /** Hosted realtime database; empty: the game server that served this page, or `gameServerUrl`. */
  databaseUrl: text(process.env.EXPO_PUBLIC_DATABASE_URL),
  /** Web API key of the hosted database's project. */
  databaseApiKey: text(process.env.EXPO_PUBLIC_DATABASE_API_KEY),
  databaseProjectId: text(process.env.EXPO_PUBLIC_DATABASE_PROJECT_ID),
  databaseAppId: text(process.env.EXPO_PUBLIC_DATABASE_APP_ID),
  /** Site key with which the browser version proves itself to the hosted database; empty: it doesn't. */
  attestationSiteKey: text(process.env.EXPO_PUBLIC_ATTESTATION_SITE_KEY),
  /** The game server that an installed app talks to; a browser uses the one that served the page. */
  gameServerUrl: host(process.env.EXPO_PUBLIC_GAME_SERVER_URL, 'http://localhost:8080'),
  /** Static host of the remote flags and experiment documents; empty: the game server. */
  remoteConfigUrl: host(process.env.EXPO_PUBLIC_REMOTE_CONFIG_URL),

  /** Where invite links start, with a slash at the end; empty: the address of the page itself. */
  inviteLinkBase: folder(process.env.EXPO_PUBLIC_INVITE_LINK_BASE),
  inviteTrackerToken: text(process.env.EXPO_PUBLIC_INVITE_TRACKER_TOKEN),

  analyticsToken: text(process.env.EXPO_PUBLIC_ANALYTICS_TOKEN),
  analyticsUrl: text(process.env.EXPO_PUBLIC_ANALYTICS_URL),
  attributionToken: text(process.env.EXPO_PUBLIC_ATTRIBUTION_TOKEN),
  attributionUrl: text(process.env.EXPO_PUBLIC_ATTRIBUTION_URL),
  crashReportUrl: text(process.env.EXPO_PUBLIC_CRASH_REPORT_URL),

  /** Where players get the app and its updates; empty: its page in Google's store. */
  storePageUrl: text(process.env.EXPO_PUBLIC_STORE_PAGE_URL),
  shareUrl: text(process.env.EXPO_PUBLIC_SHARE_URL),
  privacyPolicyUrl: text(process.env.EXPO_PUBLIC_PRIVACY_POLICY_URL),
  termsOfUseUrl: text(process.env.EXPO_PUBLIC_TERMS_OF_USE_URL),
  supportAddress: text(process.env.EXPO_PUBLIC_SUPPORT_ADDRESS),
  /** Store pages of the maker's other games; one without a link is not offered. */
  siblingLinks: {
    riddova: text(process.env.EXPO_PUBLIC_RIDDOVA_LINK),
    musola: text(process.env.EXPO_PUBLIC_MUSOLA_LINK),
    jibbero: text(process.env.EXPO_PUBLIC_JIBBERO_LINK),
    candrel: text(process.env.EXPO_PUBLIC_CANDREL_LINK),
  },
  /** Typed into a name field, this switches the showcase mode on; empty: nothing does. */
  showcaseCommand: process.env.EXPO_PUBLIC_SHOWCASE_COMMAND ?? '!vixbunqalyp',
} as const
