import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import Animated, {
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
} from 'react-native-reanimated'
import { colors, fonts, withAlpha } from '@/core/palette'
import { useIsRTL } from '@/services/language/direction'
import { FitText } from '@/ui-kit/FitText'
import { DevicesIcon, PhoneIcon } from '@/ui-kit/icons'
import { Pressable } from '@/ui-kit/Pressable'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { usePressFeedback } from '@/ui-kit/usePressFeedback'
import type { PlayersMode } from './playersModes'

const INSET = 5
/** Longer labels take two lines rather than tiny letters. */
const LONGEST_ON_ONE_LINE = 13
const PRESS = { pressedScale: 0.97, spring: { damping: 30, stiffness: 400, mass: 1 } }
const IDLE_COLOR = withAlpha(colors.white, 0.8)
const SELECTED_COLOR = colors.violet950

interface PlayersModeTabsProps {
  modes: readonly PlayersMode[]
  mode: PlayersMode
  /** The page position, which the pill and the labels follow. */
  progress: SharedValue<number>
  onChange: (mode: PlayersMode) => void
}

export const PlayersModeTabs = memo(function PlayersModeTabs({
  modes,
  mode,
  progress,
  onChange,
}: PlayersModeTabsProps) {
  const styles = useStyles()
  const slideDirection = useIsRTL() ? -1 : 1
  const pillWidth = useSharedValue(0)
  const pill = useAnimatedStyle(
    () => ({
      width: pillWidth.get(),
      transform: [{ translateX: progress.get() * pillWidth.get() * slideDirection }],
    }),
    [slideDirection],
  )
  return (
    <View
      role="tablist"
      style={styles.bar}
      onLayout={({ nativeEvent }) =>
        pillWidth.set((nativeEvent.layout.width - 2 * INSET) / modes.length)
      }
    >
      <Animated.View style={[styles.pill, pill]} />
      {modes.map((tab, index) => (
        <TabItem
          key={tab}
          mode={tab}
          index={index}
          isActive={tab === mode}
          progress={progress}
          onPress={onChange}
        />
      ))}
    </View>
  )
})

interface TabItemProps {
  mode: PlayersMode
  index: number
  isActive: boolean
  progress: SharedValue<number>
  onPress: (mode: PlayersMode) => void
}

function TabItem({ mode, index, isActive, progress, onPress }: TabItemProps) {
  const styles = useStyles()
  const press = usePressFeedback(PRESS)
  const selection = useDerivedValue(() =>
    interpolate(Math.abs(progress.get() - index), [0.35, 0.65], [1, 0], 'clamp'),
  )
  const idle = useAnimatedStyle(() => ({ opacity: 1 - selection.get() }))
  const selected = useAnimatedStyle(() => ({ opacity: selection.get() }))
  return (
    <Pressable
      role="tab"
      aria-selected={isActive}
      onPress={() => onPress(mode)}
      onPressIn={press.onPressIn}
      onPressOut={press.onPressOut}
      style={styles.tab}
    >
      <Animated.View style={press.animatedStyle}>
        <Animated.View style={idle}>
          <TabFace mode={mode} color={IDLE_COLOR} />
        </Animated.View>
        <Animated.View aria-hidden style={[styles.overlay, selected]}>
          <TabFace mode={mode} color={SELECTED_COLOR} />
        </Animated.View>
      </Animated.View>
    </Pressable>
  )
}

function TabFace({ mode, color }: { mode: PlayersMode; color: string }) {
  const { t } = useTranslation()
  const { isPhone } = useTheme()
  const styles = useStyles()
  const Icon = mode === 'local' ? PhoneIcon : DevicesIcon
  const label = t(`player_setup.tab_${mode}`)
  return (
    <View style={styles.face}>
      <View>
        <Icon size={isPhone ? 19 : 22} color={color} />
      </View>
      <FitText lines={label.length > LONGEST_ON_ONE_LINE ? 2 : 1} style={[styles.label, { color }]}>
        {label}
      </FitText>
    </View>
  )
}

const useStyles = createStyles(({ isPhone }) => ({
  bar: {
    flexDirection: 'row',
    height: isPhone ? 58 : 66,
    padding: INSET,
    borderRadius: 40,
    backgroundColor: withAlpha(colors.violet950, 0.55),
  },
  pill: {
    position: 'absolute',
    top: INSET,
    bottom: INSET,
    start: INSET,
    borderRadius: 40,
    backgroundColor: colors.white,
  },
  tab: { flex: 1, justifyContent: 'center', paddingHorizontal: 8, borderRadius: 40 },
  overlay: { position: 'absolute', inset: 0 },
  face: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  label: {
    flexShrink: 1,
    fontFamily: fonts.title,
    fontSize: isPhone ? 16 : 20,
    lineHeight: isPhone ? 19 : 24,
  },
}))
