import { useTranslation } from 'react-i18next'
import { useAppSelector } from '@/core/store'
import { useKeepAwake } from '@/platform/keepAwake'
import { isSittingOut } from '@/room-engine/rules/players'
import { useLeaveRoom } from '../../actions/useLeaveRoom'
import { RoomLoading } from '../../pieces/RoomLoading'
import { RoleCurtain } from './RoleCurtain'

/** Everybody looks at their own role on their own phone. */
export function OnlineRoleRevealScreen() {
  const { t } = useTranslation()
  const { requestLeave, leaveModal } = useLeaveRoom('roleReveal')
  const me = useAppSelector(({ room }) => (room.myUid ? room.players[room.myUid] : undefined))
  const sitsOut = useAppSelector(({ room }) => isSittingOut(room.round, room.myUid))
  const phaseRound = useAppSelector(({ room }) => room.phase?.round)
  useKeepAwake()
  if (!me || sitsOut) {
    return (
      <RoomLoading background="dark" label={me && t('online.sitting_out')} onLeave={requestLeave}>
        {leaveModal}
      </RoomLoading>
    )
  }
  return (
    <>
      <RoleCurtain key={phaseRound} me={me} onLeave={requestLeave} />
      {leaveModal}
    </>
  )
}
