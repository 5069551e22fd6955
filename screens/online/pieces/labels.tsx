import type { ReactNode } from 'react'
import { type StyleProp, type TextProps, View, type ViewStyle } from 'react-native'
import { fonts, headingShadow, withAlpha } from '@/core/palette'
import { FitText } from '@/ui-kit/FitText'
import { Text } from '@/ui-kit/Text'
import { createStyles } from '@/ui-kit/theme'

export function OnlineHeaderTitle({ style, ...rest }: TextProps) {
  const styles = useStyles()
  return <FitText role="heading" {...rest} style={[styles.headerTitle, style]} />
}

/** Only to be seen: the field says the same. */
export function FieldLabel({ style, ...rest }: TextProps) {
  const styles = useStyles()
  return <Text aria-hidden {...rest} style={[styles.fieldLabel, style]} />
}

export function PillLabel({ style, ...rest }: TextProps) {
  const styles = useStyles()
  return <Text {...rest} style={[styles.pillLabel, style]} />
}

/** A see-through row with round ends. The padding is its user's. */
export function GlassPill({
  children,
  style,
}: {
  children: ReactNode
  style?: StyleProp<ViewStyle>
}) {
  const styles = useStyles()
  return <View style={[styles.pill, style]}>{children}</View>
}

const useStyles = createStyles(({ colors, isPhone }) => ({
  headerTitle: {
    flexShrink: 1,
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 26 : 30,
    ...headingShadow(colors.red900),
  },
  fieldLabel: { color: colors.white, fontFamily: fonts.title, fontSize: isPhone ? 16 : 18 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    borderRadius: 40,
    borderWidth: 1,
    borderColor: withAlpha(colors.white, 0.16),
    backgroundColor: withAlpha(colors.violet950, 0.5),
  },
  pillLabel: {
    color: colors.white,
    fontFamily: fonts.semiBold,
    fontSize: isPhone ? 15 : 17,
    lineHeight: isPhone ? 20 : 24,
    letterSpacing: -0.2,
  },
}))
