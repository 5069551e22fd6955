import { View } from 'react-native'
import { fonts } from '@/core/palette'
import { FitText } from '@/ui-kit/FitText'
import { QuestionBubblesIcon } from '@/ui-kit/icons'
import { useSecretFoot } from '@/ui-kit/secretFoot'
import { createStyles, useTheme } from '@/ui-kit/theme'

/** The question that a player finds under the curtain. */
export function QuestionRevealContent({ question }: { question: string }) {
  const { colors, isPhone, isShort, isLow } = useTheme()
  const styles = useStyles()
  const paddingBottom = useSecretFoot()
  return (
    <View style={[styles.card, { paddingBottom }]}>
      {!isLow && (
        <QuestionBubblesIcon size={isShort ? 44 : isPhone ? 60 : 72} color={colors.purple700} />
      )}
      <FitText
        lines={5}
        minScale={0.6}
        // In low windows the curtain uncovers just so many lines.
        allowFontScaling={!isShort}
        style={styles.question}
      >
        {question}
      </FitText>
    </View>
  )
}

const useStyles = createStyles(({ colors, isPhone, isLow }) => ({
  card: { alignItems: 'center', gap: 12, paddingHorizontal: 51 },
  question: {
    color: colors.white,
    fontFamily: fonts.bold,
    fontSize: isLow ? 18 : isPhone ? 22 : 28,
    lineHeight: isLow ? 22 : isPhone ? 28 : 34,
    textAlign: 'center',
  },
}))
