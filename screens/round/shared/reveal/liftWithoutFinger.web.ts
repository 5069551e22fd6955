/** Lets those who play with a keyboard or a screen reader lift the curtain. */
export function liftWithoutFinger(onLift: () => void) {
  return {
    role: 'button',
    tabIndex: 0,
    // A finger drags. Only a real press counts clicks: keys and screen readers leave them at 0.
    onClick: ({ detail }: { detail: number }) => {
      if (detail === 0) onLift()
    },
  } as const
}
