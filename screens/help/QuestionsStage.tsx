import { Image, View } from 'react-native'
import { CHARACTER_THEMES } from '@/core/characters'
import { colors, fonts, withAlpha } from '@/core/palette'
import { GradientView } from '@/ui-kit/GradientView'
import { ChevronUpIcon } from '@/ui-kit/icons'
import { Text } from '@/ui-kit/Text'
import { createStyles } from '@/ui-kit/theme'
import { AnswerChip } from './AnswerChip'
import { playerPictures } from './artwork'
import { Cursor, PinkArrow } from './PicturePieces'

const [ORANGE, , BLUE = ORANGE, PURPLE = ORANGE, GREEN = ORANGE] = CHARACTER_THEMES

/** A secret question, and the one answer that doesn't fit. */
export function QuestionsStage() {
  const styles = useStyles()
  return (
    <>
      <View style={styles.secret}>
        <Text style={styles.questionMark}>?</Text>
      </View>
      <GradientView gradient={BLUE.gradient} style={styles.curtain}>
        <Image source={BLUE.shape} resizeMode="contain" style={styles.shape} />
        <Image source={playerPictures.guitar} resizeMode="contain" style={styles.character} />
        <View style={styles.chevron}>
          <ChevronUpIcon size={4} color={colors.black} />
        </View>
      </GradientView>
      <PinkArrow left={75} top={39} />
      <AnswerChip
        left={111}
        top={8}
        characterTheme={ORANGE}
        source={playerPictures.girl}
        nameKey="onboarding.game.player_mia"
        nameColor={colors.orange200}
        answer="5"
      />
      <AnswerChip
        left={209}
        top={8}
        characterTheme={GREEN}
        source={playerPictures.vinyl}
        nameKey="onboarding.game.player_alex"
        nameColor={colors.lime350}
        answer="5"
      />
      <AnswerChip
        left={158}
        top={60}
        characterTheme={PURPLE}
        source={playerPictures.guitar}
        nameKey="onboarding.game.player_leo"
        nameColor={colors.purple300}
        answer="10"
        selected
      />
      <Cursor left={226} top={86} />
    </>
  )
}

const CARD = { position: 'absolute', start: 0, width: 59.5, height: 80, borderRadius: 14 } as const

const useStyles = createStyles(() => ({
  secret: {
    ...CARD,
    top: 36,
    alignItems: 'center',
    justifyContent: 'flex-end',
    backgroundColor: colors.black,
  },
  questionMark: { color: colors.white, fontFamily: fonts.title, fontSize: 20, lineHeight: 30 },
  curtain: {
    ...CARD,
    top: 4,
    alignItems: 'center',
    overflow: 'hidden',
    borderWidth: 1.5,
    borderColor: colors.pink300,
    boxShadow: `0px 0px 8px ${withAlpha(colors.pink590, 0.8)}`,
  },
  shape: { position: 'absolute', top: 7, width: 56, height: 52 },
  character: { position: 'absolute', top: 7, width: 42, height: 52 },
  chevron: { position: 'absolute', top: 67 },
}))
