/** A phone mirrors it with the language. */
export const ALIGNED_TO_END = { textAlign: 'right' } as const
