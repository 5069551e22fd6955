import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { Image, type ImageSourcePropType, View } from 'react-native'
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { CHARACTER_THEMES, type CharacterTheme } from '@/core/characters'
import { colors, fonts, withAlpha } from '@/core/palette'
import { ChevronUpBoldIcon, ImposterIcon, PeopleIcon } from '@/ui-kit/icons'
import { Text } from '@/ui-kit/Text'
import { createStyles } from '@/ui-kit/theme'
import { cursorPicture, playerPictures } from '../../artwork'
import { CharacterFace } from '../../CharacterFace'
import {
  type CardPhase,
  cursorAt,
  faceAt,
  faceGlowAt,
  LEFT_CARD,
  RIGHT_CARD,
  ROLE_LOOP_MS,
  rippleAt,
} from './roleMotion'
import { GlowBorder, TutorialStage } from './Stage'
import { useLoop } from './useLoop'

const CARD_WIDTH = 119
const CARD_GAP = 7
const CARD_RADIUS = 30
const OUTLINE_WIDTH = 3

const [ORANGE, , BLUE = ORANGE] = CHARACTER_THEMES
const GLOW = [
  { color: 'pink400', width: 4, opacity: 0.5, inset: -2 },
  { color: 'pink400', width: 2.5, opacity: 0.85, inset: -0.5 },
  { color: 'pink200', width: 1.5, opacity: 1, inset: 0 },
] as const

/** A finger lifts two cards in turn: under one lies the word, under the other the imposter. */
export function TutorialRevealRoleGraphic({ active = true }: { active?: boolean }) {
  const { t } = useTranslation()
  const styles = useStyles()
  const progress = useLoop(active, ROLE_LOOP_MS)
  return (
    <TutorialStage>
      <View style={styles.cards}>
        <RoleCard
          progress={progress}
          phase={LEFT_CARD}
          theme={ORANGE}
          source={playerPictures.girl}
          characterWidth={82.4}
          characterDrop={0}
        >
          <PeopleIcon size={20} color={colors.lime500} />
          <Text style={styles.secret}>{t('tutorial.voting.secret_word_value')}</Text>
        </RoleCard>
        <RoleCard
          progress={progress}
          phase={RIGHT_CARD}
          theme={BLUE}
          source={playerPictures.guitar}
          characterWidth={83}
          characterDrop={5.4}
        >
          <ImposterIcon size={16} color={colors.red500} />
          <Text style={[styles.secret, { color: colors.red500 }]}>
            {t('tutorial.voting.badge_role')}
          </Text>
        </RoleCard>
        <Cursor progress={progress} phase={LEFT_CARD} cardLeft={0} />
        <Cursor progress={progress} phase={RIGHT_CARD} cardLeft={CARD_WIDTH + CARD_GAP} />
      </View>
    </TutorialStage>
  )
}

interface Moving {
  progress: SharedValue<number>
  phase: CardPhase
}

interface RoleCardProps extends Moving {
  theme: CharacterTheme
  source: ImageSourcePropType
  characterWidth: number
  characterDrop: number
  /** What the card hides. */
  children: ReactNode
}

function RoleCard({ progress, phase, children, ...character }: RoleCardProps) {
  const styles = useStyles()
  const face = useAnimatedStyle(() => faceAt(progress.get(), phase))
  const glow = useAnimatedStyle(() => faceGlowAt(progress.get(), phase))
  return (
    <View style={styles.card}>
      <View style={styles.back}>{children}</View>
      <Animated.View style={[styles.face, face]}>
        <View style={styles.outline} />
        <CharacterFace
          {...character}
          radius={CARD_RADIUS}
          shapeTop={17}
          shapeWidth={110}
          area={{ top: 17, height: 103, inset: 4.5 }}
        >
          <View style={styles.chevron}>
            <ChevronUpBoldIcon size={9} color={colors.black} />
          </View>
        </CharacterFace>
        <GlowBorder layers={GLOW} radius={CARD_RADIUS} style={glow} />
      </Animated.View>
      <Ripple progress={progress} ripple={phase.ripples[0]} />
      <Ripple progress={progress} ripple={phase.ripples[1]} />
    </View>
  )
}

interface RippleProps {
  progress: SharedValue<number>
  ripple: CardPhase['ripples'][number]
}

function Ripple({ progress, ripple }: RippleProps) {
  const styles = useStyles()
  return (
    <Animated.View
      style={[styles.ripple, useAnimatedStyle(() => rippleAt(progress.get(), ripple))]}
    />
  )
}

function Cursor({ progress, phase, cardLeft }: Moving & { cardLeft: number }) {
  const styles = useStyles()
  return (
    <Animated.View
      style={[
        styles.cursor,
        { start: cardLeft + 92 },
        useAnimatedStyle(() => cursorAt(progress.get(), phase)),
      ]}
    >
      <Image source={cursorPicture} style={styles.cursorPicture} />
    </Animated.View>
  )
}

const useStyles = createStyles(() => ({
  cards: { position: 'absolute', top: 67, flexDirection: 'row', gap: CARD_GAP },
  card: { width: CARD_WIDTH, height: 160 },
  back: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    gap: 2,
    paddingTop: 100,
    borderRadius: CARD_RADIUS,
    backgroundColor: colors.black,
  },
  secret: { color: colors.white, fontFamily: fonts.title, fontSize: 15.8, lineHeight: 22 },
  face: { position: 'absolute', inset: 0 },
  outline: {
    position: 'absolute',
    inset: -OUTLINE_WIDTH,
    borderRadius: CARD_RADIUS + OUTLINE_WIDTH,
    borderWidth: OUTLINE_WIDTH,
    borderColor: colors.black,
  },
  chevron: { position: 'absolute', bottom: 11, start: 0, end: 0, alignItems: 'center' },
  ripple: {
    position: 'absolute',
    start: 84.75,
    top: -9,
    width: 28,
    height: 28,
    borderRadius: 14,
    backgroundColor: withAlpha(colors.white, 0.35),
  },
  cursor: { position: 'absolute', top: 67 },
  cursorPicture: { width: 52, height: 66 },
}))
