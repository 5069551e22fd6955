/** A browser mirrors only what names no side. */
export const ALIGNED_TO_END = { textAlign: 'end' } as const
