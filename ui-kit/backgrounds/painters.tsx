import { View } from 'react-native'
import type { ColorToken } from '@/core/palette'
import { GradientView } from '../GradientView'
import { createStyles, useTheme } from '../theme'

interface GlowProps {
  /** Radii of the ellipse: shares of the screen's width and height, in percent. */
  readonly radii: readonly [number, number]
  readonly center: readonly [number, number]
  readonly from: ColorToken
  readonly to: ColorToken
}

function Glow({ radii, center, from, to }: GlowProps) {
  const { colors } = useTheme()
  const styles = useStyles()
  const gradient = `radial-gradient(ellipse ${radii[0]}% ${radii[1]}% at ${center[0]}% ${center[1]}%, ${colors[from]} 0%, ${colors[to]} 100%)`
  return <GradientView gradient={gradient} style={styles.fill} />
}

function Solid({ color }: { color: ColorToken }) {
  const { colors } = useTheme()
  const styles = useStyles()
  return <View style={[styles.fill, { backgroundColor: colors[color] }]} />
}

const useStyles = createStyles(() => ({
  fill: { position: 'absolute', inset: 0, pointerEvents: 'none' },
}))

export const MainGradient = () => (
  <Glow radii={[70, 70]} center={[85, 10]} from="rose500" to="red400" />
)
export const DarkGradient = () => (
  <Glow radii={[50, 50]} center={[50, 50]} from="violet800" to="violet960" />
)
export const BlueGradient = () => (
  <Glow radii={[70, 42]} center={[50, 30]} from="sky300" to="sky600" />
)
export const GreenGradient = () => (
  <Glow radii={[70, 70]} center={[50, 30]} from="green300" to="green600" />
)
export const RedGradient = () => (
  <Glow radii={[60, 60]} center={[50, 30]} from="coral400" to="red400" />
)
export const PurpleGradient = () => (
  <Glow radii={[75, 75]} center={[50, 25]} from="purple500" to="purple650" />
)
export const ResultsGreenGradient = () => <Solid color="green600" />
export const ResultsRedGradient = () => <Solid color="red400" />
export const MysteryTwistGradient = () => (
  <Glow radii={[85, 75]} center={[85, 8]} from="rose500" to="red400" />
)
export const OnboardingBlueGradient = () => (
  <Glow radii={[95, 55]} center={[48, 26]} from="sky400" to="blue500" />
)
export const NeutralDarkGradient = () => <Solid color="gray900" />
export const DeepVioletGradient = () => <Solid color="purple950" />
