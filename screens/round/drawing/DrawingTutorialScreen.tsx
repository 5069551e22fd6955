import { router } from 'expo-router'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { DrawingTutorialStorage } from '@/core/deviceStorage'
import { fonts } from '@/core/palette'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { navigateToRoleReveal } from '@/services/navigation'
import { AppScreen, PrimaryButton } from '@/ui-kit'
import { BackButton } from '@/ui-kit/HeaderButtons'
import { RoomForPicture } from '@/ui-kit/RoomForPicture'
import { ScenePlayer } from '@/ui-kit/scenes/ScenePlayer'
import { Text } from '@/ui-kit/Text'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { useOnce } from '@/ui-kit/useOnce'
import { duringRound } from '../duringRound'
import { useRiveFocusGate } from '../shared/useRiveFocusGate'

/** How drawing goes, before the first drawing game on this phone. */
export const DrawingTutorialScreen = duringRound(function DrawingTutorial() {
  const { t } = useTranslation()
  const { isShort } = useTheme()
  const styles = useStyles()
  const isPlaying = useRiveFocusGate()
  const once = useOnce()

  useEffect(() => {
    void DrawingTutorialStorage.markShown()
    mixpanelService.logEvent('tutorial_viewed', { source: 'drawing_intro' })
  }, [])

  return (
    <AppScreen background="dark">
      <View style={[styles.column, isShort && styles.shortColumn]}>
        <View style={styles.header}>
          <BackButton aria-label={t('common.cancel')} onPress={() => once.run(router.back)} />
        </View>
        <RoomForPicture style={[styles.scene, isShort && styles.shortScene]}>
          <ScenePlayer scene="drawing" playing={isPlaying} style={styles.picture} />
        </RoomForPicture>
        <Text role="heading" style={styles.title}>
          {t('drawing_tutorial.title')}
        </Text>
        <Text style={[styles.description, isShort && styles.shortDescription]}>
          {t('drawing_tutorial.description')}
        </Text>
        <PrimaryButton
          variant="whiteOutline"
          title={t('drawing_tutorial.start')}
          onPress={() => once.run(navigateToRoleReveal)}
        />
      </View>
    </AppScreen>
  )
})

const useStyles = createStyles(
  ({ colors, isPhone, headerTopPadding, headerHorizontalPadding, horizontalPadding }) => ({
    column: {
      flex: 1,
      alignItems: 'center',
      paddingTop: headerTopPadding,
      paddingBottom: isPhone ? 50 : 100,
      paddingHorizontal: horizontalPadding,
    },
    header: {
      alignSelf: 'stretch',
      alignItems: 'flex-start',
      marginHorizontal: headerHorizontalPadding - horizontalPadding,
    },
    scene: {
      width: '100%',
      maxWidth: isPhone ? 217 : 317,
      transform: [{ translateY: isPhone ? 40 : 48 }],
    },
    picture: { flex: 1 },
    // Small phones have no room to spare between the picture and the title.
    shortColumn: { paddingBottom: 24 },
    shortScene: { transform: [] },
    shortDescription: { marginBottom: 20 },
    title: {
      color: colors.white,
      fontFamily: fonts.title,
      fontSize: isPhone ? 36 : 44,
      lineHeight: isPhone ? 42 : 52,
      textAlign: 'center',
    },
    description: {
      // Narrow enough that no word stands alone.
      maxWidth: isPhone ? undefined : 460,
      marginTop: 12,
      marginBottom: isPhone ? 48 : 64,
      color: colors.white,
      fontFamily: fonts.semiBold,
      fontSize: isPhone ? 18 : 22,
      letterSpacing: -0.54,
      textAlign: 'center',
    },
  }),
)
