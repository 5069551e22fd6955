import { post } from './post'
import { settings } from './settings'

interface AttributionConfig {
  readonly appToken: string
  readonly environment: 'production' | 'sandbox'
  /** Called with the link that led to this install, when the service knows one. */
  readonly onDeferredLink: (url: string) => void
}

interface PartnerSharing {
  readonly enabled: boolean
  readonly partner: string
  readonly options: Readonly<Record<string, '0' | '1'>>
}

type Report =
  | { readonly kind: 'session' | 'forget' }
  | { readonly kind: 'opened_link'; readonly url: string }
  | ({ readonly kind: 'sharing' } & PartnerSharing)

/**
 * Tells the attribution service of the settings how players found the game. Reports wait until the
 * first-session delay has ended, and are dropped while sharing isn't allowed.
 */
export function createInstallAttribution(serviceUrl = settings.attributionUrl) {
  let config: AttributionConfig | undefined
  let sharingAllowed = false
  let sessionStarted = false
  let waiting: Report[] = []

  function report(entry: Report) {
    waiting.push(entry)
    if (sessionStarted) void send()
  }

  async function send() {
    const reports = waiting
    waiting = []
    if (!serviceUrl || !config?.appToken || !sharingAllowed) return
    const { appToken, environment, onDeferredLink } = config
    const answer = await post(serviceUrl, { appToken, environment, reports }).catch(() => null)
    if (answer && typeof answer === 'object' && 'deferredLink' in answer) {
      if (typeof answer.deferredLink === 'string') onDeferredLink(answer.deferredLink)
    }
  }

  return {
    start: (given: AttributionConfig) => {
      config = given
    },
    endFirstSessionDelay: () => {
      sessionStarted = true
      report({ kind: 'session' })
    },
    trackOpenedLink: (url: string) => report({ kind: 'opened_link', url }),
    sharePartnerData: (sharing: PartnerSharing) => {
      sharingAllowed = sharing.enabled
      report({ kind: 'sharing', ...sharing })
    },
    forgetDevice: () => report({ kind: 'forget' }),
  }
}

export const installAttribution = createInstallAttribution()
