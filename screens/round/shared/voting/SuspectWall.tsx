import { type ReactNode, useState } from 'react'
import { ScrollView, View } from 'react-native'
import { fonts } from '@/core/palette'
import { useBarHeight, useListStyle } from '@/ui-kit/BottomActionBar'
import { FitText } from '@/ui-kit/FitText'
import { PASSED_BY_TAB_KEY } from '@/ui-kit/passedByTabKey'
import { Text } from '@/ui-kit/Text'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { useAnnouncedChange } from '@/ui-kit/useAnnounced'
import { COLUMNS, cardSize, GAP } from './wall'

const AIR = { above: 16, below: 14 }

interface SuspectWallProps<Suspect> {
  title: string
  instruction: string
  suspects: readonly Suspect[]
  keyOf: (suspect: Suspect) => string
  renderCard: (suspect: Suspect, height?: number) => ReactNode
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
  const { horizontalPadding, isLow } = useTheme()
  const listStyle = useListStyle()
  const paddingBottom = AIR.below + useBarHeight()
  const [area, setArea] = useState({ width: 0, height: 0 })
  const card = cardSize(suspects.length, {
    width: area.width - 2 * horizontalPadding,
    height: area.height - AIR.above - paddingBottom,
  })
  return (
    <>
      <View style={styles.heading}>
        <FitText role="heading" minScale={0.5} style={styles.title}>
          {title}
        </FitText>
        {!isLow && <Text style={styles.instruction}>{instruction}</Text>}
      </View>
      <ScrollView
        {...PASSED_BY_TAB_KEY}
        showsVerticalScrollIndicator={false}
        style={[styles.scroll, listStyle]}
        contentContainerStyle={[styles.content, { paddingBottom }]}
        onLayout={({ nativeEvent }) => setArea(nativeEvent.layout)}
      >
        {area.width > 0 && (
          <View style={[styles.grid, { width: COLUMNS * card.width + GAP }]}>
            {suspects.map((suspect) => (
              <View key={keyOf(suspect)} style={{ width: card.width }}>
                {renderCard(suspect, card.height)}
              </View>
            ))}
          </View>
        )}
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
  content: { alignItems: 'center', paddingTop: AIR.above },
  // An odd last card stands in the middle.
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: GAP },
}))
