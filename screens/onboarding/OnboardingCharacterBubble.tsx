import { useTranslation } from 'react-i18next'
import { Image, View } from 'react-native'
import { colors, fonts } from '@/core/palette'
import { FitText } from '@/ui-kit/FitText'
import { createStyles } from '@/ui-kit/theme'
import { OnboardingCharacter } from './OnboardingCharacter'

/** Somebody gives a clue. */
export function OnboardingCharacterBubble() {
  const { t } = useTranslation()
  const styles = useStyles()
  return (
    <OnboardingCharacter image={require('@/assets/images/onboarding/onboarding-3-character.png')}>
      <View style={styles.bubble}>
        <Image
          source={require('@/assets/images/onboarding/onboarding-3-bubble.png')}
          resizeMode="contain"
          style={styles.picture}
        />
        <View style={styles.aboveTail}>
          <FitText lines={2} allowFontScaling={false} style={styles.text}>
            {t('onboarding.gameplay_bubble')}
          </FitText>
        </View>
      </View>
    </OnboardingCharacter>
  )
}

const useStyles = createStyles(({ isPhone }) => ({
  bubble: {
    position: 'absolute',
    top: '5%',
    end: isPhone ? '5%' : '10%',
    height: isPhone ? 160 : 220,
    // In low windows it stays off the title.
    maxHeight: '95%',
    aspectRatio: 1,
  },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  aboveTail: {
    height: '85%',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: '7%',
  },
  text: {
    color: colors.violet900,
    fontFamily: fonts.title,
    fontSize: isPhone ? 16 : 21,
    lineHeight: isPhone ? 22 : 30,
    textAlign: 'center',
  },
}))
