import type { ConsentForm } from './consentForm'

const ANSWER_WITHIN_MS = 2000
const FRAMEWORK_VERSION = 2

interface ConsentData {
  readonly eventStatus: 'tcloaded' | 'cmpuishown' | 'useractioncomplete'
  readonly gdprApplies?: boolean
  readonly purpose: { readonly consents: Readonly<Record<string, boolean>> }
}

declare global {
  interface Window {
    /** The consent platform that a host may have put into the page. */
    __tcfapi?: (
      command: 'addEventListener',
      version: number,
      listener: (data: ConsentData, success: boolean) => void,
    ) => void
  }
}

let answer: ConsentData | undefined

export const consentForm: ConsentForm = {
  gather: () =>
    new Promise((resolve, reject) => {
      if (!window.__tcfapi) return resolve()
      const giveUp = () => reject(new Error('The consent platform does not answer'))
      const timer = setTimeout(giveUp, ANSWER_WITHIN_MS)
      window.__tcfapi('addEventListener', FRAMEWORK_VERSION, (data, success) => {
        clearTimeout(timer)
        if (!success) return reject(new Error('The consent platform failed'))
        // While its form is on the screen, the player may take their time.
        if (data.eventStatus === 'cmpuishown') return
        answer = data
        resolve()
      })
    }),
  gdprApplies: async () => answer?.gdprApplies ?? true,
  purposeConsents: async () => {
    const consents = answer?.purpose.consents ?? {}
    const last = Math.max(0, ...Object.keys(consents).map(Number))
    return Array.from({ length: last }, (_, index) => (consents[index + 1] ? '1' : '0')).join('')
  },
}
