import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { colors, fonts, withAlpha } from '@/core/palette'
import { useIsRTL } from '@/services/language/direction'
import { Directed } from '@/ui-kit/Directed'
import { Text } from '@/ui-kit/Text'
import { createStyles } from '@/ui-kit/theme'

/** The word that all but the imposter know. */
export function SecretWordPill() {
  const { t } = useTranslation()
  const styles = useStyles()
  // The stage keeps its direction; a line of text has that of its language.
  const direction = useIsRTL() ? 'rtl' : 'ltr'
  return (
    <View style={styles.place}>
      <Directed direction={direction} style={styles.pill}>
        <Text style={styles.label}>{t('tutorial.voting.secret_word_label')}</Text>
        <Text style={styles.word}>{t('tutorial.voting.secret_word_value')}</Text>
      </Directed>
    </View>
  )
}

const useStyles = createStyles(() => ({
  place: { position: 'absolute', top: -12, start: 0, end: 0, alignItems: 'center' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 9,
    paddingHorizontal: 16,
    borderRadius: 30,
    borderWidth: 2,
    borderColor: colors.white,
    backgroundColor: withAlpha(colors.black, 0.1),
  },
  label: { color: colors.white, fontFamily: fonts.semiBold, fontSize: 14, lineHeight: 14.8 },
  word: { color: colors.green500, fontFamily: fonts.extraBold, fontSize: 18, lineHeight: 18 },
}))
