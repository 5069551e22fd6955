import type { ReactNode, Ref } from 'react'
import { View } from 'react-native'
import { type BackgroundKey, backgroundDefinitions } from '@/core/backgrounds'
import { BackgroundRenderer } from './backgrounds/BackgroundRenderer'
import { Stage } from './Stage'
import { createStyles } from './theme'

interface AppScreenProps {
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
      <Stage style={!definition && styles.insetContent}>{children}</Stage>
    </View>
  )
}

const useStyles = createStyles(({ colors }) => ({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: colors.violet900 },
  insetContent: { paddingHorizontal: 24, paddingVertical: 20 },
}))
