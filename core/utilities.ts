/** Yields numbers from 0 up to, not including, 1. */
export type RandomSource = () => number

/** One element, each as likely as the next. An empty list has none to give. */
export function pickRandom<T>(list: readonly [T, ...T[]], random?: RandomSource): T
export function pickRandom<T>(list: readonly T[], random?: RandomSource): T | undefined
export function pickRandom<T>(list: readonly T[], random: RandomSource = Math.random) {
  return list[Math.floor(random() * list.length)]
}

export function shuffle<T>(list: readonly T[], random: RandomSource = Math.random): T[] {
  const left = [...list]
  const shuffled: T[] = []
  while (left.length > 0) {
    shuffled.push(...left.splice(Math.floor(random() * left.length), 1))
  }
  return shuffled
}

export function toErrorMessage(failure: unknown): string {
  return failure instanceof Error ? failure.message : String(failure)
}
