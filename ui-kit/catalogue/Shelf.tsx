import type { ReactNode } from 'react'
import { View } from 'react-native'
import { fonts, headingShadow, withAlpha } from '@/core/palette'
import { Text } from '../Text'
import { createStyles } from '../theme'

/** One kind of piece, side by side in its states. */
export function Shelf({ title, children }: { title: string; children: ReactNode }) {
  const styles = useStyles()
  return (
    <View style={styles.shelf}>
      <Text style={styles.title}>{title}</Text>
      <View style={styles.pieces}>{children}</View>
    </View>
  )
}

const useStyles = createStyles(({ colors }) => ({
  shelf: { marginBottom: 28, gap: 12 },
  title: {
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: 24,
    ...headingShadow(withAlpha(colors.red900, 0.7)),
  },
  pieces: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 16 },
}))
