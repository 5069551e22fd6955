import { useEffect } from 'react'
import { View } from 'react-native'
import { BOTTOM_SCRIM_GRADIENT } from '@/core/palette'
import { useAppSelector } from '@/core/store'
import { HapticFeedbackType, useVibration } from '@/services/vibration'
import { AppScreen } from '@/ui-kit'
import { BottomScrim } from '@/ui-kit/BottomActionBar'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { duringRound } from '../duringRound'
import { AnswerList, AnswerRow } from './AnswerList'
import { useQuestionAnswers } from './answers'
import { DiscussionActions } from './DiscussionActions'
import { DiscussionHeader } from './DiscussionHeader'
import { DiscussionSheets } from './DiscussionSheets'
import { QuestionCard } from './QuestionCard'
import { useDiscussion } from './useDiscussion'

/** Now everybody sees the question, and whose answer doesn't quite fit it. */
export const QuestionsDiscussionScreen = duringRound(function QuestionsDiscussion() {
  const styles = useStyles()
  const { triggerVibration } = useVibration()
  const discussion = useDiscussion('questions')
  const question = useAppSelector((state) => state.game.currentSecretWord)
  const entries = useQuestionAnswers()
  const { showTimeUp } = discussion
  const { isShort } = useTheme()

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the time is up
  useEffect(() => {
    if (showTimeUp) triggerVibration(HapticFeedbackType.Warning)
  }, [showTimeUp])

  return (
    <AppScreen background="dark">
      <View style={styles.column}>
        <DiscussionHeader discussion={discussion} />
        {!isShort && (
          <View style={styles.question}>
            <QuestionCard question={question} />
          </View>
        )}
        <AnswerList>
          {isShort && <QuestionCard question={question} />}
          {entries.map(({ player, answer }, index) => (
            <AnswerRow key={player.id} index={index} player={player} answer={answer} />
          ))}
        </AnswerList>
      </View>
      <BottomScrim gradient={BOTTOM_SCRIM_GRADIENT} />
      <DiscussionActions discussion={discussion} />
      <DiscussionSheets discussion={discussion} />
    </AppScreen>
  )
})

const useStyles = createStyles(({ headerTopPadding, horizontalPadding }) => ({
  column: { flex: 1, paddingTop: headerTopPadding, paddingHorizontal: horizontalPadding },
  question: { marginTop: 12 },
}))
