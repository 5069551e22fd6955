import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { fonts, withAlpha } from '@/core/palette'
import { FitText } from '@/ui-kit/FitText'
import { QuestionBubblesIcon } from '@/ui-kit/icons'
import { Text } from '@/ui-kit/Text'
import { createStyles, useTheme } from '@/ui-kit/theme'

/** The longest question takes fewer; a long word gets smaller letters on a narrow phone. */
const MOST_LINES = 6

/** The question that the group was asked. */
export function QuestionCard({ question }: { question: string }) {
  const { t } = useTranslation()
  const { colors, isPhone, isShort } = useTheme()
  const styles = useStyles()
  return (
    <View style={styles.card}>
      {!isShort && (
        <View style={styles.heading}>
          <QuestionBubblesIcon size={isPhone ? 24 : 28} color={colors.purple300} />
          <Text style={styles.label}>{t('questions.question_label')}</Text>
        </View>
      )}
      <FitText
        role="heading"
        lines={MOST_LINES}
        // The answers need the room.
        allowFontScaling={!isShort}
        style={styles.question}
      >
        {question}
      </FitText>
    </View>
  )
}

const useStyles = createStyles(({ colors, isPhone }) => ({
  card: {
    alignItems: 'center',
    gap: 6,
    paddingTop: isPhone ? 12 : 14,
    paddingHorizontal: isPhone ? 20 : 24,
    paddingBottom: isPhone ? 14 : 16,
    borderRadius: isPhone ? 30 : 35,
    borderWidth: 1,
    borderColor: withAlpha(colors.purple500, 0.4),
    backgroundColor: withAlpha(colors.purple500, 0.15),
  },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, height: isPhone ? 24 : 28 },
  label: {
    color: colors.purple300,
    fontFamily: fonts.bold,
    fontSize: isPhone ? 13 : 15,
    letterSpacing: 1.04,
    textTransform: 'uppercase',
  },
  question: {
    color: colors.white,
    fontFamily: fonts.bold,
    fontSize: isPhone ? 19 : 23,
    lineHeight: isPhone ? 24 : 29,
    textAlign: 'center',
  },
}))
