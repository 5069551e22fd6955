import { redirectSystemPath } from './invites'
import { parseRoomCode } from './roomCodes'

// In a browser the page's own address is the link that started the game. The page of the interface
// kit, which only development builds have, opens without a game.
if (!(__DEV__ && window.location.pathname === '/kit')) {
  const { href, pathname, search } = window.location
  const query = new URLSearchParams(search)
  // A page that is loaded again still has the code of its invite, by then under the game's own name
  // for it, or that of its room.
  const isInvite = pathname.endsWith('/online/join')
  const returnsTo = parseRoomCode(query.get('joinCode') ?? (isInvite ? null : query.get('code')))
  const route = returnsTo
    ? `/?joinCode=${returnsTo}&inviteSource=reload`
    : redirectSystemPath({ path: href, initial: true })
  window.history.replaceState(window.history.state, '', route)
}
