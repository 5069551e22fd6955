import type { ImageSourcePropType } from 'react-native'
import type { Frame } from './frames'
import type { Track } from './track'

export interface Motion {
  readonly x?: Track
  readonly y?: Track
  /** In degrees. */
  readonly turn?: Track
  readonly scale?: Track
  readonly scaleX?: Track
  readonly scaleY?: Track
  readonly opacity?: Track
}

interface Moving {
  readonly motion?: Motion
  /** The point that stays in place while the part turns or grows, in the scene's points. */
  readonly pivot?: readonly [x: number, y: number]
}

export interface PicturePart extends Moving {
  readonly kind: 'picture'
  readonly source: ImageSourcePropType
  readonly frame: Frame
}

export interface GroupPart extends Moving {
  readonly kind: 'group'
  readonly parts: readonly Part[]
}

/** A line that is being drawn. */
export interface StrokePart {
  readonly kind: 'stroke'
  readonly path: string
  readonly length: number
  readonly color: string
  readonly width: number
  /** The drawn share of the line. */
  readonly drawn: Track
  readonly opacity?: Track
}

export type Part = PicturePart | GroupPart | StrokePart

/** A stretch of a scene's time: played from `from` to `end`, then again from `again`, if there is one. */
export interface Chapter {
  readonly from: number
  readonly end: number
  readonly again?: number
  /** The moment shown instead when motion is reduced. */
  readonly best: number
}

export interface Scene {
  readonly size: readonly [width: number, height: number]
  /** Where it stands in a box that is higher than needed. */
  readonly stands: 'middle' | 'foot'
  readonly parts: readonly Part[]
  /** Played as soon as the scene is ready. */
  readonly opening?: Chapter
  readonly chapters?: Readonly<Record<string, Chapter>>
}

export const picture = (
  source: ImageSourcePropType,
  frame: Frame,
  motion?: Motion,
  pivot?: Moving['pivot'],
): PicturePart => ({ kind: 'picture', source, frame, motion, pivot })

export const group = (
  motion: Motion,
  pivot: Moving['pivot'],
  ...parts: readonly Part[]
): GroupPart => ({ kind: 'group', motion, pivot, parts })

export const picturesOf = (parts: readonly Part[]): ImageSourcePropType[] =>
  parts.flatMap((part) => {
    if (part.kind === 'group') return picturesOf(part.parts)
    return part.kind === 'picture' ? [part.source] : []
  })
