/*
 * Draws the top of the menu: the row of mode tiles, and under it the heading with the number of
 * chosen categories. The selected mode decides the tile widths as well as the end of the row to
 * scroll to, so a tap that changes the mode resizes the tiles first and moves the row a frame
 * later. Right-to-left languages get a reversed row inside a scroll view that itself stays left to
 * right.
 */
import { useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, View } from 'react-native'
import { modeTileImages } from '@/core/artwork'
import type { GameMode } from '@/core/modes'
import { fonts, headingShadow } from '@/core/palette'
import { useIsRTL } from '@/services/language/direction'
import { FitText } from '@/ui-kit/FitText'
import { LEFT_TO_RIGHT } from '@/ui-kit/leftToRight'
import { PASSED_BY_TAB_KEY } from '@/ui-kit/passedByTabKey'
import { SOFT_SIDES } from '@/ui-kit/softEdges'
import { useWings } from '@/ui-kit/stageSize'
import { Text } from '@/ui-kit/Text'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { ModeTile } from './ModeTile'
import { getEdgeOfSelection, getTileWidths, TILE_GAP } from './modeRow'

interface CombinedMenuHeaderProps {
  /** Free space around every tile of the grid below. */
  cellGap: number
  selectedCount: number
  modes: readonly GameMode[]
  selectedMode: GameMode
  onSelectMode: (mode: GameMode) => void
}

/**
 * The header makes up for the grid's cell gap. Its side margins restore what the list's padding
 * gave away, and the space below is 20 less the gap because the tiles bring that gap themselves:
 * with 3, 17 + 3.
 */
export function CombinedMenuHeader({
  cellGap,
  selectedCount,
  modes,
  selectedMode,
  onSelectMode,
}: CombinedMenuHeaderProps) {
  const { t } = useTranslation()
  const { isPhone, contentWidth } = useTheme()
  const styles = useStyles()
  // Since the scroll view is held left to right, the order is turned by row-reverse, and the
  // wrapper of each tile sets the real direction again for the texts and the start and end sides
  // within.
  const isRTL = useIsRTL()
  const isOnStage = useWings() > 0
  // Three modes scroll on a phone; two modes, or any number on a tablet, stand still.
  const scrolls = isPhone && modes.length > 2
  // One width per mode, matched to the tiles by index, so both must come from the same modes
  // array.
  const widths = getTileWidths({ modes, selectedMode, contentWidth, scrolls })
  const edge = getEdgeOfSelection(modes, selectedMode, isRTL)
  // A null edge leaves the row where it is, which is what a row that does not scroll needs.
  const row = useScrollToEdge(scrolls ? edge : null)

  return (
    // The heading stands below the modes, but is read before them: so nobody misses that there are any.
    <View style={[styles.header, { marginHorizontal: cellGap, marginBottom: 20 - cellGap }]}>
      <View style={styles.titleRow}>
        <FitText role="heading" style={styles.title}>
          {t('category_selection.title')}
        </FitText>
        <View style={styles.selected}>
          <View style={styles.pill}>
            <Text style={styles.count}>{selectedCount}</Text>
          </View>
          <Text style={styles.selectedLabel}>{t('combined_menu.selected')}</Text>
        </View>
      </View>
      <ScrollView
        {...PASSED_BY_TAB_KEY}
        ref={row}
        horizontal={true}
        scrollEnabled={scrolls}
        showsHorizontalScrollIndicator={false}
        snapToOffsets={scrolls ? [0] : undefined}
        decelerationRate="fast"
        style={[styles.row, LEFT_TO_RIGHT, isOnStage && SOFT_SIDES]}
        contentContainerStyle={[styles.rowContent, isRTL && styles.reversed]}
      >
        {modes.map((mode, index) => (
          <View key={mode} style={{ direction: isRTL ? 'rtl' : 'ltr' }}>
            <ModeTile
              mode={mode}
              title={t(`combined_menu.${mode}_title`)}
              description={t(`combined_menu.${mode}_desc`)}
              image={modeTileImages[mode]}
              isSelected={mode === selectedMode}
              onPress={() => onSelectMode(mode)}
              badge={mode === 'questions' ? t('combined_menu.new_badge') : undefined}
              width={widths[index] ?? 0}
            />
          </View>
        ))}
      </ScrollView>
    </View>
  )
}

/** Keeps a chosen tile at either end of the row wholly in view. The first time it is simply there. */
function useScrollToEdge(edge: 'left' | 'right' | null) {
  const row = useRef<ScrollView>(null)
  // Cleared on the first run even if there is no edge yet, so a row that opens on a middle tile
  // animates its first move.
  const isFirst = useRef(true)
  useEffect(() => {
    const animated = !isFirst.current
    isFirst.current = false
    if (!edge) return undefined
    // By the next frame the row has its new width.
    const frame = requestAnimationFrame(() => {
      // With the scroll view running left to right, the end is the right side in every language
      // and x: 0 the left.
      if (edge === 'right') row.current?.scrollToEnd({ animated })
      else row.current?.scrollTo({ x: 0, animated })
    })
    // Drops a scroll still waiting when the edge changes again or the header goes away.
    return () => cancelAnimationFrame(frame)
  }, [edge])
  return row
}

/**
 * The row's negative side margins let it reach past the content's padding, and rowContent puts the
 * same padding back inside, so tiles line up with the heading at rest yet scroll out to the sides.
 * Vertically the padding gives overhanging badges and rings room within the clipping scroll view,
 * and the negative margins take back 9 of the 28 points above and all 18 below.
 */
const useStyles = createStyles(({ colors, isPhone, horizontalPadding }) => ({
  header: { flexDirection: 'column-reverse' },
  // The row always runs from the left, so that one way of scrolling serves both directions.
  row: {
    flexGrow: 0,
    marginTop: -9,
    marginBottom: -18,
    marginHorizontal: -horizontalPadding,
  },
  rowContent: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: TILE_GAP,
    paddingTop: 28,
    paddingBottom: 18,
    paddingHorizontal: horizontalPadding,
  },
  reversed: { flexDirection: 'row-reverse' },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
    marginTop: 20,
  },
  title: {
    flexShrink: 1,
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 24 : 28,
    ...headingShadow(colors.red900),
  },
  selected: { flexShrink: 0, flexDirection: 'row', alignItems: 'center', gap: 6 },
  pill: {
    minWidth: 56,
    paddingHorizontal: 12,
    alignItems: 'center',
    borderRadius: 30,
    backgroundColor: colors.white,
  },
  count: {
    color: colors.black,
    fontFamily: fonts.extraBold,
    fontSize: 16,
    lineHeight: 22,
    fontVariant: ['tabular-nums'],
  },
  selectedLabel: { color: colors.white, fontFamily: fonts.semiBold, fontSize: 14, lineHeight: 22 },
}))
