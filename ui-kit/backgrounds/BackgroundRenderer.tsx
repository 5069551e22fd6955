import type { ComponentType } from 'react'
import { CheckedPattern } from './CheckedPattern'
import * as painters from './painters'

interface BackgroundProps {
  definition: { readonly gradientComponent: string; readonly patternOpacity: number }
}

const PAINTERS: Readonly<Record<string, ComponentType | undefined>> = painters

/** Paints one background under a screen's content. */
export function BackgroundRenderer({ definition }: BackgroundProps) {
  const Painter = PAINTERS[definition.gradientComponent]
  if (!Painter) return null
  return (
    <>
      <Painter />
      {definition.patternOpacity !== 0 && <CheckedPattern opacity={definition.patternOpacity} />}
    </>
  )
}
