import { settings } from './settings'

/** Where the game can be played without installing it, with a slash at the end. */
export const homeAddress = () => `${settings.gameServerUrl.replace(/\/+$/, '')}/`
