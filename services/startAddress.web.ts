import { redirectSystemPath } from './invites'

// In a browser the page's own address is the link that started the game. The page of the interface
// kit, which only development builds have, opens without a game.
if (!(__DEV__ && window.location.pathname === '/kit')) {
  const route = redirectSystemPath({ path: window.location.href, initial: true })
  window.history.replaceState(null, '', route)
}
