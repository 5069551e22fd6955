import { act, render } from '@testing-library/react-native'
import { State } from 'react-native-gesture-handler'
import { fireGestureHandler } from 'react-native-gesture-handler/jest-utils'
import { VibrationProvider } from '@/services/vibration'
import { DraggableCurtain } from '@/ui-kit/DraggableCurtain'
import { useCurtainReveal } from './useCurtainReveal'

// The test screen is 1334 points high: a role counts as seen from 267 up.
const FOOT = 1200
const HIGH = 400
const LOW = 200

let curtain: ReturnType<typeof useCurtainReveal>

function Curtain() {
  curtain = useCurtainReveal()
  return <DraggableCurtain {...curtain} backgroundColor="red" />
}

/** A finger that goes up from the foot of the screen and lets go. */
async function drag(lift: number) {
  const at = (translationY: number) => ({ absoluteY: FOOT + translationY, translationY })
  await act(async () => {
    fireGestureHandler(curtain.panGesture, [
      { state: State.BEGAN, ...at(0) },
      { state: State.ACTIVE, ...at(0) },
      { ...at(-lift) },
      { state: State.END, ...at(-lift) },
    ])
  })
}

const wait = (ms: number) => act(() => new Promise((resolve) => setTimeout(resolve, ms)))

beforeEach(() => {
  render(
    <VibrationProvider>
      <Curtain />
    </VibrationProvider>,
  )
})

test.each([
  ['a high lift shows the role', HIGH, true],
  ['a low lift shows too little', LOW, false],
])('%s, once the finger has let go', async (_what, lift, isSeen) => {
  await drag(lift)
  expect(curtain.isRoleRevealed).toBe(false)
  await wait(200)
  expect(curtain.isRoleRevealed).toBe(isSeen)
})

test('the curtain can show a role without a finger, and forget that it did', async () => {
  act(() => curtain.autoReveal())
  await wait(200)
  expect(curtain.isRoleRevealed).toBe(true)
  act(() => curtain.resetState())
  expect(curtain.isRoleRevealed).toBe(false)
})
