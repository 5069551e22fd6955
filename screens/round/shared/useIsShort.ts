import { useStageSize } from '@/ui-kit/stageSize'

/** Small phones, and most phones' browsers, whose bars take their share. */
const SHORT_BELOW = 700

/** Whether the window has no height to spare. */
export const useIsShort = () => useStageSize().height < SHORT_BELOW

/** Phones on their side. */
const LOW_BELOW = 480

/** Whether things must stand side by side rather than one above the other. */
export const useIsLow = () => useStageSize().height < LOW_BELOW
