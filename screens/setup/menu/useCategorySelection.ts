import { router } from 'expo-router'
import { useCallback } from 'react'
import type { Category } from '@/core/categories'
import { setSelectedCategories, store, useAppDispatch, useAppSelector } from '@/core/store'
import { navigateToGameConfiguration } from '@/services/navigation'

/** The chosen categories, in the order of choosing. They outlive the screen and the game. */
export function useCategorySelection() {
  const dispatch = useAppDispatch()
  const selectedCategories = useAppSelector((state) => state.game.selectedCategories)
  const canContinue = selectedCategories.length > 0

  const handleCategoryToggle = useCallback(
    (id: Category) => {
      const selected = store.getState().game.selectedCategories
      dispatch(
        setSelectedCategories(
          selected.includes(id) ? selected.filter((other) => other !== id) : [...selected, id],
        ),
      )
    },
    [dispatch],
  )

  return {
    selectedCategories,
    canContinue,
    handleCategoryToggle,
    handleContinue: () => {
      if (canContinue) navigateToGameConfiguration()
      return canContinue
    },
    handleBackToPlayerSetup: () => router.back(),
    isCategorySelected: (id: Category) => selectedCategories.includes(id),
  }
}
