import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useHeldFor } from './useHeldFor'

/** A tap that comes sooner was meant for what stood there before, or for the screen before. */
const SETTLED_AFTER_MS = 1000

export const BUTTON_GAP = 12

/** A row of buttons that appear where players may be tapping already. */
export function NewButtons({ children }: { children: ReactNode }) {
  const hasSettled = useHeldFor(true, SETTLED_AFTER_MS)
  return <View style={[styles.row, !hasSettled && styles.deaf]}>{children}</View>
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: BUTTON_GAP },
  deaf: { pointerEvents: 'box-only' },
})
