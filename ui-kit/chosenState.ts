/** Tells screen readers whether a card is chosen; phones and browsers have different words for it. */
export const chosenState = (isChosen: boolean) => ({
  accessibilityState: { selected: isChosen },
  'aria-pressed': isChosen,
})
