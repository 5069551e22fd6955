import { useTranslation } from 'react-i18next'
import { AppScreen, ProgressOverlay, TimerDisplay } from '@/ui-kit'
import { BackButton, RulesButton } from '@/ui-kit/HeaderButtons'
import { duringRound } from '../duringRound'
import { StartingPlayerHeader } from '../shared/discussion/StartingPlayerHeader'
import { TimerCenter, TimerScreen } from '../shared/discussion/TimerScreen'
import { TimerHeader } from '../shared/TimerHeader'
import { DiscussionActions } from './DiscussionActions'
import { DiscussionSheets } from './DiscussionSheets'
import { useDiscussion } from './useDiscussion'

/** Everybody talks, and the punch rises. */
export const GameTimerScreen = duringRound(function GameTimer() {
  const { t } = useTranslation()
  const discussion = useDiscussion('classic')
  const { startingPlayerName, showTimeUp } = discussion
  return (
    <AppScreen background="dark">
      <ProgressOverlay isPaused={discussion.isPaused} timeRemaining={discussion.timeRemaining} />
      <TimerScreen>
        <TimerHeader>
          <BackButton aria-label={t('modals.exit_game.leave')} onPress={discussion.askToLeave} />
          <RulesButton onPress={discussion.openHelp} />
        </TimerHeader>
        <StartingPlayerHeader name={startingPlayerName} visible={!showTimeUp} />
        <TimerCenter>
          <TimerDisplay timeText={discussion.timeDisplayText} />
        </TimerCenter>
        <DiscussionActions vanish discussion={discussion} />
      </TimerScreen>
      <DiscussionSheets discussion={discussion} />
    </AppScreen>
  )
})
