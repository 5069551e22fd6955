import { useTranslation } from 'react-i18next'
import { Image, type ImageSourcePropType, View } from 'react-native'
import { CHARACTER_THEMES } from '@/core/characters'
import type { GameMode } from '@/core/modes'
import { colors, fonts, withAlpha } from '@/core/palette'
import type { TextKey } from '@/core/textKey'
import { useIsRTL } from '@/services/language/direction'
import { FitText } from '@/ui-kit/FitText'
import { createStyles } from '@/ui-kit/theme'
import { VoteCheckBadge } from '@/ui-kit/VoteCheckBadge'
import { playerPictures } from './artwork'
import { CharacterFace } from './CharacterFace'
import { ClueBubbles } from './ClueBubbles'
import { Cursor, PinkArrow } from './PicturePieces'
import { QuestionsStage } from './QuestionsStage'

/** What the pictures are drawn on, before they are scaled to their place. */
const CANVAS = { clues: [311, 112], questions: [305, 124] } as const
const CARD_WIDTH = 59
const CARD_HEIGHT = 86.2
const VOTED_CARD_HEIGHT = 93
const CARD_RADIUS = 11.3
const RING_WIDTH = 2.86

interface HowToPlayIllustrationProps {
  mode: GameMode
  width: number
}

/** A mode at a glance: what is said, drawn or answered, and who is voted out for it. */
export function HowToPlayIllustration({ mode, width }: HowToPlayIllustrationProps) {
  const [canvasWidth, canvasHeight] = CANVAS[mode === 'questions' ? 'questions' : 'clues']
  const scale = width / canvasWidth
  return (
    <View
      aria-hidden
      style={{
        width,
        height: canvasHeight * scale,
        alignItems: 'center',
        justifyContent: 'center',
        pointerEvents: 'none',
      }}
    >
      <View
        style={{
          flexShrink: 0,
          width: canvasWidth,
          height: canvasHeight,
          transform: [{ scale }],
        }}
      >
        {mode === 'questions' ? <QuestionsStage /> : <CluesStage mode={mode} />}
      </View>
    </View>
  )
}

function CluesStage({ mode }: { mode: 'classic' | 'drawing' }) {
  const isRTL = useIsRTL()
  const styles = useStyles()
  return (
    <>
      {mode === 'classic' ? (
        <ClueBubbles />
      ) : (
        <Image
          source={require('@/assets/images/how-to-play/star-card.png')}
          resizeMode="contain"
          style={styles.starCard}
        />
      )}
      <PinkArrow left={mode === 'classic' ? 94 : 87} top={43} />
      <PlayerCard
        left={124}
        theme={0}
        source={playerPictures.girl}
        nameKey="onboarding.game.player_mia"
      />
      <PlayerCard
        left={188}
        theme={2}
        source={playerPictures.guitar}
        nameKey="onboarding.game.player_leo"
        isVoted
      />
      <PlayerCard
        left={252}
        theme={3}
        source={playerPictures.vinyl}
        nameKey="onboarding.game.player_alex"
      />
      <Cursor left={isRTL ? 226 : 230} top={isRTL ? 78 : 72} />
    </>
  )
}

interface PlayerCardProps {
  left: number
  theme: number
  source: ImageSourcePropType
  nameKey: TextKey
  isVoted?: boolean
}

function PlayerCard({ left, theme, source, nameKey, isVoted = false }: PlayerCardProps) {
  const { t } = useTranslation()
  const styles = useStyles()
  const height = isVoted ? VOTED_CARD_HEIGHT : CARD_HEIGHT
  const top = (99 - height) / 2 + (isVoted ? 0 : 3.4)
  return (
    <>
      <View style={[styles.card, { start: left, top, height }]}>
        <CharacterFace
          theme={CHARACTER_THEMES[theme] ?? CHARACTER_THEMES[0]}
          source={source}
          radius={CARD_RADIUS}
          shapeTop={5}
          shapeWidth={CARD_WIDTH}
          area={{ top: 6, height: 60, inset: 4 }}
          characterWidth={45}
        />
        <View style={isVoted ? styles.votedRing : styles.outline} />
        {isVoted && (
          <View style={styles.check}>
            <VoteCheckBadge size={16} selected />
          </View>
        )}
      </View>
      <View style={[styles.namePill, { start: left + 3 }]}>
        <FitText style={styles.name}>{t(nameKey)}</FitText>
      </View>
    </>
  )
}

const useStyles = createStyles(() => ({
  starCard: { position: 'absolute', start: 0, top: 10, width: 70, height: 102 },
  card: { position: 'absolute', width: CARD_WIDTH },
  outline: {
    position: 'absolute',
    inset: 0,
    borderRadius: CARD_RADIUS,
    borderWidth: 1,
    borderColor: withAlpha(colors.white, 0.25),
  },
  votedRing: {
    position: 'absolute',
    inset: -RING_WIDTH,
    borderRadius: CARD_RADIUS + RING_WIDTH,
    borderWidth: RING_WIDTH,
    borderColor: colors.white,
  },
  check: { position: 'absolute', top: 5, end: 5 },
  namePill: {
    position: 'absolute',
    top: 67.5,
    width: 53,
    height: 23.5,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 12,
    backgroundColor: colors.white,
  },
  name: { color: colors.violet875, fontFamily: fonts.bold, fontSize: 10, lineHeight: 14 },
}))
