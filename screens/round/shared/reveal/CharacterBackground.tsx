import { Image } from 'react-native'
import type { CharacterTheme } from '@/core/characters'
import { GradientView } from '@/ui-kit/GradientView'
import { useWings } from '@/ui-kit/stageSize'
import { createStyles } from '@/ui-kit/theme'

/** The colors and the petals that a character stands on. */
export function CharacterBackground({ theme }: { theme: CharacterTheme }) {
  const styles = useStyles()
  const marginHorizontal = -useWings()
  return (
    <GradientView gradient={theme.gradient} style={[styles.layer, { marginHorizontal }]}>
      <Image source={theme.shape} accessible={false} resizeMode="contain" style={styles.shape} />
    </GradientView>
  )
}

const useStyles = createStyles(({ isLow }) => ({
  layer: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  shape: {
    position: 'absolute',
    top: isLow ? '4%' : '11%',
    width: '100%',
    height: isLow ? '28%' : '43%',
  },
}))
