import { useTranslation } from 'react-i18next'
import { Image, type ImageSourcePropType, View } from 'react-native'
import { colors, fonts, withAlpha } from '@/core/palette'
import type { TextKey } from '@/core/textKey'
import { FitText } from '@/ui-kit/FitText'
import { GradientView } from '@/ui-kit/GradientView'
import { createStyles } from '@/ui-kit/theme'
import { SecretWordPill } from './SecretWordPill'
import { CardStage, TutorialStage } from './Stage'

const CARD_RADIUS = 19.72
const OUTLINE_WIDTH = 1.315
/** From here on the picture has melted into the card's color. */
const GRADIENT_END = 0.7827

/** Two ways to give a clue to the same word. */
export function TutorialClueGraphic() {
  return (
    <TutorialStage>
      <CardStage>
        <ModeCard
          left={16}
          color={colors.purple600}
          borderColor={withAlpha(colors.white, 0.2)}
          gradientStart={0.6528}
          char={require('@/assets/images/tutorial/tutorial2-char-classic.png')}
          labelKey="tutorial.clues.mode_classic"
        />
        <ModeCard
          left={168}
          color={colors.sky650}
          borderColor={withAlpha(colors.white, 0.1)}
          gradientStart={0.6205}
          char={require('@/assets/images/tutorial/tutorial2-char-drawing.png')}
          labelKey="tutorial.clues.mode_drawing"
        />
        <SecretWordPill />
      </CardStage>
    </TutorialStage>
  )
}

interface ModeCardProps {
  left: number
  color: string
  borderColor: string
  /** Where the picture begins to melt, as a fraction of the card's height. */
  gradientStart: number
  char: ImageSourcePropType
  labelKey: TextKey
}

function ModeCard({ left, color, borderColor, gradientStart, char, labelKey }: ModeCardProps) {
  const { t } = useTranslation()
  const styles = useStyles()
  return (
    <View style={[styles.card, { start: left, backgroundColor: color }]}>
      <Image source={char} style={styles.picture} />
      <GradientView
        gradient={{
          colors: [withAlpha(color, 0), color],
          locations: [gradientStart, GRADIENT_END],
        }}
        style={styles.gradient}
      />
      <View style={styles.label}>
        <FitText style={styles.labelText}>{t(labelKey)}</FitText>
      </View>
      <View style={[styles.outline, { borderColor }]} />
    </View>
  )
}

const useStyles = createStyles(() => ({
  card: {
    position: 'absolute',
    top: 51,
    width: 143,
    height: 138.03,
    borderRadius: CARD_RADIUS,
    overflow: 'hidden',
  },
  picture: { position: 'absolute', start: 5.26, top: 7.89, width: 132.5, height: 114.5 },
  gradient: { position: 'absolute', top: 0, bottom: 0, start: -2, end: -2 },
  label: { position: 'absolute', top: 103, start: 5.26, end: 5.26 },
  labelText: {
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: 20,
    lineHeight: 22,
    textAlign: 'center',
    textShadowColor: colors.black,
    textShadowOffset: { width: 1.05, height: 2.16 },
    textShadowRadius: 0.01,
  },
  outline: {
    position: 'absolute',
    inset: 0,
    borderRadius: CARD_RADIUS,
    borderWidth: OUTLINE_WIDTH,
  },
}))
