import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, Text, View } from 'react-native'
import { fonts } from '@/core/palette'
import { toGamePlayer } from '@/room-engine'
import { PlayerVoteCard } from '@/ui-kit'
import { FitText } from '@/ui-kit/FitText'
import { createStyles } from '@/ui-kit/theme'
import { PlayerBadge } from '../../players/PlayerBadge'
import type { BallotProps } from './OnlineVotingScreen'

const GAP = 16
const OWN_CARD_OPACITY = 0.5

/** A wall of suspects. */
export function ClassicBallot({
  title,
  roster,
  myUid,
  hostUid,
  selectedUid,
  onToggle,
}: BallotProps) {
  const { t } = useTranslation()
  const styles = useStyles()
  const [gridWidth, setGridWidth] = useState(0)
  return (
    <>
      <FitText style={styles.title}>{title}</FitText>
      <Text style={styles.hint}>{t('online.vote_tap_hint')}</Text>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.wall}>
        <View
          style={styles.grid}
          onLayout={({ nativeEvent }) => setGridWidth(nativeEvent.layout.width)}
        >
          {gridWidth > 0 &&
            roster.map((player) => {
              const isMe = player.uid === myUid
              return (
                <View
                  key={player.uid}
                  style={{ width: (gridWidth - GAP) / 2, opacity: isMe ? OWN_CARD_OPACITY : 1 }}
                >
                  <PlayerVoteCard
                    player={toGamePlayer(player)}
                    isSelected={player.uid === selectedUid}
                    dimmed={!player.connected}
                    pill={<PlayerBadge isYou={isMe} isHost={player.uid === hostUid} compact />}
                    onPress={onToggle && !isMe ? () => onToggle(player.uid) : undefined}
                  />
                </View>
              )
            })}
        </View>
      </ScrollView>
    </>
  )
}

const useStyles = createStyles(({ colors, isPhone, horizontalPadding }) => ({
  title: {
    marginHorizontal: horizontalPadding,
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 32 : 36,
    textAlign: 'center',
  },
  hint: {
    marginTop: 4,
    marginBottom: 12,
    marginHorizontal: horizontalPadding,
    color: colors.white,
    fontFamily: fonts.semiBold,
    fontSize: isPhone ? 16 : 18,
    lineHeight: isPhone ? 20 : 23,
    textAlign: 'center',
  },
  wall: {
    // The chosen card's ring lies outside the card.
    paddingTop: 6,
    paddingBottom: isPhone ? 150 : 210,
    paddingHorizontal: horizontalPadding,
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
}))
