import { Image, type StyleProp, View, type ViewStyle } from 'react-native'
import Animated, { type AnimatedStyle } from 'react-native-reanimated'
import type { GameResult, MysteryTwistType } from '@/core/modes'
import type { GameOutcome } from '@/core/outcome'
import type { GamePlayer } from '@/core/players'
import type { PrimaryButtonVariant } from '@/ui-kit/PrimaryButton'
import { useStageSize } from '@/ui-kit/stageSize'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { MysteryTwistCard } from './MysteryTwistCard'
import { ResultsImposterCard } from './ResultsImposterCard'
import { CLOWN, HAND, PLAYERS_WIN_THEME, themeOf } from './resultsThemes'
import { SecretWordChip } from './SecretWordChip'
import { SPARKLES, Sparkle } from './Sparkles'

/** The main button that suits an outcome's background. */
export const RESULTS_BUTTON_VARIANT: Record<GameOutcome['background'], PrimaryButtonVariant> = {
  resultsGreen: 'whiteGreen',
  resultsRed: 'whiteRed',
  mysteryTwist: 'whiteOutline',
}

/** The height that the character takes above the card, as a share of the column's width. */
const HERO_RESERVED = 0.2
const CLOWN_WIDTH = 0.49
const DRAWN_COLUMN = 375
/** The height that words and buttons take on a tablet. */
const BESIDE_PICTURES = 500
/** More of them fill the card, and nobody stands behind it. */
const MOST_IMPOSTERS_WITH_HERO = 3

/** On a phone on its side, the word needs the room of the pictures. */
const useHasHero = (imposters: readonly GamePlayer[]) =>
  !useTheme().isLow && imposters.length <= MOST_IMPOSTERS_WITH_HERO

type MovingStyle = StyleProp<AnimatedStyle<StyleProp<ViewStyle>>>

export interface ResultsRevealProps {
  gameResult: GameResult
  imposterPlayers: readonly GamePlayer[]
  players: readonly GamePlayer[]
  secretWord: string
  imposterQuestion?: string
  /** Present when a twist was dealt. */
  mysteryTwistType?: MysteryTwistType
  /** Without it everything stands still. */
  animation?: {
    readonly groupStyle?: MovingStyle
    readonly heroStyle?: MovingStyle
    readonly cardStyle?: MovingStyle
    readonly chipStyle?: MovingStyle
  }
}

/** Who it was, held up by the winner, with the word on a ticket below. */
export function ResultsReveal({
  gameResult,
  imposterPlayers,
  players,
  secretWord,
  imposterQuestion,
  mysteryTwistType,
  animation = {},
}: ResultsRevealProps) {
  const { colors, columnWidth, isLow } = useTheme()
  const styles = useStyles()
  const theme = themeOf(gameResult)
  const hasHero = useHasHero(imposterPlayers)

  return (
    <Animated.View style={[styles.group, animation.groupStyle]}>
      {mysteryTwistType ? (
        <>
          {!isLow && <Clown style={animation.heroStyle} />}
          <Animated.View style={[styles.card, animation.cardStyle]}>
            <MysteryTwistCard type={mysteryTwistType} players={players} />
          </Animated.View>
        </>
      ) : (
        <>
          {hasHero && <Winner gameResult={gameResult} style={animation.heroStyle} />}
          <Animated.View style={[styles.card, animation.cardStyle]}>
            <ResultsImposterCard
              players={imposterPlayers}
              accentColor={colors[theme.cardColor]}
              shadowColor={colors[theme.shadowColor]}
              shadowOpacity={theme.shadowOpacity}
            />
            {hasHero && <Hands gameResult={gameResult} />}
          </Animated.View>
        </>
      )}
      <Animated.View style={[styles.chip, animation.chipStyle]}>
        <SecretWordChip
          theme={theme}
          secretWord={secretWord}
          imposterQuestion={imposterQuestion}
          mysteryTwistType={mysteryTwistType}
          maxWidth={columnWidth * 0.8}
        />
      </Animated.View>
    </Animated.View>
  )
}

/** Pictures grow with the column, but leave room for the words in a low window. */
function usePictureScale() {
  const { columnWidth } = useTheme()
  const { height } = useStageSize()
  return Math.min(columnWidth, Math.max(height / 2, height - BESIDE_PICTURES))
}

/** How far the winner stands out above the hero's own box. */
export function useHeroOverhang({
  gameResult,
  imposterPlayers,
  mysteryTwistType,
}: Pick<ResultsRevealProps, 'gameResult' | 'imposterPlayers' | 'mysteryTwistType'>): number {
  const { top } = useWinnerSize(gameResult)
  const hasHero = useHasHero(imposterPlayers)
  return hasHero && !mysteryTwistType ? Math.max(0, -top) : 0
}

function useWinnerSize(gameResult: GameResult) {
  const columnWidth = usePictureScale()
  const { characterWidth, character, characterOverlap } = themeOf(gameResult)
  const width = columnWidth * characterWidth
  const height = width * character.ratio
  const hidden = height * characterOverlap
  return { width, height, hidden, top: columnWidth * HERO_RESERVED - (height - hidden) }
}

interface HeroProps {
  gameResult: GameResult
  style?: MovingStyle
}

function Winner({ gameResult, style }: HeroProps) {
  const styles = useStyles()
  const columnWidth = usePictureScale()
  const theme = themeOf(gameResult)
  const { width, height, hidden, top } = useWinnerSize(gameResult)
  return (
    <>
      {theme === PLAYERS_WIN_THEME && (
        <View style={[styles.sparkles, { top, height }]}>
          {SPARKLES.map((sparkle) => (
            <Sparkle
              key={`${sparkle.style.left}${sparkle.style.right}`}
              {...sparkle}
              size={(sparkle.size * columnWidth) / DRAWN_COLUMN}
            />
          ))}
        </View>
      )}
      <Animated.View style={[{ marginTop: top, marginBottom: -hidden }, style]}>
        <Image
          source={theme.character.source}
          accessible={false}
          resizeMode="contain"
          style={{ width, height }}
        />
      </Animated.View>
    </>
  )
}

function Hands({ gameResult }: HeroProps) {
  const styles = useStyles()
  const { contentWidth } = useTheme()
  const theme = themeOf(gameResult)
  const width = useWinnerSize(gameResult).width * theme.handToCharacter
  const height = width * HAND.ratio
  const inset = contentWidth * theme.handInset
  const hand = { width, height, top: -height * theme.handLift }
  return (
    <>
      <Image
        source={HAND.source}
        accessible={false}
        resizeMode="contain"
        style={[styles.hand, hand, { left: inset }]}
      />
      <Image
        source={HAND.source}
        accessible={false}
        resizeMode="contain"
        style={[styles.hand, hand, { right: inset, transform: [{ scaleX: -1 }] }]}
      />
    </>
  )
}

function Clown({ style }: Pick<HeroProps, 'style'>) {
  const styles = useStyles()
  const width = usePictureScale() * CLOWN_WIDTH
  const height = width * CLOWN.ratio
  return (
    <Animated.View style={[styles.clown, { marginBottom: -height / 10 }, style]}>
      <Image
        source={CLOWN.source}
        accessible={false}
        resizeMode="contain"
        style={{ width, height }}
      />
    </Animated.View>
  )
}

const useStyles = createStyles(() => ({
  group: { width: '100%', alignItems: 'center' },
  sparkles: { position: 'absolute', start: 0, end: 0, pointerEvents: 'none' },
  // His foot stands on the card.
  clown: { zIndex: 3, pointerEvents: 'none' },
  card: { zIndex: 2, width: '100%' },
  chip: { zIndex: 1, width: '100%', alignItems: 'center' },
  hand: { position: 'absolute' },
}))
