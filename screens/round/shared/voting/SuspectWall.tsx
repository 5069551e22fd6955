import { type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { fonts } from '@/core/palette'
import { useBarHeight } from '@/ui-kit/BottomActionBar'
import { FitText } from '@/ui-kit/FitText'
import { ListUnderBar } from '@/ui-kit/ListUnderBar'
import { VOTE_CARD_RATIO } from '@/ui-kit/PlayerVoteCard'
import { SOFT_TOP } from '@/ui-kit/softEdges'
import { Text } from '@/ui-kit/Text'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { useAnnouncedChange } from '@/ui-kit/useAnnounced'

const GAP = 16
const ABOVE_CARDS = 16

const NARROWEST_SHARE = 0.75

/** Where it takes little, two rows stand above the button: a group of four sees all its names. */
function widthForTwoRows(fullWidth: number, height: number) {
  const width = (height - GAP) * VOTE_CARD_RATIO + GAP
  return Math.min(fullWidth, Math.max(width, fullWidth * NARROWEST_SHARE))
}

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
  const { isPhone, isShort, horizontalPadding } = useTheme()
  const [area, setArea] = useState({ width: 0, height: 0 })
  const fullWidth = area.width - 2 * horizontalPadding
  const freeHeight = area.height - ABOVE_CARDS - useBarHeight()
  // On short phones the cards themselves are lower.
  const gridWidth = isPhone && isShort ? fullWidth : widthForTwoRows(fullWidth, freeHeight)
  return (
    <>
      <View style={styles.heading}>
        <FitText role="heading" minScale={0.5} style={styles.title}>
          {title}
        </FitText>
        <Text style={styles.instruction}>{instruction}</Text>
      </View>
      <ListUnderBar
        showsVerticalScrollIndicator={false}
        style={[styles.scroll, SOFT_TOP]}
        contentContainerStyle={styles.content}
        onLayout={({ nativeEvent }) => setArea(nativeEvent.layout)}
      >
        {area.width > 0 && (
          <View style={[styles.grid, { width: gridWidth }]}>
            {suspects.map((suspect) => (
              <View key={keyOf(suspect)} style={{ width: (gridWidth - GAP) / 2 }}>
                {renderCard(suspect)}
              </View>
            ))}
          </View>
        )}
      </ListUnderBar>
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
    alignItems: 'center',
    paddingTop: ABOVE_CARDS,
    paddingHorizontal: horizontalPadding,
    paddingBottom: isPhone ? 150 : 210,
  },
  // An odd last card stands in the middle.
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: GAP },
}))
