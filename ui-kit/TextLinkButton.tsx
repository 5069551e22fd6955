import type { TouchableOpacityProps } from 'react-native'
import { colors, fonts, withAlpha } from '@/core/palette'
import { TouchableOpacity } from './Pressable'
import { Text } from './Text'
import { TouchSlop } from './TouchSlop'
import { createStyles } from './theme'

/** A line of text is lower than a finger. */
const SLOP = 13

interface TextLinkButtonProps extends TouchableOpacityProps {
  title: string
  bold?: boolean
  color?: string
}

/** A text that acts as a button. */
export function TextLinkButton({
  title,
  bold = false,
  color = withAlpha(colors.white, 0.7),
  ...touchable
}: TextLinkButtonProps) {
  const styles = useStyles()
  return (
    <TouchableOpacity accessibilityRole="button" hitSlop={SLOP} {...touchable}>
      <TouchSlop size={SLOP} />
      <Text style={[styles.label, bold && styles.bold, { color }]}>{title}</Text>
    </TouchableOpacity>
  )
}

const useStyles = createStyles(({ isPhone }) => ({
  label: {
    fontFamily: fonts.medium,
    fontSize: isPhone ? 16 : 18,
    textAlign: 'center',
    textDecorationLine: 'underline',
  },
  bold: { fontFamily: fonts.bold },
}))
