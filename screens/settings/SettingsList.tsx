import type { ReactNode } from 'react'
import { ScrollView } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { SOFT_TOP } from '@/ui-kit/softEdges'
import { createStyles } from '@/ui-kit/theme'

/** The scrolling body of a page. */
export function SettingsList({ children }: { children: ReactNode }) {
  const styles = useStyles()
  const { bottom } = useSafeAreaInsets()
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={SOFT_TOP}
      contentContainerStyle={[styles.list, { paddingBottom: Math.max(bottom, 16) + 8 }]}
    >
      {children}
    </ScrollView>
  )
}

const useStyles = createStyles(({ listHorizontalPadding }) => ({
  list: { gap: 7, paddingTop: 24, paddingHorizontal: listHorizontalPadding },
}))
