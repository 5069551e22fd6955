import { useRef, useState } from 'react'
import { Keyboard } from 'react-native'
import { getCameraAccess, requestCameraAccess } from '@/platform/qrCamera'
import { whenWindowHasFocus } from '@/platform/windowFocus'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { trackInviteLinkClick } from '@/services/attribution'
import { isInviteLink } from '@/services/invites'
import { isWebAddress, scannedRoomCode } from './scannedCode'
import type { useJoin } from './useJoin'

/** So long the player sees that the scan was taken. */
const ACCEPTED_SHOWN_MS = 600
/** The scanner has faded out by then. */
const FOCUS_AFTER_CLOSE_MS = 350

export type ScannerCloseMethod = 'close' | 'enter_code'

interface ScanOptions {
  readonly join: ReturnType<typeof useJoin>
  readonly focusCode: () => void
  readonly focusName: () => void
}

/** The camera's part of the join sheet. */
export function useScan({ join, focusCode, focusName }: ScanOptions) {
  const [isOpen, setIsOpen] = useState(false)
  const [isAccessDialogOpen, setIsAccessDialogOpen] = useState(false)
  const openedAt = useRef(0)
  const isInvalidReported = useRef(false)

  function open() {
    Keyboard.dismiss()
    join.stopWaiting()
    isInvalidReported.current = false
    openedAt.current = Date.now()
    setIsOpen(true)
  }

  async function start() {
    mixpanelService.logEvent('qr_scan_tapped')
    const access = await getCameraAccess()
    if (access.granted) return open()
    const answer = await requestCameraAccess()
    if (answer.granted) return open()
    mixpanelService.logEvent('qr_camera_denied', { prompted: access.canAskAgain })
    // After a fresh "no" the player types the code. If the system doesn't ask any more, they are shown
    // the way to its settings.
    if (access.canAskAgain) whenWindowHasFocus(focusCode)
    else setIsAccessDialogOpen(true)
  }

  function close(method: ScannerCloseMethod) {
    mixpanelService.logEvent('qr_scanner_closed', {
      method,
      duration_s: Math.round((Date.now() - openedAt.current) / 1000),
    })
    setIsOpen(false)
    setTimeout(focusCode, FOCUS_AFTER_CLOSE_MS)
  }

  /** Whether the scan is accepted; otherwise the scanner keeps looking. */
  function accept(payload: string): boolean {
    if (join.isJoining()) return false
    const code = scannedRoomCode(payload)
    if (!code) {
      if (!isInvalidReported.current) {
        isInvalidReported.current = true
        mixpanelService.logEvent('qr_scan_invalid', { is_link: isWebAddress(payload) })
      }
      return false
    }
    if (isInviteLink(payload)) trackInviteLinkClick(payload)
    const target = { code, source: 'qr' } as const
    join.changeTarget(target)
    if (join.hasName) {
      void join.join(target, { minDurationMs: ACCEPTED_SHOWN_MS })
    } else {
      setTimeout(() => {
        setIsOpen(false)
        focusName()
      }, ACCEPTED_SHOWN_MS)
    }
    return true
  }

  return {
    isOpen,
    start,
    close,
    accept,
    hide: () => setIsOpen(false),
    isAccessDialogOpen,
    closeAccessDialog: () => setIsAccessDialogOpen(false),
  }
}
