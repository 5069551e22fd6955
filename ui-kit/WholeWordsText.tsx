import { useState } from 'react'
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native'

/** Room for the longest word, so that it is measured in one piece. */
const NO_LIMIT = 10_000
/** Sizes are rounded: a word that fits exactly may still break. */
const SAFE_SHARE = 0.99
/** It is large by itself. Grown more, it would reach under the lifted curtain. */
const LARGEST = 1.3

interface WholeWordsTextProps {
  children: string
  style: StyleProp<TextStyle>
}

/** A text that wraps between words only, and shrinks just enough for a word wider than its line. */
export function WholeWordsText({ children, style }: WholeWordsTextProps) {
  const [lineWidth, setLineWidth] = useState<number>()
  const [measured, setMeasured] = useState({ text: '', width: 0 })
  const { fontSize = 14, lineHeight = fontSize * 1.2 } = StyleSheet.flatten(style)
  const scale =
    lineWidth && measured.width > lineWidth ? (lineWidth / measured.width) * SAFE_SHARE : 1
  return (
    <View
      style={styles.line}
      onLayout={({ nativeEvent }) => setLineWidth(nativeEvent.layout.width)}
    >
      {measured.text !== children && (
        <View aria-hidden style={styles.measure}>
          <Text
            maxFontSizeMultiplier={LARGEST}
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
        maxFontSizeMultiplier={LARGEST}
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
