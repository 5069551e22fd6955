import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useTheme } from '@/ui-kit/theme'

/** What lies over the rising punch. */
export function TimerScreen({ children }: { children: ReactNode }) {
  return <View style={styles.screen}>{children}</View>
}

export function TimerCenter({ children }: { children: ReactNode }) {
  const { isLow } = useTheme()
  return <View style={[styles.center, isLow && styles.aboveActions]}>{children}</View>
}

export { BottomActionSlot as TimerBottom } from '@/ui-kit/BottomActionBar'

const styles = StyleSheet.create({
  screen: { flex: 1, zIndex: 1 },
  center: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  aboveActions: { bottom: '45%' },
})
