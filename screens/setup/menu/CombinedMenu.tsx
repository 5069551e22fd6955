/*
 * Lays out the menu page: a header bar, a grid of categories topped by the row of modes, and a
 * Continue button. The mode belongs to the parent and comes in as props, while the chosen
 * categories come from useCategorySelection. Taps on a mode go to the parent first and are then
 * logged. The parent's answer to Continue decides whether the button may be pressed again.
 */
import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { FlatList, View } from 'react-native'
import { getAvailableCategories } from '@/core/categories'
import { getCombinedMenu } from '@/core/experiments'
import type { GameMode } from '@/core/modes'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { AppScreen, BottomActionBar, CategorySelectionHeader } from '@/ui-kit'
import { useListStyle } from '@/ui-kit/BottomActionBar'
import { PASSED_BY_TAB_KEY } from '@/ui-kit/passedByTabKey'
import { useTheme } from '@/ui-kit/theme'
import { useOnce } from '@/ui-kit/useOnce'
import { CategoryTile } from './CategoryTile'
import { CombinedMenuHeader } from './CombinedMenuHeader'
import { useCategorySelection } from './useCategorySelection'

/** The grid of each variant of the menu. */
const COMBINED_MENU_LAYOUTS = { v1: { columns: 3, cellGap: 3 } } as const
/**
 * With room for the button the list ends in 170 points on a phone and 170 + 50 = 220 on a tablet;
 * without it, in 26.
 */
const MENU_LIST_INSETS = { top: 8, bottomWithFooter: 170, bottomWithoutButton: 26 }
/** On a tablet the button stands higher. */
const TABLET_FOOTER_EXTRA = 50

interface CombinedMenuProps {
  modes: readonly GameMode[]
  selectedMode: GameMode
  onSelectMode: (mode: GameMode) => void
  /** False when it led nowhere: the next tap may. */
  onContinue: () => boolean
  onInfoPress: () => void
  /** Given in online rooms only. */
  playersCount?: number
}

/** One page with the modes in a row and the categories in a grid. */
export function CombinedMenu({
  modes,
  selectedMode,
  onSelectMode,
  onContinue,
  onInfoPress,
  playersCount,
}: CombinedMenuProps) {
  const { t } = useTranslation()
  const { horizontalPadding, contentWidth, isPhone } = useTheme()
  const listStyle = useListStyle()
  // Back and Continue share this guard, so they also block each other. Continue releases it when
  // onContinue returns false.
  const once = useOnce()
  // The list also gets selectedCategories as extraData, which is how a FlatList learns that its
  // rows depend on more than data.
  const selection = useCategorySelection()
  const { canContinue } = selection
  // Stays when Continue goes: a list scrolled to its end would jump under the finger.
  const [hasFooterRoom, setHasFooterRoom] = useState(canContinue)
  // Setting state while rendering makes React render again before it paints, so the room is there
  // together with the button. The second condition ends the loop, and nothing sets the state back
  // to false.
  if (canContinue && !hasFooterRoom) setHasFooterRoom(true)

  // Compared with undefined, so a count of 0 still means an online room.
  const isOnline = playersCount !== undefined
  const variant = getCombinedMenu()
  // The column count is also the list's key, since a FlatList cannot change numColumns without
  // mounting anew.
  const { columns, cellGap } = COMBINED_MENU_LAYOUTS[variant]
  // Frozen at the first render: the object keeps its identity, so the effect below logs one
  // showing per mount.
  const [opened] = useState({ variant, online: isOnline })
  useEffect(() => mixpanelService.logEvent('combined_menu_shown', opened), [opened])

  const selectMode = (mode: GameMode) => {
    onSelectMode(mode)
    mixpanelService.logEvent('mode_selected', {
      mode,
      source: isOnline ? 'combined_menu_online' : 'combined_menu',
    })
  }
  // Two gaps are added because the list's side padding is one gap smaller on either side. With a
  // content width of 360 and a gap of 3, a cell is 366 / 3 = 122 wide and its tile 116: three
  // tiles and two spaces of 6 fill the 360 exactly.
  const cell = { width: (contentWidth + 2 * cellGap) / columns, padding: cellGap }

  return (
    <AppScreen background="main">
      <CategorySelectionHeader
        playersCount={playersCount}
        onBackPress={() => once.run(selection.handleBackToPlayerSetup)}
        onInfoPress={onInfoPress}
      />
      <FlatList
        {...PASSED_BY_TAB_KEY}
        key={columns}
        numColumns={columns}
        data={getAvailableCategories()}
        keyExtractor={(category) => category.id}
        extraData={selection.selectedCategories}
        renderItem={({ item }) => (
          <View style={cell}>
            <CategoryTile
              categoryData={item}
              isSelected={selection.isCategorySelected(item.id)}
              onToggle={selection.handleCategoryToggle}
            />
          </View>
        )}
        ListHeaderComponent={
          <CombinedMenuHeader
            cellGap={cellGap}
            selectedCount={selection.selectedCategories.length}
            modes={modes}
            selectedMode={selectedMode}
            onSelectMode={selectMode}
          />
        }
        showsVerticalScrollIndicator={false}
        style={listStyle}
        initialNumToRender={10}
        maxToRenderPerBatch={10}
        updateCellsBatchingPeriod={50}
        windowSize={10}
        removeClippedSubviews={true}
        contentContainerStyle={{
          paddingTop: MENU_LIST_INSETS.top,
          paddingHorizontal: horizontalPadding - cellGap,
          paddingBottom: hasFooterRoom
            ? MENU_LIST_INSETS.bottomWithFooter + (isPhone ? 0 : TABLET_FOOTER_EXTRA)
            : MENU_LIST_INSETS.bottomWithoutButton,
        }}
      />
      <BottomActionBar
        variant="red"
        title={t('common.continue')}
        visible={canContinue}
        onPress={() => once.run(() => onContinue() || once.release())}
      />
    </AppScreen>
  )
}
