import { redirectSystemPath } from './invites'
import { parseRoomCode } from './roomCodes'

// In a browser the page's own address is the link that started the game. The page of the interface
// kit, which only development builds have, opens without a game.
if (!(__DEV__ && window.location.pathname === '/kit')) {
  const { href, search } = window.location
  // A page that is loaded again still has the invite, by then under the game's own name for it.
  const invitedTo = parseRoomCode(new URLSearchParams(search).get('joinCode'))
  const route = invitedTo
    ? `/?joinCode=${invitedTo}`
    : redirectSystemPath({ path: href, initial: true })
  window.history.replaceState(window.history.state, '', route)
}
