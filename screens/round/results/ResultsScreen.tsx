import { useTranslation } from 'react-i18next'
import { useKeepAwake } from '@/platform/keepAwake'
import { restartGameFlow } from '@/services/navigation'
import { PrimaryButton } from '@/ui-kit'
import { ArrowClockwiseIcon } from '@/ui-kit/icons'
import { useTheme } from '@/ui-kit/theme'
import { useBackKey } from '@/ui-kit/useBackKey'
import { useOnce } from '@/ui-kit/useOnce'
import { CrossPromoSheet } from '../../prompts/crossPromo/CrossPromoSheet'
import { getCrossPromoApps } from '../../prompts/crossPromo/crossPromo'
import { duringRound } from '../duringRound'
import { ResultsPage } from '../shared/results/ResultsPage'
import { RESULTS_BUTTON_VARIANT } from '../shared/results/ResultsReveal'
import { useFinishedGame } from './useFinishedGame'
import { useResults } from './useResults'

/** Who it was, who won, and on to the next round. */
export const ResultsScreen = duringRound(() => {
  useKeepAwake()
  const { t } = useTranslation()
  const { colors } = useTheme()
  const once = useOnce()
  const results = useResults()
  const { isPromoOpen, closePromo } = useFinishedGame(results)

  const playAgain = () => once.run(restartGameFlow)
  // What lies below is over: the votes can't be changed any more.
  useBackKey(playAgain)

  return (
    <ResultsPage
      results={results}
      action={
        <PrimaryButton
          title={t('results.play_again')}
          variant={RESULTS_BUTTON_VARIANT[results.background]}
          trailingIcon={<ArrowClockwiseIcon size={24} color={colors.violet900} />}
          onPress={playAgain}
        />
      }
    >
      {isPromoOpen && <CrossPromoSheet apps={getCrossPromoApps()} onClose={closePromo} />}
    </ResultsPage>
  )
})
