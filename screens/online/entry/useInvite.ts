import { useEffect, useRef } from 'react'

interface Invite {
  readonly code?: string
  /** When it was accepted; an invite that started the app has none. */
  readonly acceptedAt?: string
}

/** Opens each invite once, as soon as the screen is ready for it. */
export function useInvite(invite: Invite, isReady: boolean, open: (code: string) => void) {
  const opened = useRef<Invite>(undefined)
  const { code, acceptedAt } = invite
  // biome-ignore lint/correctness/useExhaustiveDependencies: the same invite doesn't open twice.
  useEffect(() => {
    if (!code || !isReady) return
    if (opened.current?.code === code && opened.current.acceptedAt === acceptedAt) return
    opened.current = { code, acceptedAt }
    open(code)
  }, [code, acceptedAt, isReady])
}
