import { type ReactNode, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, View } from 'react-native'
import Animated from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { GameResult } from '@/core/modes'
import type { GameOutcome } from '@/core/outcome'
import { fonts, headingShadow, withAlpha } from '@/core/palette'
import { AppScreen, PlovixLogo } from '@/ui-kit'
import { FitText } from '@/ui-kit/FitText'
import { areLettersLarge } from '@/ui-kit/letters'
import { useStageSize } from '@/ui-kit/stageSize'
import { TouchThrough } from '@/ui-kit/TouchThrough'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { useAnnounced } from '@/ui-kit/useAnnounced'
import { CheeringFriends } from './CheeringFriends'
import { ResultsReveal, type ResultsRevealProps, useHeroOverhang } from './ResultsReveal'
import { useResultsEntranceAnimation } from './useResultsEntranceAnimation'

/** What a page keeps free, also for the button that floats over its foot. */
const SPACES = { aboveTitle: 16, aboveHero: 24, forButton: 130, belowButton: 24 }
const SHORT_SPACES = { aboveTitle: 16, aboveHero: 12, forButton: 104, belowButton: 16 }
const LOW_SPACES = { aboveTitle: 8, aboveHero: 6, forButton: 72, belowButton: 8 }
/** Without the word-mark the title begins right below the user's own header. */
const HEADER = 26
/** In a lower window the word-mark's room is needed, most for several faces or large letters. */
const LOGO_FROM = { usual: 600, crowded: 760 }

interface ShownResults extends Omit<ResultsRevealProps, 'animation'> {
  readonly gameResultTitle: string
  readonly gameResultSubtitle: string
  readonly background: GameOutcome['background']
}

interface ResultsPageProps {
  results: ShownResults
  /** The way on, over the foot of the page. */
  action: ReactNode
  /** The user's own header keeps its place at the top of short phones too. */
  hasHeader?: boolean
  /** What lies over everything. */
  children?: ReactNode
}

/** Who it was and who won, on one phone as on many. */
export function ResultsPage({ results, action, hasHeader = false, children }: ResultsPageProps) {
  const { isPhone, isShort, isLow, headerTopPadding } = useTheme()
  const overhang = useHeroOverhang(results)
  const styles = useStyles()
  const { top, bottom } = useSafeAreaInsets()
  const spaces = isLow ? LOW_SPACES : isShort ? SHORT_SPACES : SPACES
  const isMysteryTwist = results.mysteryTwistType !== undefined
  const { height } = useStageSize()
  const hasFaces = !isMysteryTwist && results.imposterPlayers.length > 1
  const hasLogo = height >= LOGO_FROM[hasFaces || areLettersLarge() ? 'crowded' : 'usual']
  const hasWon = results.gameResult === GameResult.PlayersWin
  useAnnouncedOutcome(results)
  const entrance = useResultsEntranceAnimation(isMysteryTwist, !hasWon)
  const [spaceBelowHero, setSpaceBelowHero] = useState<number>()

  return (
    <AppScreen background={results.background}>
      {hasWon && !isShort && spaceBelowHero !== undefined && (
        <CheeringFriends freeHeight={spaceBelowHero + spaces.forButton + bottom} />
      )}
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[
          styles.page,
          {
            paddingTop:
              Math.max(top + spaces.aboveTitle, isShort ? 0 : headerTopPadding) +
              (hasHeader && !hasLogo ? HEADER : 0),
            paddingBottom: bottom + spaces.forButton,
          },
        ]}
      >
        {hasLogo && (
          <Animated.View style={[styles.logo, entrance.subtitleStyle]}>
            <PlovixLogo width={isPhone ? 150 : 170} />
          </Animated.View>
        )}
        <Animated.View style={[styles.line, entrance.titleStyle]}>
          <FitText
            role="heading"
            minScale={0.55}
            style={[styles.title, isMysteryTwist && styles.twistTitle]}
          >
            {results.gameResultTitle}
          </FitText>
        </Animated.View>
        {!isMysteryTwist && (
          <Animated.View style={[styles.line, styles.subtitleLine, entrance.subtitleStyle]}>
            <FitText minScale={0.6} style={styles.subtitle}>
              {results.gameResultSubtitle}
            </FitText>
          </Animated.View>
        )}
        <View style={[styles.hero, { marginTop: spaces.aboveHero }]}>
          <View style={[styles.free, { minHeight: overhang }]} />
          <ResultsReveal
            gameResult={results.gameResult}
            imposterPlayers={results.imposterPlayers}
            players={results.players}
            secretWord={results.secretWord}
            imposterQuestion={results.imposterQuestion}
            mysteryTwistType={results.mysteryTwistType}
            animation={entrance}
          />
          <View
            style={styles.free}
            onLayout={({ nativeEvent }) => setSpaceBelowHero(nativeEvent.layout.height)}
          />
        </View>
      </ScrollView>
      <TouchThrough
        style={[styles.action, { bottom: bottom + spaces.belowButton }, entrance.buttonStyle]}
      >
        {action}
      </TouchThrough>
      {children}
    </AppScreen>
  )
}

/** Whoever listens hears at once what everybody sees at a glance. */
function useAnnouncedOutcome(results: ShownResults) {
  const { t } = useTranslation()
  const names = results.imposterPlayers.map(({ name }) => name)
  const role = t(names.length > 1 ? 'results.imposters' : 'results.imposter_role')
  const whoItWas = results.mysteryTwistType ? '' : `${role}: ${names.join(', ')}. `
  useAnnounced(whoItWas + results.gameResultSubtitle)
}

const useStyles = createStyles(({ colors, isPhone, isShort, isLow, horizontalPadding }) => ({
  page: { flexGrow: 1, paddingHorizontal: horizontalPadding },
  logo: { alignItems: 'center', marginBottom: 23 },
  line: { alignItems: 'center' },
  title: {
    maxWidth: '100%',
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isLow ? 30 : isShort ? 40 : isPhone ? 48 : 56,
    lineHeight: isLow ? 34 : isShort ? 44 : isPhone ? 52 : 60,
    textAlign: 'center',
  },
  twistTitle: headingShadow(withAlpha(colors.red900, 0.7)),
  subtitleLine: { marginTop: isShort ? 4 : 12 },
  subtitle: {
    maxWidth: '100%',
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isLow ? 18 : isShort ? 22 : isPhone ? 28 : 32,
    lineHeight: isLow ? 22 : isShort ? 26 : isPhone ? 32 : 36,
    textAlign: 'center',
  },
  hero: { flexGrow: 1 },
  free: { flexGrow: 1, flexBasis: 0 },
  action: {
    position: 'absolute',
    start: horizontalPadding,
    end: horizontalPadding,
    alignItems: 'center',
  },
}))
