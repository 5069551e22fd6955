import { View } from 'react-native'
import { fonts } from '@/core/palette'
import { useAppSelector } from '@/core/store'
import { PASSED_BY_TAB_KEY } from '@/ui-kit/passedByTabKey'
import { Text } from '@/ui-kit/Text'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { AnswerList, AnswerRow } from '../discussion/AnswerList'
import { useQuestionAnswers } from '../discussion/answers'
import { QuestionCard } from '../discussion/QuestionCard'
import type { Voting } from './useVoting'

/** The suspects with what they answered. */
export function AnswersBallot({ voting }: { voting: Voting }) {
  const { isShort } = useTheme()
  const styles = useStyles()
  const question = useAppSelector((state) => state.game.currentSecretWord)
  const answers = useQuestionAnswers()
  return (
    <View style={styles.column}>
      <Text role="heading" allowFontScaling={!isShort} style={styles.title}>
        {voting.votingTitle}
      </Text>
      <QuestionCard question={question} />
      <AnswerList {...PASSED_BY_TAB_KEY}>
        {answers.map(({ player, answer }, index) => (
          <AnswerRow
            key={player.id}
            index={index}
            player={player}
            answer={answer}
            selected={voting.selectedPlayers.includes(player.id)}
            onPress={
              voting.canToggle(player.id)
                ? () => voting.togglePlayerSelection(player.id)
                : undefined
            }
          />
        ))}
      </AnswerList>
    </View>
  )
}

const useStyles = createStyles(
  ({ colors, isPhone, isShort, headerTopPadding, horizontalPadding }) => ({
    column: { flex: 1, paddingTop: headerTopPadding, paddingHorizontal: horizontalPadding },
    title: {
      marginBottom: isShort ? 8 : 16,
      color: colors.white,
      fontFamily: fonts.title,
      fontSize: isPhone ? 26 : 31,
      textAlign: 'center',
    },
  }),
)
