import type { ReactNode } from 'react'
import { View } from 'react-native'
import { createStyles } from './theme'

/** Cards in rows of two. */
export function PlayersGrid({ children }: { children: ReactNode }) {
  const styles = useStyles()
  return <View style={styles.grid}>{children}</View>
}

export function GridItem({ children }: { children: ReactNode }) {
  const styles = useStyles()
  return <View style={styles.item}>{children}</View>
}

const useStyles = createStyles(() => ({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    paddingHorizontal: 2,
  },
  item: { width: '48%', marginBottom: 16 },
}))
