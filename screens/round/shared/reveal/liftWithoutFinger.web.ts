/** Lets those who play with a keyboard or a screen reader lift the curtain. */
export function liftWithoutFinger(onLift: () => void) {
  return {
    role: 'button',
    tabIndex: 0,
    onKeyDown: ({ key }: { key: string }) => {
      if (key === 'Enter' || key === ' ') onLift()
    },
    // Only a real press counts clicks.
    onClick: ({ detail }: { detail: number }) => {
      if (detail === 0) onLift()
    },
  } as const
}
