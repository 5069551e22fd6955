import { type ReactNode, useState } from 'react'
import { ScrollView, View } from 'react-native'
import { fonts } from '@/core/palette'
import { FitText } from '@/ui-kit/FitText'
import { SOFT_TOP } from '@/ui-kit/softEdges'
import { Text } from '@/ui-kit/Text'
import { createStyles } from '@/ui-kit/theme'
import { useAnnouncedChange } from '@/ui-kit/useAnnounced'

const GAP = 16

interface SuspectWallProps<Suspect> {
  title: string
  instruction: string
  suspects: readonly Suspect[]
  keyOf: (suspect: Suspect) => string
  renderCard: (suspect: Suspect) => ReactNode
}

/** The question to the voters over two columns of cards. */
export function SuspectWall<Suspect>({
  title,
  instruction,
  suspects,
  keyOf,
  renderCard,
}: SuspectWallProps<Suspect>) {
  const styles = useStyles()
  useAnnouncedChange(instruction)
  const [gridWidth, setGridWidth] = useState(0)
  return (
    <>
      <View style={styles.heading}>
        <FitText role="heading" minScale={0.5} style={styles.title}>
          {title}
        </FitText>
        <Text style={styles.instruction}>{instruction}</Text>
      </View>
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={[styles.scroll, SOFT_TOP]}
        contentContainerStyle={styles.content}
      >
        <View
          style={styles.grid}
          onLayout={({ nativeEvent }) => setGridWidth(nativeEvent.layout.width)}
        >
          {gridWidth > 0 &&
            suspects.map((suspect) => (
              <View key={keyOf(suspect)} style={{ width: (gridWidth - GAP) / 2 }}>
                {renderCard(suspect)}
              </View>
            ))}
        </View>
      </ScrollView>
    </>
  )
}

const useStyles = createStyles(({ colors, isPhone, horizontalPadding }) => ({
  heading: { paddingHorizontal: horizontalPadding },
  title: {
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 32 : 36,
    textAlign: 'center',
  },
  instruction: {
    marginTop: 4,
    color: colors.white,
    fontFamily: fonts.semiBold,
    fontSize: isPhone ? 16 : 18,
    lineHeight: isPhone ? 21 : 24,
    textAlign: 'center',
  },
  // The scroll area has the window's width: rings and pressed cards reach over their cells.
  scroll: { flex: 1, marginTop: 4 },
  content: {
    paddingTop: 16,
    paddingHorizontal: horizontalPadding,
    paddingBottom: isPhone ? 150 : 210,
  },
  // An odd last card stands in the middle.
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: GAP },
}))
