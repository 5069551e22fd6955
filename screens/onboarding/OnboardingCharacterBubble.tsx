import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Image, View } from 'react-native'
import { colors, fonts } from '@/core/palette'
import { FitText } from '@/ui-kit/FitText'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { OnboardingCharacter } from './OnboardingCharacter'

/** Where the picture is smaller than this, the bubble shrinks with it. */
const FULL_SIZE = { phone: 300, tablet: 500 }

/** Somebody gives a clue. */
export function OnboardingCharacterBubble() {
  const { t } = useTranslation()
  const { isPhone } = useTheme()
  const styles = useStyles()
  const [side, setSide] = useState(0)
  const scale = Math.min(1, side / FULL_SIZE[isPhone ? 'phone' : 'tablet'])
  return (
    <OnboardingCharacter image={require('@/assets/images/onboarding/onboarding-3-character.png')}>
      <View
        onLayout={({ nativeEvent: { layout } }) => setSide(Math.min(layout.width, layout.height))}
        style={styles.area}
      >
        {side > 0 && (
          <View style={{ width: side, height: side }}>
            <View style={[styles.bubble, { transform: [{ scale }] }]}>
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
          </View>
        )}
      </View>
    </OnboardingCharacter>
  )
}

const useStyles = createStyles(({ isPhone }) => ({
  area: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
  bubble: {
    position: 'absolute',
    top: '5%',
    end: isPhone ? '5%' : '10%',
    width: isPhone ? 160 : 220,
    aspectRatio: 1,
    transformOrigin: 'top right',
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
