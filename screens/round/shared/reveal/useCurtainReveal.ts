import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { Gesture } from 'react-native-gesture-handler'
import {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { HapticFeedbackType, useVibration } from '@/services/vibration'
import { useFullStageSize } from '@/ui-kit/stageSize'
import { useTheme } from '@/ui-kit/theme'
import { useLatest } from '@/ui-kit/useLatest'
import { FALL, isStrongTick, liftFor, revealThreshold, tickAt } from './curtainLift'
import { useLiftWithoutFinger } from './useLiftWithoutFinger'

/** Touches up to this far below the header's upper edge belong to it. */
const HEADER_HEIGHT = 60
const REVEAL_DELAY_MS = 100

/**
 * The curtain over a secret: it follows the finger and falls shut. The role counts as seen shortly
 * after the release of the drag that has lifted it high enough. `onSeen` comes sooner: the curtain is high
 * enough, and may still be held there.
 */
export function useCurtainReveal(onDragStart?: () => void, onSeen?: () => void) {
  const { height } = useFullStageSize()
  const { isPhone, headerTopPadding } = useTheme()
  const headerEnd = headerTopPadding + HEADER_HEIGHT
  const { triggerVibration } = useVibration()
  const { isRoleRevealed, progress, reset } = useReveal(onSeen)
  const threshold = revealThreshold(height, isPhone)

  /** 0 while closed, negative while lifted. */
  const curtainOffset = useSharedValue(0)
  const gestureStartOffset = useSharedValue(0)
  const isIgnored = useSharedValue(false)
  const lastTick = useSharedValue(0)
  const hasReachedThreshold = useSharedValue(false)
  const thresholdReachedThisGesture = useSharedValue(false)

  const withoutFinger = useLiftWithoutFinger(curtainOffset, () => {
    hasReachedThreshold.set(true)
    progress({ hasSeen: true })
  })
  const { letGo } = withoutFinger

  const latestDragStart = useLatest(onDragStart)

  const panGesture = useMemo(() => {
    const startDrag = () => {
      progress({ isDragging: true })
      letGo()
      latestDragStart.current?.()
    }
    return Gesture.Pan()
      .onStart(({ absoluteY }) => {
        isIgnored.set(absoluteY <= headerEnd)
        if (isIgnored.get()) return
        cancelAnimation(curtainOffset)
        gestureStartOffset.set(curtainOffset.get())
        lastTick.set(0)
        thresholdReachedThisGesture.set(false)
        scheduleOnRN(startDrag)
      })
      .onUpdate(({ absoluteY, translationY }) => {
        if (isIgnored.get() || absoluteY <= headerEnd) return
        const lift = liftFor(-(gestureStartOffset.get() + translationY), height)
        curtainOffset.set(-lift)

        const tick = tickAt(lift)
        if (tick > lastTick.get()) {
          lastTick.set(tick)
          const { Selection, Light } = HapticFeedbackType
          scheduleOnRN(triggerVibration, isStrongTick(lift, height) ? Selection : Light)
        }
        if (lift > threshold && !hasReachedThreshold.get()) {
          hasReachedThreshold.set(true)
          thresholdReachedThisGesture.set(true)
          scheduleOnRN(progress, { hasSeen: true })
        }
      })
      .onEnd(() => {
        scheduleOnRN(progress, { isDragging: false })
        if (thresholdReachedThisGesture.get()) {
          thresholdReachedThisGesture.set(false)
          scheduleOnRN(triggerVibration, HapticFeedbackType.Medium)
        }
        curtainOffset.set(withSpring(0, FALL))
      })
  }, [
    height,
    headerEnd,
    threshold,
    triggerVibration,
    progress,
    letGo,
    curtainOffset,
    gestureStartOffset,
    isIgnored,
    lastTick,
    hasReachedThreshold,
    thresholdReachedThisGesture,
  ])

  const curtainAnimatedStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: curtainOffset.get() }],
  }))

  const resetState = useCallback(() => {
    reset()
    letGo()
    hasReachedThreshold.set(false)
    thresholdReachedThisGesture.set(false)
    lastTick.set(0)
    curtainOffset.set(0)
  }, [reset, letGo, hasReachedThreshold, thresholdReachedThisGesture, lastTick, curtainOffset])

  const autoReveal = () => {
    if (!hasReachedThreshold.get()) withoutFinger.liftForAWhile()
  }

  return {
    panGesture,
    curtainAnimatedStyle,
    isRoleRevealed,
    resetState,
    autoReveal,
    withoutFinger,
  }
}

interface RevealProgress {
  readonly isDragging: boolean
  readonly hasSeen: boolean
}

const UNTOUCHED: RevealProgress = { isDragging: false, hasSeen: false }

/** Turns true a moment after the secret was seen and the finger has let go; redraws only then. */
function useReveal(onSeen?: () => void) {
  const [isRoleRevealed, setIsRoleRevealed] = useState(false)
  const state = useRef(UNTOUCHED)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const latestSeen = useLatest(onSeen)

  const progress = useCallback((step: Partial<RevealProgress>) => {
    state.current = { ...state.current, ...step }
    if (step.hasSeen) latestSeen.current?.()
    clearTimeout(timer.current)
    if (state.current.hasSeen && !state.current.isDragging) {
      timer.current = setTimeout(() => setIsRoleRevealed(true), REVEAL_DELAY_MS)
    }
  }, [])
  const reset = useCallback(() => {
    clearTimeout(timer.current)
    state.current = { ...state.current, hasSeen: false }
    setIsRoleRevealed(false)
  }, [])
  useEffect(() => () => clearTimeout(timer.current), [])

  return { isRoleRevealed, progress, reset }
}
