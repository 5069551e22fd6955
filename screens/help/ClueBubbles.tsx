import { useTranslation } from 'react-i18next'
import { View, type ViewStyle } from 'react-native'
import { colors, fonts } from '@/core/palette'
import type { TextKey } from '@/core/textKey'
import { Text } from '@/ui-kit/Text'
import { createStyles } from '@/ui-kit/theme'

const RADIUS = 13.5

/** Three clues, of which one doesn't fit. */
export function ClueBubbles() {
  const styles = useStyles()
  return (
    <View style={styles.group}>
      <Bubble
        textKey="modals.how_to_play.bubble_1"
        degrees={-6.53}
        style={[styles.tailAtStart, { start: 4, top: 2 }]}
      />
      <Bubble
        textKey="modals.how_to_play.bubble_2"
        degrees={4.71}
        style={[styles.tailAtEnd, styles.outlined, { start: 22, top: 29.4 }]}
      />
      <Bubble
        textKey="modals.how_to_play.bubble_3"
        degrees={3.57}
        isOdd
        style={[styles.tailAtStart, styles.odd, { start: 9.2, top: 55.4 }]}
      />
    </View>
  )
}

interface BubbleProps {
  textKey: TextKey
  degrees: number
  isOdd?: boolean
  style: ViewStyle[]
}

function Bubble({ textKey, degrees, isOdd = false, style }: BubbleProps) {
  const { t } = useTranslation()
  const styles = useStyles()
  return (
    // Drawn once as a picture: turned letters would have ragged edges.
    <View
      renderToHardwareTextureAndroid
      shouldRasterizeIOS
      style={[styles.bubble, ...style, { transform: [{ rotate: `${degrees}deg` }] }]}
    >
      <Text style={[styles.text, isOdd && { color: colors.white }]}>{t(textKey)}</Text>
    </View>
  )
}

const useStyles = createStyles(() => ({
  group: { position: 'absolute', start: 0, top: 13, width: 89, height: 86 },
  bubble: {
    position: 'absolute',
    minWidth: 65,
    height: 27,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderRadius: RADIUS,
    backgroundColor: colors.white,
  },
  tailAtStart: { borderBottomStartRadius: 0 },
  tailAtEnd: { borderBottomEndRadius: 0 },
  outlined: { borderWidth: 1.8, borderColor: colors.violet950 },
  odd: { borderWidth: 1, borderColor: colors.rose650, backgroundColor: colors.red500 },
  text: { color: colors.violet875, fontFamily: fonts.bold, fontSize: 10, lineHeight: 14 },
}))
