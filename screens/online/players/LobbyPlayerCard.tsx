import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import type { RoomPlayer } from '@/core/onlineRoom'
import { fonts, withAlpha } from '@/core/palette'
import { CharacterAvatar, CloseIcon } from '@/ui-kit'
import { BouncePressable } from '@/ui-kit/BouncePressable'
import { chosenState } from '@/ui-kit/chosenState'
import { FitText } from '@/ui-kit/FitText'
import { nameLines } from '@/ui-kit/letters'
import { TouchSlop } from '@/ui-kit/TouchSlop'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { PlayerBadge } from './PlayerBadge'
import { SelectedMark } from './SelectedMark'
import { TILE_ASPECT_RATIO, TILE_OUTLINE, TILE_RADIUS } from './tile'

const KICK_SLOP = 10

interface LobbyPlayerCardProps {
  player: RoomPlayer
  isYou: boolean
  isHost: boolean
  /** Adds the button that removes the player. */
  onKick?: () => void
  /** Given where players are chosen. */
  selected?: boolean
  /** Nobody chooses themselves. */
  onSelect?: (uid: string) => void
}

/** A player of the room with their character. Who has lost the connection is dimmed. */
export function LobbyPlayerCard({
  player,
  isYou,
  isHost,
  onKick,
  selected,
  onSelect,
}: LobbyPlayerCardProps) {
  const { t } = useTranslation()
  const { isPhone, isShort } = useTheme()
  const styles = useStyles()
  const card = (
    <>
      <View style={styles.tile}>
        <CharacterAvatar
          characterImageName={player.characterImageName}
          radius={TILE_RADIUS - TILE_OUTLINE}
          borderWidth={TILE_OUTLINE}
        />
        {(!player.connected || player.left) && <View style={styles.veil} />}
        {selected && <SelectedMark />}
        {onKick && (
          <BouncePressable
            aria-label={t('online.remove_player_label', { name: player.name })}
            hitSlop={KICK_SLOP}
            onPress={onKick}
            style={styles.kick}
          >
            <TouchSlop size={KICK_SLOP} />
            <CloseIcon size={isPhone ? 9 : 11} color="black" />
          </BouncePressable>
        )}
        <View style={styles.badge}>
          <PlayerBadge isYou={isYou} isHost={isHost} />
        </View>
      </View>
      <FitText lines={isShort ? 2 : nameLines()} minScale={0.6} style={styles.name}>
        {player.name}
      </FitText>
    </>
  )
  if (selected === undefined) return <View>{card}</View>
  return (
    <BouncePressable
      aria-label={isYou ? `${player.name}, ${t('online.you')}` : player.name}
      {...chosenState(selected)}
      // Stays enabled when chosen: a disabled card would lose the focus, and be read as unavailable.
      disabled={isYou || !(onSelect || selected)}
      onPress={onSelect && (() => onSelect(player.uid))}
    >
      {card}
    </BouncePressable>
  )
}

const useStyles = createStyles(({ colors, isPhone }) => ({
  tile: { width: '100%', aspectRatio: TILE_ASPECT_RATIO, padding: TILE_OUTLINE },
  veil: {
    position: 'absolute',
    inset: 0,
    borderRadius: TILE_RADIUS,
    backgroundColor: withAlpha(colors.violet975, 0.6),
    pointerEvents: 'none',
  },
  kick: {
    position: 'absolute',
    top: 7,
    end: 7,
    width: isPhone ? 22 : 26,
    height: isPhone ? 22 : 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 13,
    backgroundColor: colors.white,
  },
  badge: {
    position: 'absolute',
    top: -10,
    start: 0,
    end: 0,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  name: {
    marginTop: 8,
    color: colors.white,
    fontFamily: fonts.bold,
    fontSize: isPhone ? 14 : 17,
    textAlign: 'center',
  },
}))
