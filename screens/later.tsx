import { type ComponentType, type ReactNode, useEffect, useRef, useState } from 'react'

const RETRY_AFTER_MS = 1000
/** How the bundler calls the failure when the network doesn't deliver a piece of code. */
const NOT_DELIVERED = 'AsyncRequireError'

const loaders: (() => Promise<unknown>)[] = []

type AfterStart = typeof import('./afterStart')

/** Fetches what `afterStart.ts` exports under this name. */
export const afterStart =
  <Name extends keyof AfterStart>(name: Name) =>
  (): Promise<AfterStart[Name]> =>
    import('./afterStart').then((rest) => rest[name])

/**
 * A screen that the start doesn't wait for: a browser fetches its code once the first screen stands.
 * `later(afterStart('VotingScreen'))`
 */
export function later<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
): (props: Props) => ReactNode {
  let loaded: ComponentType<Props> | undefined

  async function fetchScreen() {
    loaded ??= await load()
    return loaded
  }

  /** Who has opened the screen waits for the network: an error would take down the whole game. */
  async function awaitScreen(): ReturnType<typeof fetchScreen> {
    try {
      return await fetchScreen()
    } catch (failure) {
      if (!(failure instanceof Error && failure.name === NOT_DELIVERED)) throw failure
      await new Promise((resolve) => setTimeout(resolve, RETRY_AFTER_MS))
      return awaitScreen()
    }
  }

  loaders.push(fetchScreen)
  // React's own `lazy` would show a screen up to 300 ms late when its code arrives soon after the page.
  return (props) => {
    const [Screen, setScreen] = useState(() => loaded)
    useEffect(() => {
      if (Screen) return
      const fail = (error: unknown) =>
        setScreen(() => {
          throw error
        })
      awaitScreen().then((screen) => setScreen(() => screen), fail)
    }, [Screen])
    return Screen ? <Screen {...props} /> : null
  }
}

interface SheetProps {
  readonly visible?: boolean
  readonly onClose?: () => void
  readonly onDismiss?: () => void
}

/** The same for a sheet. One that can't be had closes again, so that the next press asks anew. */
export function laterSheet<Props extends SheetProps>(
  load: () => Promise<ComponentType<Props>>,
): (props: Props) => ReactNode {
  let loaded: ComponentType<Props> | undefined

  async function fetchSheet() {
    loaded ??= await load()
    return loaded
  }

  loaders.push(fetchSheet)
  return (props) => {
    const [Sheet, setSheet] = useState(() => loaded)
    const close = useRef(props.onClose)
    close.current = props.onClose ?? props.onDismiss
    const isMissing = !Sheet && props.visible !== false
    useEffect(() => {
      if (!isMissing) return
      let isWanted = true
      fetchSheet().then(
        (sheet) => isWanted && setSheet(() => sheet),
        () => isWanted && close.current?.(),
      )
      return () => {
        isWanted = false
      }
    }, [isMissing])
    return Sheet ? <Sheet {...props} /> : null
  }
}

/** Fetches the remaining screens and sheets, so that none is awaited, or missing once the network is gone. */
export function loadLaterScreens() {
  // One that can't be had now is asked for again when it opens.
  for (const load of loaders) load().catch(() => {})
}
