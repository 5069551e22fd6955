import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import type { AnimatedStyle } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { fonts, withAlpha } from '@/core/palette'
import { useStageSize } from '@/ui-kit/stageSize'
import { Text } from '@/ui-kit/Text'
import { TouchThrough } from '@/ui-kit/TouchThrough'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { liftWithoutFinger } from './liftWithoutFinger'
import { SwipeHint } from './SwipeHint'

/** Between the player's name and the foot of the curtain, in windows that a browser's bars make low. */
const SHARE_BELOW_NAME = 0.45
const LABEL_HEIGHT = 166
/** A phone on its side has no room for one. */
const SMALLEST_HAND = 48

interface SwipeUpHintProps {
  /** The hand plays and the hint takes touches. */
  active: boolean
  label?: string
  /** Stands after the label. */
  trailing?: ReactNode
  /** For players who can't drag: a press by keyboard or screen reader. */
  onLiftWithoutFinger?: () => void
  style?: StyleProp<AnimatedStyle<StyleProp<ViewStyle>>>
}

/** Shows at the foot of the curtain how it is lifted. */
export function SwipeUpHint({
  active,
  label,
  trailing,
  onLiftWithoutFinger,
  style,
}: SwipeUpHintProps) {
  const { t } = useTranslation()
  const { isPhone, isShort: isCompact } = useTheme()
  const styles = useStyles()
  const { bottom } = useSafeAreaInsets()
  const { height } = useStageSize()
  const roomForHand = height * SHARE_BELOW_NAME - LABEL_HEIGHT
  const roomyHand = isPhone ? 132 : 152
  const handSize = isCompact ? Math.min(104, roomForHand) : roomyHand
  return (
    <TouchThrough
      isActive={active}
      style={[styles.hint, { bottom: bottom + (isCompact ? 16 : 36) }, style]}
    >
      {handSize >= SMALLEST_HAND && (
        <View style={{ transform: [{ translateX: handSize * 0.1 }] }}>
          <SwipeHint playing={active} size={handSize} />
        </View>
      )}
      <View
        {...(active && onLiftWithoutFinger && liftWithoutFinger(onLiftWithoutFinger))}
        style={[styles.pill, trailing !== undefined && styles.pillWithTrailing]}
      >
        <Text maxFontSizeMultiplier={isCompact ? 1.15 : undefined} style={styles.label}>
          {label ?? t('role_reveal.swipe_up_instruction')}
        </Text>
        {trailing}
      </View>
    </TouchThrough>
  )
}

const useStyles = createStyles(({ colors, isPhone }) => ({
  hint: { position: 'absolute', start: 0, end: 0, alignItems: 'center', gap: 16 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    maxWidth: '92%',
    paddingVertical: isPhone ? 12 : 14,
    paddingHorizontal: isPhone ? 24 : 28,
    borderWidth: 1,
    borderRadius: 60,
    borderColor: withAlpha(colors.white, 0.5),
    backgroundColor: withAlpha(colors.black, 0.3),
  },
  pillWithTrailing: { paddingStart: isPhone ? 20 : 24, paddingEnd: isPhone ? 11 : 13 },
  label: {
    flexShrink: 1,
    color: colors.white,
    fontFamily: fonts.bold,
    fontSize: isPhone ? 16 : 18,
    lineHeight: isPhone ? 20 : 24,
    textAlign: 'center',
  },
}))
