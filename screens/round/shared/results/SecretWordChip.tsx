import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { MysteryTwistType } from '@/core/modes'
import { fonts } from '@/core/palette'
import { FitText } from '@/ui-kit/FitText'
import { Text } from '@/ui-kit/Text'
import { createStyles, useTheme } from '@/ui-kit/theme'
import type { ResultsTheme } from './resultsThemes'

/** Characters. On one line, more of them would be too small to read. */
const LONGEST_ON_ONE_LINE = 26
const MOST_QUESTION_LINES = 7

interface SecretWordChipProps {
  theme: ResultsTheme
  secretWord: string
  imposterQuestion?: string
  mysteryTwistType?: MysteryTwistType
  maxWidth: number
}

/** The ticket under the card: what it was all about. */
export function SecretWordChip({
  theme,
  secretWord,
  imposterQuestion,
  mysteryTwistType,
  maxWidth,
}: SecretWordChipProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const styles = useStyles()
  const box = [styles.chip, { maxWidth, backgroundColor: colors[theme.chipBackground] }]
  const labelColor = colors[theme.chipLabelColor]
  const valueColor = { color: colors[theme.chipValueColor] }

  if (imposterQuestion !== undefined) {
    return (
      <View style={[box, styles.wide]}>
        <Text style={[styles.label, { color: labelColor }]}>{t('results.imposter_question')}</Text>
        <FitText lines={MOST_QUESTION_LINES} style={[styles.question, valueColor]}>
          {imposterQuestion}
        </FitText>
      </View>
    )
  }
  const word =
    mysteryTwistType === MysteryTwistType.AllImposters
      ? t('results.mystery_twist_imposter_label')
      : secretWord
  return (
    <View style={box}>
      <View>
        <Text style={[styles.label, { color: labelColor }]}>{t('results.secret_word')}</Text>
        {mysteryTwistType && <View style={[styles.strike, { backgroundColor: labelColor }]} />}
      </View>
      <FitText
        lines={word.length > LONGEST_ON_ONE_LINE && word.includes(' ') ? 3 : 1}
        minScale={0.35}
        style={[styles.word, valueColor]}
      >
        {word}
      </FitText>
    </View>
  )
}

const useStyles = createStyles(() => ({
  chip: {
    width: '70%',
    alignItems: 'center',
    gap: 4,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderBottomStartRadius: 25,
    borderBottomEndRadius: 25,
  },
  wide: { width: '81%' },
  label: { fontFamily: fonts.semiBold, fontSize: 14, lineHeight: 14, textAlign: 'center' },
  strike: {
    position: 'absolute',
    top: 6.25,
    start: -1,
    end: -1,
    height: 1.5,
    transform: [{ rotate: '-2.71deg' }],
  },
  word: { maxWidth: '100%', fontFamily: fonts.extraBold, fontSize: 20, textAlign: 'center' },
  question: { fontFamily: fonts.extraBold, fontSize: 16, lineHeight: 20, textAlign: 'center' },
}))
