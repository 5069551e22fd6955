import { useState } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native'
import { useLargestScale } from './letters'
import { Text } from './Text'

/** Room for the longest word, so that it is measured in one piece. */
const NO_LIMIT = 10_000
/** Sizes are rounded: a word that fits exactly may still break. */
const SAFE_SHARE = 0.99

interface WholeWordsTextProps {
  children: string
  style: StyleProp<TextStyle>
}

/** A text that wraps between words only, and shrinks just enough for a word wider than its line. */
export function WholeWordsText({ children, style }: WholeWordsTextProps) {
  const largest = useLargestScale(style)
  const [lineWidth, setLineWidth] = useState<number>()
  const [measured, setMeasured] = useState({ text: '', width: 0 })
  const { fontSize = 14, lineHeight = fontSize * 1.2 } = StyleSheet.flatten(style)
  const scale =
    lineWidth && measured.width >= lineWidth ? (lineWidth / measured.width) * SAFE_SHARE : 1
  return (
    <View
      style={styles.line}
      onLayout={({ nativeEvent }) => setLineWidth(nativeEvent.layout.width)}
    >
      {measured.text !== children && (
        <View aria-hidden style={styles.measure}>
          <Text
            style={style}
            onLayout={({ nativeEvent }) =>
              setMeasured({ text: children, width: nativeEvent.layout.width })
            }
          >
            {children.trim().replace(/\s+/g, '\n')}
          </Text>
        </View>
      )}
      <Text
        // As measured: by itself a smaller size would grow more.
        maxFontSizeMultiplier={largest}
        style={[style, { fontSize: fontSize * scale, lineHeight: lineHeight * scale }]}
      >
        {children}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  line: { width: '100%' },
  measure: {
    position: 'absolute',
    flexDirection: 'row',
    width: NO_LIMIT,
    opacity: 0,
    pointerEvents: 'none',
  },
})
