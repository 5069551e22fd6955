import { useEffect, useState } from 'react'
import { findHomeAddress } from '@/platform/homeAddress'
import { inviteLink } from '@/services/invites'

/** The room's link, as other devices can open it. */
export function useInviteLink(code: string): string {
  const [link, setLink] = useState(() => inviteLink(code))
  useEffect(() => {
    let isWanted = true
    void findHomeAddress().then(() => isWanted && setLink(inviteLink(code)))
    return () => {
      isWanted = false
    }
  }, [code])
  return link
}
