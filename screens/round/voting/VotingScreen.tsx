import { useTranslation } from 'react-i18next'
import { useAppSelector } from '@/core/store'
import { useKeepAwake } from '@/platform/keepAwake'
import { navigateToRevealIntro } from '@/services/navigation'
import { AppScreen, BottomActionBar } from '@/ui-kit'
import { useOnce } from '@/ui-kit/useOnce'
import { duringRound } from '../duringRound'
import { AnswersBallot } from './AnswersBallot'
import { CardsBallot } from './CardsBallot'
import { useVoting } from './useVoting'

/** The group agrees on its suspects. */
export const VotingScreen = duringRound(() => {
  useKeepAwake()
  const { t } = useTranslation()
  const once = useOnce()
  const isQuestions = useAppSelector((state) => state.game.gameSettings.gameMode === 'questions')
  const voting = useVoting(navigateToRevealIntro)
  return (
    <AppScreen background="dark">
      {isQuestions ? <AnswersBallot voting={voting} /> : <CardsBallot voting={voting} />}
      <BottomActionBar
        title={t('voting.submit_votes')}
        visible={voting.canSubmitVote}
        onPress={() => once.run(voting.castVote)}
      />
    </AppScreen>
  )
})
