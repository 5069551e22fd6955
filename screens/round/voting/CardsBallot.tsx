import { memo } from 'react'
import { View } from 'react-native'
import type { GamePlayer } from '@/core/players'
import { PlayerVoteCard } from '@/ui-kit'
import { createStyles } from '@/ui-kit/theme'
import { SuspectWall } from '../shared/voting/SuspectWall'
import type { Voting } from './useVoting'

/** A wall of suspects. */
export function CardsBallot({ voting }: { voting: Voting }) {
  const styles = useStyles()
  return (
    <View style={styles.column}>
      <SuspectWall
        title={voting.votingTitle}
        instruction={voting.votingInstructionText}
        suspects={voting.players}
        keyOf={(player) => player.id}
        renderCard={(player, height) => (
          <Suspect
            player={player}
            height={height}
            isSelected={voting.selectedPlayers.includes(player.id)}
            canToggle={voting.canToggle(player.id)}
            onToggle={voting.togglePlayerSelection}
          />
        )}
      />
    </View>
  )
}

interface SuspectProps {
  player: GamePlayer
  height?: number
  isSelected: boolean
  canToggle: boolean
  onToggle: (id: string) => void
}

/** Drawn again only when its own mark changes: there may be twenty. */
const Suspect = memo(({ player, height, isSelected, canToggle, onToggle }: SuspectProps) => (
  <PlayerVoteCard
    player={player}
    height={height}
    isSelected={isSelected}
    onPress={canToggle ? () => onToggle(player.id) : undefined}
  />
))

const useStyles = createStyles(({ headerTopPadding }) => ({
  column: { flex: 1, paddingTop: headerTopPadding },
}))
