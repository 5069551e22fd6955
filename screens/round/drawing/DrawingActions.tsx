import { useTranslation } from 'react-i18next'
import { type GestureResponderEvent, View, type ViewStyle } from 'react-native'
import Animated, { type AnimatedStyle } from 'react-native-reanimated'
import { colors, fonts } from '@/core/palette'
import { HoldToConfirmButton } from '@/ui-kit'
import { BouncePressable } from '@/ui-kit/BouncePressable'
import { FitText } from '@/ui-kit/FitText'
import { shadow } from '@/ui-kit/shadow'
import { createStyles } from '@/ui-kit/theme'

interface DrawingActionsProps {
  isPaused: boolean
  /** Without it only the vote is left. */
  onPause?: (event: GestureResponderEvent) => void
  onResume: (event: GestureResponderEvent) => void
  onVote: () => void
  style: AnimatedStyle<ViewStyle>
}

/** Pause at a tap; the vote has to be held, since fingers are everywhere here. */
export function DrawingActions({
  isPaused,
  onPause,
  onResume,
  onVote,
  style,
}: DrawingActionsProps) {
  const { t } = useTranslation()
  const styles = useStyles()
  const title = isPaused ? t('common.resume') : t('common.pause')
  return (
    <Animated.View style={[styles.row, style]}>
      {onPause && (
        <BouncePressable
          aria-label={title}
          onPress={isPaused ? onResume : onPause}
          style={[styles.half, styles.pause]}
        >
          <FitText minScale={0.5} style={styles.pauseLabel}>
            {title}
          </FitText>
        </BouncePressable>
      )}
      <View style={styles.half}>
        <HoldToConfirmButton title={t('common.vote')} onComplete={onVote} />
      </View>
    </Animated.View>
  )
}

const useStyles = createStyles(({ isPhone }) => ({
  row: {
    flexDirection: 'row',
    justifyContent: 'center',
    alignSelf: 'center',
    gap: 12,
    width: '80%',
    minWidth: 272,
    maxWidth: 560,
  },
  half: { flex: 1 },
  pause: {
    height: isPhone ? 50 : 56,
    justifyContent: 'center',
    borderRadius: isPhone ? 25 : 28,
    backgroundColor: colors.white,
    ...shadow(colors.black, 4, 9, 0.25),
  },
  pauseLabel: {
    marginBottom: 4,
    marginHorizontal: 8,
    color: colors.black,
    fontFamily: fonts.title,
    fontSize: isPhone ? 19 : 23,
    textAlign: 'center',
  },
}))
