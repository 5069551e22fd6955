import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { colors, fonts, withAlpha } from '@/core/palette'
import { PauseIcon } from '@/ui-kit'
import { AnimatedPressable } from '@/ui-kit/AnimatedPressable'
import { Text } from '@/ui-kit/Text'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { useAnnounced } from '@/ui-kit/useAnnounced'

const FADE_MS = 260
const HIDDEN_SCALE = 0.92

interface PauseOverlayProps {
  visible: boolean
  /** Given to those who may go on. */
  onResume?: () => void
}

/** Covers the paper while the game is paused. */
export function PauseOverlay({ visible, onResume }: PauseOverlayProps) {
  const { t } = useTranslation()
  const { isPhone } = useTheme()
  const styles = useStyles()
  // Only for those who can't resume: the others have paused the game themselves.
  useAnnounced(visible && !onResume && t('drawing.paused'))
  const shown = useSharedValue(visible ? 1 : 0)

  useEffect(() => {
    shown.set(withTiming(visible ? 1 : 0, { duration: FADE_MS }))
  }, [visible, shown])

  const layerMotion = useAnimatedStyle(() => ({ opacity: shown.get() }))
  const contentMotion = useAnimatedStyle(() => ({
    opacity: shown.get(),
    transform: [{ scale: HIDDEN_SCALE + (1 - HIDDEN_SCALE) * shown.get() }],
  }))
  const canResume = visible && onResume !== undefined
  return (
    <AnimatedPressable
      role={onResume && 'button'}
      aria-hidden={!visible}
      disabled={!canResume}
      onPress={onResume}
      pointerEvents={canResume ? 'auto' : 'none'}
      style={[styles.layer, layerMotion]}
    >
      <Animated.View style={[styles.content, contentMotion]}>
        <PauseIcon size={isPhone ? 44 : 52} />
        <Text style={styles.title}>{t('drawing.paused')}</Text>
        {onResume && <Text style={styles.hint}>{t('drawing.tap_resume')}</Text>}
      </Animated.View>
    </AnimatedPressable>
  )
}

const useStyles = createStyles(({ isPhone }) => ({
  layer: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: withAlpha(colors.black, 0.75),
  },
  content: { alignItems: 'center' },
  title: {
    marginTop: 8,
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 32 : 38,
    textAlign: 'center',
  },
  hint: {
    marginTop: 2,
    color: withAlpha(colors.white, 0.7),
    fontFamily: fonts.semiBold,
    fontSize: isPhone ? 15 : 18,
    textAlign: 'center',
  },
}))
