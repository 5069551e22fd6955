import { GradientView } from './GradientView'
import { createStyles, useTheme } from './theme'

/** A sheet's red ground. It glows behind the title only: smaller letters need it darker. */
export function ModalBackgroundRed() {
  const { colors } = useTheme()
  const styles = useStyles()
  const glow = `radial-gradient(ellipse 100% 22% at 50% 4%, ${colors.red300} 0%, ${colors.red400} 100%)`
  return <GradientView gradient={glow} style={styles.fill} />
}

const useStyles = createStyles(() => ({
  fill: { position: 'absolute', inset: 0, pointerEvents: 'none' },
}))
