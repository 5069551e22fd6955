import { useState } from 'react'

/** Fires a scene's triggers from outside. One made before the scene is ready is kept, the last one only. */
export interface SceneControl<Trigger extends string> {
  fire(trigger: Trigger): void
  /** For the player: takes over the kept trigger and hears all later ones until it lets go. */
  connect(play: (trigger: Trigger) => void): () => void
}

export function createSceneControl<Trigger extends string>(): SceneControl<Trigger> {
  let kept: Trigger | undefined
  let player: ((trigger: Trigger) => void) | undefined
  return {
    fire(trigger) {
      if (player) player(trigger)
      else kept = trigger
    },
    connect(play) {
      player = play
      const early = kept
      kept = undefined
      if (early !== undefined) play(early)
      return () => {
        if (player === play) player = undefined
      }
    },
  }
}

export function useSceneControl<Trigger extends string>(): SceneControl<Trigger> {
  const [control] = useState(createSceneControl<Trigger>)
  return control
}
