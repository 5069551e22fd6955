import { useTranslation } from 'react-i18next'
import { Image, type ImageSourcePropType, View } from 'react-native'
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { CHARACTER_THEMES, type CharacterTheme } from '@/core/characters'
import { colors, fonts, withAlpha } from '@/core/palette'
import { FitText } from '@/ui-kit/FitText'
import { Text } from '@/ui-kit/Text'
import { createStyles } from '@/ui-kit/theme'
import { VoteCheckBadge } from '@/ui-kit/VoteCheckBadge'
import { cursorPicture, playerPictures } from '../../artwork'
import { CharacterFace } from '../../CharacterFace'
import { SecretWordPill } from './SecretWordPill'
import { CardStage, GlowBorder, TutorialStage } from './Stage'
import { useLoop } from './useLoop'
import {
  checkAt,
  cursorAt,
  nameBubbleAt,
  roleBadgeAt,
  selectionAt,
  sideCardAt,
  suspectAt,
  suspectGlowAt,
  VOTE_LOOP_MS,
  winTextAt,
} from './voteMotion'
import { WinStars } from './WinStars'

const CARD_RADIUS = 19.72
const OUTLINE_WIDTH = 2
const SELECTION_WIDTH = 5
const [ORANGE, , BLUE = ORANGE, PURPLE = ORANGE] = CHARACTER_THEMES
const GLOW = [
  { color: 'pink650', width: 5, opacity: 0.35, inset: -4 },
  { color: 'pink590', width: 3.5, opacity: 0.6, inset: -2 },
  { color: 'pink300', width: 2, opacity: 0.9, inset: -0.5 },
] as const

interface Moving {
  progress: SharedValue<number>
}

/** Three suspects, a vote, and the imposter without their mask. */
export function TutorialVoteGraphic({ active = true }: { active?: boolean }) {
  const { t } = useTranslation()
  const styles = useStyles()
  const progress = useLoop(active, VOTE_LOOP_MS)
  const sideCard = useAnimatedStyle(() => sideCardAt(progress.get()))
  const cursor = useAnimatedStyle(() => cursorAt(progress.get()))
  return (
    <TutorialStage>
      <CardStage>
        <Animated.View style={[styles.slot, { start: 0 }, sideCard]}>
          <PlayerFace
            theme={ORANGE}
            source={playerPictures.girl}
            characterWidth={74.9}
            characterDrop={0.2}
          />
          <NameBubble name={t('tutorial.voting.player_kate')} />
        </Animated.View>
        <Animated.View style={[styles.slot, { start: 224.13 }, sideCard]}>
          <PlayerFace
            theme={PURPLE}
            source={playerPictures.vinyl}
            characterWidth={66}
            characterDrop={4}
          />
          <NameBubble name={t('tutorial.voting.player_alex')} />
        </Animated.View>
        <WinText progress={progress} />
        <Suspect progress={progress} />
        <WinStars progress={progress} />
        <SecretWordPill />
      </CardStage>
      <View style={styles.cursorPlace}>
        <Animated.View style={[styles.cursor, cursor]}>
          <Image source={cursorPicture} style={styles.cursorPicture} />
        </Animated.View>
      </View>
    </TutorialStage>
  )
}

/** The one in the middle. */
function Suspect({ progress }: Moving) {
  const { t } = useTranslation()
  const styles = useStyles()
  return (
    <Animated.View
      style={[styles.slot, { start: 112.065 }, useAnimatedStyle(() => suspectAt(progress.get()))]}
    >
      <GlowBorder
        layers={GLOW}
        radius={CARD_RADIUS}
        style={useAnimatedStyle(() => suspectGlowAt(progress.get()))}
      />
      <PlayerFace
        theme={BLUE}
        source={playerPictures.guitar}
        characterWidth={75.5}
        characterDrop={4.8}
      />
      <Animated.View style={[styles.layer, useAnimatedStyle(() => nameBubbleAt(progress.get()))]}>
        <NameBubble name={t('tutorial.voting.badge_name')} />
      </Animated.View>
      <Animated.View
        style={[styles.selection, useAnimatedStyle(() => selectionAt(progress.get()))]}
      />
      <Animated.View style={[styles.check, useAnimatedStyle(() => checkAt(progress.get()))]}>
        <VoteCheckBadge selected size={28} />
      </Animated.View>
      <View style={styles.badgePlace}>
        <Animated.View style={[styles.badge, useAnimatedStyle(() => roleBadgeAt(progress.get()))]}>
          <Text numberOfLines={1} style={styles.badgeName}>
            {t('tutorial.voting.badge_name')}
          </Text>
          <Text numberOfLines={1} style={styles.badgeRole}>
            {t('tutorial.voting.badge_role')}
          </Text>
        </Animated.View>
      </View>
    </Animated.View>
  )
}

interface PlayerFaceProps {
  theme: CharacterTheme
  source: ImageSourcePropType
  characterWidth: number
  characterDrop: number
}

function PlayerFace(character: PlayerFaceProps) {
  const styles = useStyles()
  return (
    <>
      <CharacterFace
        {...character}
        radius={CARD_RADIUS}
        shapeTop={6}
        shapeWidth={100}
        area={{ top: 6.6, height: 92.95, inset: 13.67 }}
      />
      <View style={styles.outline} />
    </>
  )
}

export function NameBubble({ name }: { name: string }) {
  const styles = useStyles()
  return (
    <View style={styles.nameBubble}>
      <FitText style={styles.name}>{name}</FitText>
    </View>
  )
}

function WinText({ progress }: Moving) {
  const { t } = useTranslation()
  const styles = useStyles()
  return (
    <Animated.View style={[styles.win, useAnimatedStyle(() => winTextAt(progress.get()))]}>
      {t('tutorial.voting.win')
        .split('\n')
        .map((line) => (
          <FitText
            key={line}
            style={[styles.winLine, line.includes('<hl>') && { color: colors.pink400 }]}
          >
            {line.replace(/<\/?hl>/g, '')}
          </FitText>
        ))}
    </Animated.View>
  )
}

const useStyles = createStyles(() => ({
  slot: { position: 'absolute', top: 50.77, width: 102.87, height: 138.03 },
  layer: { position: 'absolute', inset: 0 },
  outline: {
    position: 'absolute',
    inset: -OUTLINE_WIDTH,
    borderRadius: CARD_RADIUS + OUTLINE_WIDTH,
    borderWidth: OUTLINE_WIDTH,
    borderColor: withAlpha(colors.white, 0.2),
  },
  selection: {
    position: 'absolute',
    inset: -SELECTION_WIDTH,
    borderRadius: CARD_RADIUS + SELECTION_WIDTH,
    borderWidth: SELECTION_WIDTH,
    borderColor: colors.white,
  },
  check: { position: 'absolute', top: 7.23, end: 7.93 },
  nameBubble: {
    position: 'absolute',
    start: 5.26,
    end: 4.93,
    bottom: 7.95,
    height: 38.12,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 46,
    backgroundColor: colors.white,
  },
  name: {
    color: colors.violet875,
    fontFamily: fonts.bold,
    fontSize: 12,
    lineHeight: 16,
    letterSpacing: -0.36,
    textAlign: 'center',
  },
  badgePlace: { position: 'absolute', top: 91.23, start: -40, end: -40, alignItems: 'center' },
  badge: {
    alignItems: 'center',
    paddingVertical: 10,
    paddingHorizontal: 20,
    borderRadius: 70,
    backgroundColor: colors.white,
  },
  badgeName: {
    color: colors.violet875,
    fontFamily: fonts.bold,
    fontSize: 12,
    lineHeight: 14,
    letterSpacing: -0.36,
  },
  badgeRole: { color: colors.red500, fontFamily: fonts.title, fontSize: 16, lineHeight: 20 },
  win: { position: 'absolute', start: 171, top: 88, width: 127 },
  winLine: {
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: 28,
    lineHeight: 32,
    textAlign: 'center',
  },
  /** A line on the stage's axis. */
  cursorPlace: { position: 'absolute', top: 210, width: 0 },
  cursor: { position: 'absolute', start: 34.5 },
  cursorPicture: { width: 52, height: 66 },
}))
