/** Shares of the screen's height. */
const FOLLOWS_FINGER_UP_TO = 0.35
const HIGHEST_LIFT = 0.6
const PHONE_THRESHOLD = 0.2
const TABLET_THRESHOLD = 0.12
const STRONG_TICKS_ABOVE = 0.45

/** How much of the finger's way the curtain follows once it grows heavy. */
const HEAVY_SHARE = 0.4
const TICK_EVERY = 10

export const AUTO_LIFT = FOLLOWS_FINGER_UP_TO
export const FALL = { damping: 48, stiffness: 260, mass: 1 }

/** How high the curtain hangs when the finger has gone `travel` up from where it was closed. */
export function liftFor(travel: number, screenHeight: number): number {
  'worklet'
  const easy = screenHeight * FOLLOWS_FINGER_UP_TO
  const lift = travel > easy ? easy + (travel - easy) * HEAVY_SHARE : travel
  return Math.min(Math.max(lift, 0), screenHeight * HIGHEST_LIFT)
}

/** Lifted higher than this, the curtain has shown what lies under it. */
export function revealThreshold(screenHeight: number, isPhone: boolean): number {
  return screenHeight * (isPhone ? PHONE_THRESHOLD : TABLET_THRESHOLD)
}

/** The number of the tick that the finger feels at this height. */
export function tickAt(lift: number): number {
  'worklet'
  return Math.floor(lift / TICK_EVERY)
}

export function isStrongTick(lift: number, screenHeight: number): boolean {
  'worklet'
  return lift > screenHeight * STRONG_TICKS_ABOVE
}
