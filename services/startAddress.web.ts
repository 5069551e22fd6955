import { redirectSystemPath } from './invites'
import { parseRoomCode } from './roomCodes'

// In a browser the page's own address is the link that started the game. The page of the interface
// kit, which only development builds have, opens without a game.
if (!(__DEV__ && window.location.pathname === '/kit')) {
  const { href, pathname, search } = window.location
  const query = new URLSearchParams(search)
  // After a reload the code stands in the address under another name: `joinCode` while the player was
  // joining, `code` inside the room.
  const isInvite = pathname.endsWith('/online/join')
  const returnsTo = parseRoomCode(query.get('joinCode') ?? (isInvite ? null : query.get('code')))
  const route = returnsTo
    ? `/?joinCode=${returnsTo}&inviteSource=reload`
    : redirectSystemPath({ path: href, initial: true })
  window.history.replaceState(window.history.state, '', route)
}
