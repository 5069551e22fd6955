import { useCallback, useEffect, useRef } from 'react'
import type { ViewStyle } from 'react-native'
import {
  type AnimatedStyle,
  Easing,
  type EasingFunction,
  type EasingFunctionFactory,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { useFullStageSize } from './stageSize'
import { useLatest } from './useLatest'

const FADE = { duration: 200 }
const VIEW_CHANGE = { duration: 240 }
const CLOSES_FASTER_BY_MS = 50

type Curve = EasingFunction | EasingFunctionFactory
type Callback = () => void

interface ModalAnimationOptions {
  /** How far below its place the sheet waits. */
  distance?: number
  /** Length of the opening slide in ms. */
  duration?: number
  easing?: Curve
  closeEasing?: Curve
}

export interface ModalAnimation {
  /** Vertical offset of the sheet. */
  slideAnim: SharedValue<number>
  /** The sheet at that offset. */
  slideStyle: AnimatedStyle<ViewStyle>
  /** Opacity of the backdrop. */
  fadeAnim: SharedValue<number>
  /** Horizontal offset of a row of views. */
  translateX: SharedValue<number>
  /** Slides the sheet away, then tells the owner, then runs the callback. */
  handleClose: (callback?: Callback) => void
  /** "left" brings in the view that lies to the right, and the other way round. */
  navigateToView: (view: 'default' | 'left' | 'right') => void
}

const DEFAULT_EASING = Easing.inOut(Easing.quad)

/** The shared motion of sheets. It draws nothing itself. */
export function useModalAnimation(
  visible: boolean,
  onClose: Callback,
  {
    distance = 650,
    duration = 240,
    easing = DEFAULT_EASING,
    closeEasing = easing,
  }: ModalAnimationOptions = {},
): ModalAnimation {
  const { width } = useFullStageSize()
  const slideAnim = useSharedValue(distance)
  const fadeAnim = useSharedValue(0)
  const translateX = useSharedValue(0)
  const slideStyle = useAnimatedStyle(() => ({ transform: [{ translateY: slideAnim.get() }] }))
  const owner = useLatest(onClose)
  const opening = useLatest({ distance, duration, easing })
  /** What waits for the end of the closing slide; null while none runs. */
  const closing = useRef<Callback[] | null>(null)

  const finishClosing = useCallback(() => {
    const callbacks = closing.current
    if (!callbacks) return
    closing.current = null
    owner.current()
    for (const callback of callbacks) callback()
  }, [])

  useEffect(() => {
    if (!visible) {
      translateX.set(0)
      return
    }
    finishClosing()
    const { distance: from, ...slide } = opening.current
    slideAnim.set(from)
    fadeAnim.set(0)
    slideAnim.set(withTiming(0, slide))
    fadeAnim.set(withTiming(1, FADE))
  }, [visible, slideAnim, fadeAnim, translateX, finishClosing])

  const handleClose = useCallback(
    (callback?: Callback) => {
      // A second tap on the way out joins the closing that already runs.
      if (closing.current) {
        if (callback) closing.current.push(callback)
        return
      }
      closing.current = callback ? [callback] : []
      const slide = { duration: duration - CLOSES_FASTER_BY_MS, easing: closeEasing }
      slideAnim.set(withTiming(distance, slide, () => scheduleOnRN(finishClosing)))
      fadeAnim.set(withTiming(0, FADE))
    },
    [slideAnim, fadeAnim, distance, duration, closeEasing, finishClosing],
  )

  const navigateToView = useCallback<ModalAnimation['navigateToView']>(
    (view) => {
      const offset = { default: 0, left: -width, right: width }[view]
      translateX.set(withTiming(offset, VIEW_CHANGE))
    },
    [translateX, width],
  )

  return { slideAnim, slideStyle, fadeAnim, translateX, handleClose, navigateToView }
}
