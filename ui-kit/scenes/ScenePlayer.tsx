import type { StyleProp, ViewStyle } from 'react-native'
import { View } from 'react-native'
import type { SceneControl } from './sceneControl'

/** The moving scenes and the triggers that each one knows. */
export interface SceneTriggers {
  /** A hand that shows how to swipe up; starts again every 3666 ms. */
  'swipe-hand': never
  /** "Gift": the gift drops in and waits. "Clown": a clown springs from it. */
  gift: 'Gift' | 'Clown'
  /** Two friends who draw on one sheet in turns. */
  drawing: never
  /** The imposter, who looks left and right over the card below him. */
  suspense: never
}

export type SceneName = keyof SceneTriggers

export interface ScenePlayerProps<Name extends SceneName> {
  scene: Name
  /** While false, the running pass ends and no new one begins. */
  playing?: boolean
  control?: SceneControl<SceneTriggers[Name]>
  /** The box that the scene fits into; it keeps its proportions and stands at the box's foot. */
  style?: StyleProp<ViewStyle>
}

/** Plays a scene in its box. A scene that can't be shown leaves the box empty. */
export function ScenePlayer<Name extends SceneName>({ style }: ScenePlayerProps<Name>) {
  return <View style={style} pointerEvents="none" />
}
