import type { ComponentType } from 'react'
import { CheckedPattern } from './CheckedPattern'
import * as painters from './painters'

const PAINTERS = painters satisfies Readonly<Record<string, ComponentType>>

interface BackgroundProps {
  definition: {
    readonly gradientComponent: keyof typeof PAINTERS
    readonly patternOpacity: number
  }
}

/** Paints one background under a screen's content. */
export function BackgroundRenderer({ definition }: BackgroundProps) {
  const Painter = PAINTERS[definition.gradientComponent]
  return (
    <>
      <Painter />
      {definition.patternOpacity !== 0 && <CheckedPattern opacity={definition.patternOpacity} />}
    </>
  )
}
