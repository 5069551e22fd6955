import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { toGamePlayer } from '@/room-engine/rules/roles'
import { SuspectWall } from '@/screens/round/shared/voting/SuspectWall'
import { PlayerVoteCard } from '@/ui-kit'
import { createStyles } from '@/ui-kit/theme'
import { PlayerBadge } from '../../players/PlayerBadge'
import { type BallotProps, CLOSED_CARD_OPACITY } from './ballot'

export function ClassicBallot({
  title,
  roster,
  myUid,
  hostUid,
  selectedUid,
  sitsOut,
  onToggle,
}: BallotProps) {
  const { t } = useTranslation()
  const styles = useStyles()
  return (
    <View style={styles.column}>
      <SuspectWall
        title={title}
        instruction={sitsOut ? '' : t('online.vote_tap_hint')}
        suspects={roster}
        keyOf={({ uid }) => uid}
        renderCard={(player, height) => {
          const isMe = player.uid === myUid
          return (
            <View style={(isMe || sitsOut) && { opacity: CLOSED_CARD_OPACITY }}>
              <PlayerVoteCard
                player={toGamePlayer(player)}
                height={height}
                isSelected={player.uid === selectedUid}
                note={isMe ? t('online.you') : undefined}
                dimmed={!player.connected}
                pill={<PlayerBadge isYou={isMe} isHost={player.uid === hostUid} compact />}
                onPress={onToggle && !isMe ? () => onToggle(player.uid) : undefined}
              />
            </View>
          )
        }}
      />
    </View>
  )
}

const useStyles = createStyles(({ headerTopPadding }) => ({
  // Below the way out of the room.
  column: { flex: 1, paddingTop: headerTopPadding + 36 },
}))
