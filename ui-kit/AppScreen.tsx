import type { ReactNode, Ref } from 'react'
import { View } from 'react-native'
import { type BackgroundKey, backgroundDefinitions } from '@/core/backgrounds'
import { BackgroundRenderer } from './backgrounds/BackgroundRenderer'
import { createStyles } from './theme'

export interface AppScreenProps {
  children?: ReactNode
  /** Without one the content gets fixed insets on plain violet. */
  background?: BackgroundKey
  ref?: Ref<View>
}

/** The full-screen container that every screen lies in. */
export function AppScreen({ children, background, ref }: AppScreenProps) {
  const styles = useStyles()
  const definition = background && backgroundDefinitions[background]
  return (
    // A captured view must stay a view of its own on Android.
    <View ref={ref} collapsable={ref ? false : undefined} style={styles.screen}>
      {definition && <BackgroundRenderer definition={definition} />}
      <View style={definition ? styles.content : styles.insetContent}>{children}</View>
    </View>
  )
}

const useStyles = createStyles(({ colors }) => ({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: colors.violet900 },
  content: { flex: 1 },
  insetContent: { flex: 1, paddingHorizontal: 24, paddingVertical: 20 },
}))
