import type { ReactNode } from 'react'
import { View } from 'react-native'
import { createStyles } from '@/ui-kit/theme'

/** The row at the top of a round's screens: one control at each end. */
export function TimerHeader({ children }: { children: ReactNode }) {
  const styles = useStyles()
  return <View style={styles.row}>{children}</View>
}

const useStyles = createStyles(({ headerHorizontalPadding, headerTopPadding }) => ({
  row: {
    position: 'absolute',
    top: headerTopPadding,
    start: headerHorizontalPadding,
    end: headerHorizontalPadding,
    zIndex: 10,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
}))
