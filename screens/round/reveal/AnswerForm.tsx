import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { type TextInput, View } from 'react-native'
import { countGraphemes } from '@/core/graphemes'
import { fonts, withAlpha } from '@/core/palette'
import { PrimaryButton } from '@/ui-kit'
import { Text } from '@/ui-kit/Text'
import { TextField } from '@/ui-kit/TextField'
import { TouchArea } from '@/ui-kit/TouchArea'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { MAX_ANSWER_GRAPHEMES, useAnswerText } from './useAnswerText'

interface AnswerFormProps {
  /** Gets the answer without white space around it, never an empty one. */
  onSubmit: (answer: string) => void
  shadowColor: string
}

/** Where a player answers the question that they have just read. */
export function AnswerForm({ onSubmit, shadowColor }: AnswerFormProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const styles = useStyles()
  const input = useRef<TextInput>(null)
  const { text, limitFlash, type } = useAnswerText()
  const count = countGraphemes(text)
  const answer = text.trim()

  const submit = () => {
    if (answer) onSubmit(answer)
  }

  return (
    <View style={styles.form}>
      <TouchArea onPress={() => input.current?.focus()} style={styles.rim}>
        <View style={styles.field}>
          <TextField
            ref={input}
            value={text}
            onChangeText={type}
            onSubmitEditing={submit}
            placeholder={t('questions.answer_placeholder')}
            placeholderTextColor={withAlpha(colors.black, 0.6)}
            aria-label={t('questions.answer_placeholder')}
            caretColor={limitFlash ? colors.red400 : colors.black}
            // The invitation to answer just fits.
            maxFontSizeMultiplier={text ? 1.3 : 1}
            style={[styles.input, !text && styles.empty]}
          />
          <Text style={[styles.counter, count >= MAX_ANSWER_GRAPHEMES && styles.full]}>
            {count}/{MAX_ANSWER_GRAPHEMES}
          </Text>
        </View>
      </TouchArea>
      <PrimaryButton
        title={t('questions.submit_answer')}
        variant="black"
        shadowColor={shadowColor}
        disabled={!answer}
        onPress={submit}
      />
    </View>
  )
}

const useStyles = createStyles(({ colors, isPhone, contentWidth, horizontalPadding }) => ({
  form: {
    alignSelf: 'stretch',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: horizontalPadding,
  },
  rim: {
    alignSelf: 'stretch',
    margin: -3,
    padding: 3,
    borderRadius: isPhone ? 35 : 38,
    backgroundColor: withAlpha(colors.white, 0.4),
  },
  field: {
    height: isPhone ? 64 : 70,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 24,
    borderRadius: isPhone ? 32 : 35,
    backgroundColor: colors.white,
  },
  input: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    padding: 0,
    color: colors.black,
    fontFamily: fonts.title,
    fontSize: isPhone ? 18 : 22,
  },
  // On the narrowest phones the invitation to answer needs smaller letters than the answer.
  empty: { fontSize: Math.min(isPhone ? 18 : 22, contentWidth / 18) },
  counter: {
    color: withAlpha(colors.black, 0.6),
    fontFamily: fonts.semiBold,
    fontSize: isPhone ? 13 : 15,
    lineHeight: isPhone ? 16 : 18,
    fontVariant: ['tabular-nums'],
  },
  full: { color: colors.red400 },
}))
