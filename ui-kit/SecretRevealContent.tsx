import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { fonts } from '@/core/palette'
import { FitText } from './FitText'
import { ImposterIcon, PeopleIcon } from './icons'
import { useSecretFoot } from './secretFoot'
import { Text } from './Text'
import { createStyles, useTheme } from './theme'
import { WholeWordsText } from './WholeWordsText'

interface SecretRevealContentProps {
  isImposter: boolean
  secretWord: string
  /** Empty when there is none. */
  hint: string
}

/** What a player finds under the curtain. Both roles look alike from the side. */
export function SecretRevealContent({ isImposter, secretWord, hint }: SecretRevealContentProps) {
  const { t, i18n } = useTranslation()
  const { colors, isShort, isLow } = useTheme()
  const iconSize = isShort ? 44 : 60
  const styles = useStyles()
  const paddingBottom = useSecretFoot()
  if (!isImposter) {
    return (
      <View style={[styles.card, { paddingBottom }]}>
        {!isLow && <PeopleIcon size={iconSize} color={colors.lime500} />}
        <WholeWordsText style={styles.word}>{secretWord}</WholeWordsText>
      </View>
    )
  }
  return (
    <View style={[styles.card, { paddingBottom }]}>
      {!isLow && <ImposterIcon size={iconSize} color={colors.red500} />}
      <FitText style={[styles.word, styles.imposter]}>{t('role_reveal.imposter')}</FitText>
      {hint ? (
        <View style={styles.hintLine}>
          <Text style={styles.hint}>
            {t('role_reveal.hint')}
            {i18n.language === 'fr' ? FRENCH_COLON : ':'}
          </Text>
          <Text style={styles.hint}>{hint}</Text>
        </View>
      ) : null}
    </View>
  )
}

const FRENCH_COLON = '\u00a0:'

const useStyles = createStyles(({ colors, isPhone, isShort, isLow }) => ({
  card: { alignItems: 'center', paddingHorizontal: 24 },
  word: {
    maxWidth: '100%',
    marginTop: isShort ? 8 : 20,
    marginBottom: isShort ? 6 : 14,
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isLow ? 36 : isPhone ? 46 : 56,
    lineHeight: isLow ? 40 : isPhone ? 52 : 68,
    textAlign: 'center',
  },
  imposter: { color: colors.red500 },
  // A hint that doesn't fit beside its label moves below it as a whole.
  hintLine: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 7 },
  hint: {
    color: colors.white,
    fontFamily: fonts.bold,
    fontSize: isShort ? 21 : isPhone ? 24 : 28,
    textAlign: 'center',
  },
}))
