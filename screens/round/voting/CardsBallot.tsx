import { memo, useState } from 'react'
import { ScrollView, Text, View } from 'react-native'
import { fonts } from '@/core/palette'
import type { GamePlayer } from '@/core/players'
import { PlayerVoteCard } from '@/ui-kit'
import { FitText } from '@/ui-kit/FitText'
import { createStyles } from '@/ui-kit/theme'
import type { Voting } from './useVoting'

const GAP = 16

/** A wall of suspects. */
export function CardsBallot({ voting }: { voting: Voting }) {
  const styles = useStyles()
  const [gridWidth, setGridWidth] = useState(0)
  return (
    <View style={styles.column}>
      <View style={styles.heading}>
        <FitText role="heading" style={styles.title}>
          {voting.votingTitle}
        </FitText>
        <Text aria-live="polite" style={styles.instruction}>
          {voting.votingInstructionText}
        </Text>
      </View>
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={styles.scroll}
        contentContainerStyle={styles.content}
      >
        <View
          style={styles.grid}
          onLayout={({ nativeEvent }) => setGridWidth(nativeEvent.layout.width)}
        >
          {gridWidth > 0 &&
            voting.players.map((player) => (
              <View key={player.id} style={{ width: (gridWidth - GAP) / 2 }}>
                <Suspect
                  player={player}
                  isSelected={voting.selectedPlayers.includes(player.id)}
                  canToggle={voting.canToggle(player.id)}
                  onToggle={voting.togglePlayerSelection}
                />
              </View>
            ))}
        </View>
      </ScrollView>
    </View>
  )
}

interface SuspectProps {
  player: GamePlayer
  isSelected: boolean
  canToggle: boolean
  onToggle: (id: string) => void
}

/** Drawn again only when its own mark changes: there may be twenty. */
const Suspect = memo(({ player, isSelected, canToggle, onToggle }: SuspectProps) => (
  <PlayerVoteCard
    player={player}
    isSelected={isSelected}
    onPress={canToggle ? () => onToggle(player.id) : undefined}
  />
))

const useStyles = createStyles(({ colors, isPhone, headerTopPadding, horizontalPadding }) => ({
  column: { flex: 1, paddingTop: headerTopPadding },
  heading: { paddingHorizontal: horizontalPadding },
  title: {
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 32 : 36,
    textAlign: 'center',
  },
  instruction: {
    marginTop: 4,
    color: colors.white,
    fontFamily: fonts.semiBold,
    fontSize: isPhone ? 16 : 18,
    lineHeight: isPhone ? 21 : 24,
    textAlign: 'center',
  },
  // The scroll area has the window's width: rings and pressed cards reach over their cells.
  scroll: { flex: 1, marginTop: 12 },
  content: {
    paddingTop: 8,
    paddingHorizontal: horizontalPadding,
    paddingBottom: isPhone ? 150 : 210,
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
}))
