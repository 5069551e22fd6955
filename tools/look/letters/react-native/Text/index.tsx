import { createContext, type Ref, useContext } from 'react'
import { Text, type TextProps } from 'react-native'
import { enlarge, type Limits } from '../../scale'

/** Texts inside a text obey its limits. */
const Outer = createContext<Limits | undefined>(undefined)

export default function LargeText(props: TextProps & { ref?: Ref<Text> }) {
  const outer = useContext(Outer)
  const {
    allowFontScaling = outer?.allowFontScaling,
    maxFontSizeMultiplier = outer?.maxFontSizeMultiplier,
    style,
  } = props
  const limits = { allowFontScaling, maxFontSizeMultiplier }
  return (
    <Outer value={limits}>
      <Text {...props} style={[style, enlarge(style, limits, outer !== undefined)]} />
    </Outer>
  )
}
