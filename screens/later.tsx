import { type ComponentType, type ReactNode, useEffect, useState } from 'react'

const loaders: (() => Promise<unknown>)[] = []

type AfterStart = typeof import('./afterStart')

/** Fetches what `afterStart.ts` exports under this name. */
export const afterStart =
  <Name extends keyof AfterStart>(name: Name) =>
  (): Promise<AfterStart[Name]> =>
    import('./afterStart').then((rest) => rest[name])

/**
 * A screen or sheet that the start doesn't wait for: a browser fetches its code once the first screen
 * stands. `later(afterStart('VotingScreen'))`
 */
export function later<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
): (props: Props) => ReactNode {
  let loaded: ComponentType<Props> | undefined

  async function fetchPart() {
    loaded ??= await load()
    return loaded
  }

  loaders.push(fetchPart)
  // React's own `lazy` would show a screen up to 300 ms late when its code arrives soon after the page.
  return (props) => {
    const [Part, setPart] = useState(() => loaded)
    const isClosedSheet = 'visible' in props && !props.visible
    const isMissing = !Part && !isClosedSheet
    useEffect(() => {
      if (!isMissing) return
      const fail = (error: unknown) =>
        setPart(() => {
          throw error
        })
      fetchPart().then((part) => setPart(() => part), fail)
    }, [isMissing])
    return Part ? <Part {...props} /> : null
  }
}

/** Fetches the remaining screens and sheets, so that none is awaited, or missing once the network is gone. */
export async function loadLaterScreens() {
  // What is wrong with one shows when it opens.
  await Promise.allSettled(loaders.map((load) => load()))
}
