import { Component, type ReactNode, useCallback, useEffect, useRef, useState } from 'react'
import {
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { Easing, useReducedMotion, useSharedValue, withTiming } from 'react-native-reanimated'
import { LEFT_TO_RIGHT } from '../leftToRight'
import { drawing } from './drawing'
import { gift } from './gift'
import { SceneParts } from './SceneParts'
import { type Chapter, picturesOf, type Scene } from './scene'
import type { SceneControl } from './sceneControl'
import { suspense } from './suspense'
import { swipeHand } from './swipeHand'

/** The moving scenes and the triggers that each one knows. */
interface SceneTriggers {
  /** A hand that shows how to swipe up; starts again every 3666 ms. */
  'swipe-hand': never
  /** "Gift": the gift drops in and waits. "Clown": a clown springs from it. */
  gift: 'Gift' | 'Clown'
  /** Three friends who draw on one sheet, a line each. */
  drawing: never
  /** The imposter, who looks left and right over the card below him. */
  suspense: never
}

type SceneName = keyof SceneTriggers

const scenes: Readonly<Record<SceneName, Scene>> = {
  'swipe-hand': swipeHand,
  gift,
  drawing,
  suspense,
}

interface ScenePlayerProps<Name extends SceneName> {
  scene: Name
  /** While false, the running pass ends and no new one begins. */
  playing?: boolean
  control?: SceneControl<SceneTriggers[Name]>
  /** The box that the scene fits into, keeping its proportions. */
  style?: StyleProp<ViewStyle>
}

/** Plays a scene in its box. A scene that can't be shown leaves the box empty. */
export function ScenePlayer<Name extends SceneName>({
  scene: name,
  playing = true,
  control,
  style,
}: ScenePlayerProps<Name>) {
  const scene = scenes[name]
  const [box, setBox] = useState({ width: 0, height: 0 })
  const [failed, setFailed] = useState(false)
  const { ready, onLoad } = useLoading(scene)
  const { clock, play } = useChapters(playing)

  const { opening, chapters } = scene
  useEffect(() => {
    if (ready && playing && opening) play(opening)
  }, [ready, playing, opening, play])
  useEffect(() => {
    if (!ready) return undefined
    return control?.connect((trigger) => {
      const chapter = chapters?.[trigger]
      if (chapter) play(chapter)
    })
  }, [ready, chapters, control, play])

  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setBox({ width: layout.width, height: layout.height })
  const onError = useCallback(() => setFailed(true), [])

  return (
    <View style={[style, styles.untouched]} aria-hidden>
      <View style={[styles.box, LEFT_TO_RIGHT]} onLayout={onLayout}>
        {!failed && box.width > 0 && (
          <EmptyWhenBroken>
            <View style={[fitted(scene, box), !ready && styles.hidden]}>
              <SceneParts
                parts={scene.parts}
                clock={clock}
                size={scene.size}
                onLoad={onLoad}
                onError={onError}
              />
            </View>
          </EmptyWhenBroken>
        )}
      </View>
    </View>
  )
}

function fitted({ size, stands }: Scene, box: { width: number; height: number }) {
  const [width, height] = size
  const scale = Math.min(box.width / width, box.height / height)
  const free = box.height - height * scale
  return {
    width,
    height,
    left: (box.width - width * scale) / 2,
    top: stands === 'foot' ? free : free / 2,
    transform: [{ scale }],
    transformOrigin: '0px 0px',
  }
}

/** Ready when all pictures have come. */
function useLoading(scene: Scene) {
  const [ready, setReady] = useState(false)
  const missing = useRef(picturesOf(scene.parts).length)
  const onLoad = useCallback(() => {
    missing.current -= 1
    if (missing.current === 0) setReady(true)
  }, [])
  return { ready, onLoad }
}

/** Moves the scene's clock through a chapter, again and again while `playing`. */
function useChapters(playing: boolean) {
  const still = useReducedMotion()
  const clock = useSharedValue(0)
  const [pass, setPass] = useState<{ chapter: Chapter; from: number }>()

  const play = useCallback((chapter: Chapter) => setPass({ chapter, from: chapter.from }), [])

  useEffect(() => {
    if (!pass) return
    const { chapter, from } = pass
    if (still) {
      clock.set(chapter.best)
      return
    }
    clock.set(from)
    clock.set(
      withTiming(chapter.end, {
        duration: chapter.end - from,
        easing: Easing.linear,
      }),
    )
  }, [pass, still, clock])

  useEffect(() => {
    const again = pass?.chapter.again
    if (!pass || again === undefined || still || !playing) return undefined
    const { chapter, from } = pass
    const timer = setTimeout(() => setPass({ chapter, from: again }), chapter.end - from)
    return () => clearTimeout(timer)
  }, [pass, still, playing])

  return { clock, play }
}

class EmptyWhenBroken extends Component<{ children: ReactNode }, { broken: boolean }> {
  override state = { broken: false }
  static getDerivedStateFromError() {
    return { broken: true }
  }
  override render() {
    return this.state.broken ? null : this.props.children
  }
}

const styles = StyleSheet.create({
  untouched: { pointerEvents: 'none' },
  // Left stays left in languages that run the other way, since pictures aren't mirrored.
  box: { position: 'absolute', inset: 0 },
  hidden: { opacity: 0 },
})
