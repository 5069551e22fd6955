import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, View } from 'react-native'
import Animated from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { GameResult } from '@/core/modes'
import { fonts, headingShadow, withAlpha } from '@/core/palette'
import { useKeepAwake } from '@/platform/keepAwake'
import { restartGameFlow } from '@/services/navigation'
import { AppScreen, PlovixLogo, PrimaryButton } from '@/ui-kit'
import { FitText } from '@/ui-kit/FitText'
import { ArrowClockwiseIcon } from '@/ui-kit/icons'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { useBackKey } from '@/ui-kit/useBackKey'
import { useOnce } from '@/ui-kit/useOnce'
import { duringRound } from '../shared/duringRound'
import { neighbours } from '../shared/neighbours'
import { CheeringFriends } from './CheeringFriends'
import { RESULTS_BUTTON_VARIANT, ResultsReveal } from './ResultsReveal'
import { useFinishedGame } from './useFinishedGame'
import { useResults } from './useResults'
import { useResultsEntranceAnimation } from './useResultsEntranceAnimation'

/** Kept free for the button that floats over the foot of the page. */
const SPACE_FOR_BUTTON = 130

/** Who it was, who won, and on to the next round. */
export const ResultsScreen = duringRound(() => {
  useKeepAwake()
  const { t } = useTranslation()
  const { colors, isPhone } = useTheme()
  const styles = useStyles()
  const { top, bottom } = useSafeAreaInsets()
  const once = useOnce()
  const results = useResults()
  const { isPromoOpen, closePromo } = useFinishedGame(results)
  const hasWon = results.gameResult === GameResult.PlayersWin
  const entrance = useResultsEntranceAnimation(results.isMysteryTwist, !hasWon)
  const [heroArea, setHeroArea] = useState(0)
  const [heroHeight, setHeroHeight] = useState(0)

  const playAgain = () => once.run(restartGameFlow)
  // What lies below is over: the votes can't be changed any more.
  useBackKey(playAgain)

  return (
    <AppScreen background={results.background}>
      {hasWon && heroHeight > 0 && (
        <CheeringFriends freeHeight={(heroArea - heroHeight) / 2 + SPACE_FOR_BUTTON + bottom} />
      )}
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[
          styles.page,
          { paddingTop: top + 16, paddingBottom: bottom + SPACE_FOR_BUTTON },
        ]}
      >
        <Animated.View style={[styles.logo, entrance.subtitleStyle]}>
          <PlovixLogo width={isPhone ? 150 : 170} />
        </Animated.View>
        <Animated.View style={[styles.line, entrance.titleStyle]}>
          <FitText
            role="heading"
            minScale={0.55}
            style={[styles.title, results.isMysteryTwist && styles.twistTitle]}
          >
            {results.gameResultTitle}
          </FitText>
        </Animated.View>
        {!results.isMysteryTwist && (
          <Animated.View style={[styles.line, styles.subtitleLine, entrance.subtitleStyle]}>
            <FitText minScale={0.6} style={styles.subtitle}>
              {results.gameResultSubtitle}
            </FitText>
          </Animated.View>
        )}
        <View
          style={styles.hero}
          onLayout={({ nativeEvent }) => setHeroArea(nativeEvent.layout.height)}
        >
          <View onLayout={({ nativeEvent }) => setHeroHeight(nativeEvent.layout.height)}>
            <ResultsReveal
              gameResult={results.gameResult}
              imposterPlayers={results.imposterPlayers}
              players={results.players}
              secretWord={results.secretWord}
              imposterQuestion={results.imposterQuestion}
              mysteryTwistType={results.mysteryTwistType}
              animation={entrance}
            />
          </View>
        </View>
      </ScrollView>
      <Animated.View
        // A property, since browsers drop "box-none" from an animated style.
        pointerEvents="box-none"
        style={[styles.action, { bottom: bottom + 24 }, entrance.buttonStyle]}
      >
        <PrimaryButton
          title={t('results.play_again')}
          variant={RESULTS_BUTTON_VARIANT[results.background]}
          trailingIcon={<ArrowClockwiseIcon size={24} color={colors.violet900} />}
          onPress={playAgain}
        />
      </Animated.View>
      {isPromoOpen && neighbours.crossPromo?.renderSheet(closePromo)}
    </AppScreen>
  )
})

const useStyles = createStyles(({ colors, isPhone, horizontalPadding, contentWidth }) => ({
  page: { flexGrow: 1, paddingHorizontal: horizontalPadding },
  logo: { alignItems: 'center', marginBottom: 23 },
  line: { alignItems: 'center' },
  title: {
    maxWidth: '100%',
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 48 : 56,
    lineHeight: isPhone ? 52 : 60,
    textAlign: 'center',
  },
  twistTitle: headingShadow(withAlpha(colors.red900, 0.7)),
  subtitleLine: { marginTop: 12 },
  subtitle: {
    maxWidth: 0.68 * (isPhone ? contentWidth + 2 * horizontalPadding : contentWidth),
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 28 : 32,
    lineHeight: isPhone ? 32 : 36,
    textAlign: 'center',
  },
  hero: { flexGrow: 1, justifyContent: 'center', marginTop: 24 },
  action: {
    position: 'absolute',
    start: horizontalPadding,
    end: horizontalPadding,
    alignItems: 'center',
  },
}))
