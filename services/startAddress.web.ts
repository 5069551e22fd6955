import { redirectSystemPath } from './invites'

// In a browser the page's own address is the link that started the game.
const route = redirectSystemPath({ path: window.location.href, initial: true })
window.history.replaceState(null, '', route)
