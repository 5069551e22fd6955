import { memo } from 'react'
import { ScrollView, type ScrollViewProps, View } from 'react-native'
import { getCharacterTheme } from '@/core/characters'
import { fonts, withAlpha } from '@/core/palette'
import type { GamePlayer } from '@/core/players'
import { useVibration } from '@/services/vibration'
import { CharacterAvatar } from '@/ui-kit'
import { useListStyle } from '@/ui-kit/BottomActionBar'
import { BouncePressable } from '@/ui-kit/BouncePressable'
import { chosenState } from '@/ui-kit/chosenState'
import { FitText } from '@/ui-kit/FitText'
import { lineLimit } from '@/ui-kit/letters'
import { Text } from '@/ui-kit/Text'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { VoteCheckBadge } from '@/ui-kit/VoteCheckBadge'
import { Entering, popIn, riseIn } from './entrances'

/** The scrolling column of everybody's answers: to talk about, and later to vote on. */
export function AnswerList(props: ScrollViewProps) {
  const styles = useStyles()
  const listStyle = useListStyle()
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      {...props}
      style={[styles.list, listStyle]}
      contentContainerStyle={styles.listContent}
    />
  )
}

interface AnswerRowProps {
  /** Position in the list, from 0. */
  index: number
  player: GamePlayer
  answer: string
  onPress?: () => void
  /** Given, true or false, where the row can be chosen. */
  selected?: boolean
}

/** A player and their answer. */
export const AnswerRow = memo(function AnswerRow({
  index,
  player,
  answer,
  onPress,
  selected,
}: AnswerRowProps) {
  const { isPhone } = useTheme()
  const styles = useStyles()
  const { triggerVibration } = useVibration()
  const { namePillBorder } = getCharacterTheme(player.characterImageName)

  const choose = () => {
    triggerVibration()
    onPress?.()
  }

  const content = (
    <>
      <View style={styles.avatar}>
        <CharacterAvatar
          characterImageName={player.characterImageName}
          radius={isPhone ? 18 : 23}
        />
      </View>
      <View style={styles.texts}>
        <FitText style={[styles.name, { color: namePillBorder }]}>{player.name}</FitText>
        <Text numberOfLines={lineLimit(2)} style={styles.answer}>
          {inItsDirection(answer)}
        </Text>
      </View>
    </>
  )
  if (selected === undefined) {
    return (
      <Entering entrance={riseIn(index)}>
        <View style={styles.row}>{content}</View>
      </Entering>
    )
  }
  return (
    <BouncePressable
      {...chosenState(selected)}
      // Stays enabled when chosen: a disabled row would lose the focus, and be read as unavailable.
      disabled={!onPress && !selected}
      onPress={onPress && choose}
      style={[styles.row, selected && styles.selectedRow]}
    >
      {content}
      <Entering entrance={popIn(index)} style={styles.badge}>
        <VoteCheckBadge size={isPhone ? 28 : 34} selected={selected} />
      </Entering>
    </BouncePressable>
  )
})

/** With these invisible marks an English question mark stands at the end in an Arabic game, too. */
const inItsDirection = (text: string) => `\u2068${text}\u2069`

const useStyles = createStyles(({ colors, isPhone, isShort, isRoomy }) => {
  // On lower rows five answers stand above the button in most windows.
  const avatarSize = !isPhone ? 62 : isRoomy ? 52 : 46
  const badgeSize = isPhone ? 28 : 34
  return {
    list: { flex: 1 },
    listContent: {
      gap: isRoomy ? 10 : 8,
      paddingTop: isShort ? 14 : 24,
      paddingBottom: isPhone ? 150 : 210,
    },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: isPhone ? 16 : 18,
      padding: 12,
      paddingVertical: isRoomy ? 12 : 5,
      paddingEnd: 16,
      borderRadius: isPhone ? 30 : 35,
      borderWidth: 1,
      borderColor: withAlpha(colors.white, 0.2),
      backgroundColor: withAlpha(colors.black, 0.2),
    },
    // The thicker border takes its width from the padding, so that nothing moves.
    selectedRow: {
      padding: 10,
      paddingVertical: isRoomy ? 10 : 3,
      paddingEnd: 14,
      borderWidth: 3,
      borderColor: colors.white,
    },
    avatar: { width: avatarSize, height: avatarSize },
    texts: { flex: 1, gap: 2 },
    name: {
      fontFamily: fonts.semiBold,
      fontSize: isPhone ? 14 : 16,
      lineHeight: isPhone ? 18 : 20,
    },
    answer: {
      color: colors.white,
      fontFamily: fonts.bold,
      fontSize: isPhone ? 17 : 20,
      lineHeight: isPhone ? 21 : 25,
    },
    badge: {
      width: badgeSize,
      height: badgeSize,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: badgeSize / 2,
      borderWidth: 2,
      borderColor: withAlpha(colors.white, 0.4),
    },
  }
})
