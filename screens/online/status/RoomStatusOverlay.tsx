import { usePathname } from 'expo-router'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { roomActionErrorCleared, useAppDispatch, useAppSelector } from '@/core/store'
import { PlayerEventToast } from './PlayerEventToast'
import { ReconnectingBanner } from './ReconnectingBanner'
import { Toast } from './Toast'
import { useReconnectingBanner } from './useReconnectingBanner'
import { TOAST_DURATION_MS, useRosterNews } from './useRosterNews'

/**
 * Tells above every screen of a room what happens to the connection and to the other players. It lives
 * as long as the stay in the room: what was tapped away stays away.
 */
export function RoomStatusOverlay() {
  const path = usePathname()
  const reconnecting = useAppSelector((state) => state.room.reconnecting)
  const phase = useAppSelector((state) => state.room.phase?.name ?? null)
  const isBannerDue = useReconnectingBanner(reconnecting, phase)
  const news = useRosterNews()
  const hasActionFailed = useActionFailure()
  // Nothing covers the moment of truth.
  if (!path.startsWith('/online')) return null
  return (
    <>
      {isBannerDue && !news.absentPlayer && <ReconnectingBanner />}
      <News {...news} hasActionFailed={hasActionFailed} />
    </>
  )
}

type NewsProps = ReturnType<typeof useRosterNews> & { hasActionFailed: boolean }

/** One toast at a time; the most urgent one wins. */
function News({ hasActionFailed, event, absentPlayer, dismissAbsence }: NewsProps) {
  const { t } = useTranslation()
  if (hasActionFailed) return <Toast key="failure" message={t('online.error_action_failed')} />
  if (event) {
    const { kind, player } = event
    return <PlayerEventToast key={`${kind} ${player.uid}`} event={kind} player={player} />
  }
  if (absentPlayer) {
    return (
      <PlayerEventToast
        key={`absent ${absentPlayer.uid}`}
        event="connectionLost"
        player={absentPlayer}
        onDismiss={dismissAbsence}
      />
    )
  }
  return null
}

function useActionFailure(): boolean {
  const dispatch = useAppDispatch()
  const hasFailed = useAppSelector((state) => state.room.actionFailed)
  useEffect(() => {
    if (!hasFailed) return undefined
    const showing = setTimeout(() => dispatch(roomActionErrorCleared()), TOAST_DURATION_MS)
    return () => clearTimeout(showing)
  }, [hasFailed, dispatch])
  return hasFailed
}
