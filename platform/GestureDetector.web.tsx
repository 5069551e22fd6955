import type { ComponentProps } from 'react'
import { GestureDetector as Detector } from 'react-native-gesture-handler'

/** Nearer to where it began, a touch may still be a tap. */
const DRAG_BEGINS_AT = 10

/**
 * Chrome takes a quick drag for a scroll that runs on, and the next tap only ends that: the button
 * under it does nothing. Unless the page refuses the scroll.
 */
export function GestureDetector(props: ComponentProps<typeof Detector>) {
  return (
    <div
      ref={props.touchAction === 'pan-y' ? refuseSidewaysScroll : refuseScroll}
      style={{ display: 'contents' }}
    >
      <Detector {...props} />
    </div>
  )
}

const refuseScroll = refusal((x, y) => Math.max(x, y))
const refuseSidewaysScroll = refusal((x, y) => (x > y ? x : 0))

function refusal(draggedBy: (x: number, y: number) => number) {
  return (element: HTMLElement | null) => {
    // Chrome asks the page only over the box of an element that listens. This one has no box, and that of a
    // child may be covered. So the parent listens, too.
    const box = element?.parentElement
    const beAsked = () => {}
    box?.addEventListener('touchmove', beAsked, { passive: false })

    let start: Touch | undefined
    element?.addEventListener(
      'touchstart',
      ({ touches }) => {
        start = touches[0]
      },
      { passive: true },
    )
    element?.addEventListener(
      'touchmove',
      (event) => {
        const touch = event.touches[0]
        if (!start || !touch || !event.cancelable) return
        const x = Math.abs(touch.clientX - start.clientX)
        const y = Math.abs(touch.clientY - start.clientY)
        if (draggedBy(x, y) > DRAG_BEGINS_AT) event.preventDefault()
      },
      { passive: false },
    )
    return () => box?.removeEventListener('touchmove', beAsked)
  }
}
