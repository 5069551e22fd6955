import { useEffect, useRef } from 'react'
import { useHasArrived } from './useHasArrived'

interface Invite {
  readonly code?: string
  /** When it was accepted; an invite that started the app has none. */
  readonly acceptedAt?: string
}

/** Opens each invite once, as soon as the screen stands still and the player's name is known. */
export function useInvite(invite: Invite, isNameKnown: boolean, open: (code: string) => void) {
  const hasArrived = useHasArrived()
  const opened = useRef<Invite>(undefined)
  const { code, acceptedAt } = invite
  // biome-ignore lint/correctness/useExhaustiveDependencies: the same invite doesn't open twice.
  useEffect(() => {
    if (!code || !hasArrived || !isNameKnown) return
    if (opened.current?.code === code && opened.current.acceptedAt === acceptedAt) return
    opened.current = { code, acceptedAt }
    open(code)
  }, [code, acceptedAt, hasArrived, isNameKnown])
}
