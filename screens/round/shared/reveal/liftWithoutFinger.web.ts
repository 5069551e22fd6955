import { isByFinger } from '@/platform/tap'

/** Lets those who play with a keyboard or a screen reader lift the curtain. A finger drags. */
export function liftWithoutFinger(onLift: () => void) {
  return {
    role: 'button',
    tabIndex: 0,
    onClick: ({ nativeEvent }: { nativeEvent: MouseEvent }) => {
      if (!isByFinger(nativeEvent)) onLift()
    },
  } as const
}
