/** Lets a screen reader's user lift the curtain: their finger's movements belong to the reader. */
export function liftWithoutFinger(onLift: () => void) {
  return {
    accessible: true,
    role: 'button',
    accessibilityActions: [{ name: 'activate' }],
    onAccessibilityAction: onLift,
  } as const
}
