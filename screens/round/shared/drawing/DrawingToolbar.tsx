import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native'
import Animated, { type AnimatedStyle } from 'react-native-reanimated'
import { colors, withAlpha } from '@/core/palette'
import { IconButton, TrashIcon, UndoIcon } from '@/ui-kit'
import { BouncePressable } from '@/ui-kit/BouncePressable'
import { PASSED_BY_TAB_KEY } from '@/ui-kit/passedByTabKey'
import { createStyles, useTheme } from '@/ui-kit/theme'

/** What one can draw with; black at first. */
export const PALETTE = [
  { name: 'black', ink: colors.black },
  { name: 'red', ink: colors.rose600 },
  { name: 'orange', ink: colors.orange200 },
  { name: 'yellow', ink: colors.yellow400 },
  { name: 'green', ink: colors.green500 },
  { name: 'turquoise', ink: colors.teal500 },
  { name: 'blue', ink: colors.blue400 },
  { name: 'purple', ink: colors.indigo400 },
  { name: 'pink', ink: colors.pink700 },
] as const

const DIMMED_OPACITY = 0.3
const SWATCH_FEEDBACK = { pressedScale: 0.8 }

interface ToolbarShellProps {
  children: ReactNode
  style?: StyleProp<AnimatedStyle<StyleProp<ViewStyle>>>
}

/** The rounded bar under the paper. */
export function ToolbarShell({ children, style }: ToolbarShellProps) {
  const styles = useStyles()
  return <Animated.View style={[styles.shell, style]}>{children}</Animated.View>
}

interface DrawingToolbarProps {
  color: string
  onColorSelect: (color: string) => void
  onUndo?: () => void
  onClear?: () => void
  disabled?: boolean
  dimmed?: boolean
  style?: ToolbarShellProps['style']
}

/** Colors in the middle, undo and clear at the ends. */
export function DrawingToolbar({
  color,
  onColorSelect,
  onUndo,
  onClear,
  disabled = false,
  dimmed = disabled,
  style,
}: DrawingToolbarProps) {
  const { t } = useTranslation()
  const { isPhone } = useTheme()
  const styles = useStyles()
  const iconSize = isPhone ? 19 : 26
  const look = dimmed && { opacity: DIMMED_OPACITY }
  const tool = {
    hearsEveryTap: true,
    size: isPhone ? 36 : 50,
    withVibration: false,
    pressedScale: 0.82,
    disabled,
  }
  return (
    <ToolbarShell style={style}>
      {onUndo && (
        <>
          <View style={look}>
            <IconButton {...tool} onPress={onUndo} aria-label={t('drawing.undo')}>
              <UndoIcon size={iconSize} />
            </IconButton>
          </View>
          <View style={styles.divider} />
        </>
      )}
      <ScrollView
        {...PASSED_BY_TAB_KEY}
        role="radiogroup"
        aria-label={t('drawing.color')}
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.palette}
        contentContainerStyle={styles.swatches}
      >
        {PALETTE.map(({ name, ink }) => (
          <View key={name} style={look}>
            <BouncePressable
              hearsEveryTap
              role="radio"
              aria-label={t(`drawing.colors.${name}`)}
              aria-checked={ink === color}
              feedback={SWATCH_FEEDBACK}
              disabled={disabled}
              onPress={() => onColorSelect(ink)}
              style={styles.swatchPlace}
            >
              <View
                style={[
                  styles.swatch,
                  { backgroundColor: ink },
                  ink === color && styles.chosenSwatch,
                ]}
              />
            </BouncePressable>
          </View>
        ))}
      </ScrollView>
      {onClear && (
        <>
          <View style={styles.divider} />
          <View style={look}>
            <IconButton {...tool} onPress={onClear} aria-label={t('drawing.clear')}>
              <TrashIcon size={iconSize} />
            </IconButton>
          </View>
        </>
      )}
    </ToolbarShell>
  )
}

const useStyles = createStyles(({ isPhone }) => {
  const swatchSize = isPhone ? 28 : 40
  return {
    shell: {
      flexDirection: 'row',
      alignItems: 'center',
      height: isPhone ? 46 : 64,
      marginVertical: isPhone ? 14 : 19,
      paddingHorizontal: isPhone ? 6 : 8,
      borderRadius: 22,
      borderWidth: 1,
      borderColor: withAlpha(colors.white, 0.14),
      backgroundColor: withAlpha(colors.white, 0.09),
    },
    divider: {
      width: 1,
      height: isPhone ? 24 : 30,
      marginHorizontal: 4,
      backgroundColor: withAlpha(colors.white, 0.15),
    },
    palette: { alignSelf: 'stretch' },
    swatches: {
      flexGrow: 1,
      justifyContent: isPhone ? 'flex-start' : 'center',
    },
    // All of the bar that lies nearer to this color than to another.
    swatchPlace: {
      width: isPhone ? 36 : 52,
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 18,
    },
    swatch: {
      width: swatchSize,
      height: swatchSize,
      borderRadius: swatchSize / 2,
      borderWidth: 3,
      borderColor: withAlpha(colors.white, 0.3),
    },
    chosenSwatch: { borderColor: colors.white },
  }
})
