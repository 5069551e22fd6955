/*
 * Draws one category as a card with its picture, its name and a ring that tells whether it is
 * chosen. It holds no choice of its own: a tap reports the id, and the new isSelected comes back
 * through the props.
 */
import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { Image, View } from 'react-native'
import type { Category, CategoryData } from '@/core/categories'
import { fonts, withAlpha } from '@/core/palette'
import { AnimatedCard } from '@/ui-kit'
import { chosenState } from '@/ui-kit/chosenState'
import { FitText } from '@/ui-kit/FitText'
import { createStyles } from '@/ui-kit/theme'
import { categoryNameKey } from './categoryNameKey'

interface CategoryTileProps {
  categoryData: CategoryData
  isSelected: boolean
  /**
   * Takes the id, so that one function can serve every tile instead of a new closure for each.
   */
  onToggle: (id: Category) => void
}

/**
 * With memo, a toggle redraws just the tiles whose isSelected changed, provided that categoryData
 * and onToggle keep their identity between renders.
 */
export const CategoryTile = memo(function CategoryTile({
  categoryData: { id, image },
  isSelected,
  onToggle,
}: CategoryTileProps) {
  const { t, i18n } = useTranslation()
  const styles = useStyles()
  return (
    <AnimatedCard
      {...chosenState(isSelected)}
      marginBottom={0}
      onPress={() => onToggle(id)}
      style={styles.card}
    >
      <View style={styles.body}>
        <Image source={image} resizeMode="contain" style={styles.image} />
        <FitText lines={2} minScale={0.6} style={styles.name}>
          {t(categoryNameKey(id, i18n.language))}
        </FitText>
      </View>
      <View style={isSelected ? styles.selectedRing : styles.ring} />
    </AnimatedCard>
  )
})

/**
 * The rings add their outset to this radius, 24 + 1 and 24 + 2, so that their corners run parallel
 * to the card's.
 */
const RADIUS = 24

/**
 * Both rings are positioned absolutely, so going from a 2 to a 4 point border never shifts the
 * picture or the name.
 */
const useStyles = createStyles(({ colors, isPhone }) => ({
  card: { borderRadius: RADIUS },
  body: {
    height: isPhone ? 129 : 155,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    paddingHorizontal: 3,
    borderRadius: RADIUS,
    backgroundColor: withAlpha(colors.violet950, 0.6),
  },
  image: { width: isPhone ? 84 : 98, height: isPhone ? 72 : 84 },
  name: {
    alignSelf: 'stretch',
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 14 : 16,
    lineHeight: isPhone ? 16 : 19,
    textAlign: 'center',
  },
  ring: {
    position: 'absolute',
    inset: -1,
    borderWidth: 2,
    borderRadius: RADIUS + 1,
    borderColor: withAlpha(colors.white, 0.3),
    pointerEvents: 'none',
  },
  selectedRing: {
    position: 'absolute',
    inset: -2,
    borderWidth: 4,
    borderRadius: RADIUS + 2,
    borderColor: colors.white,
    pointerEvents: 'none',
  },
}))
