import { settings } from './settings'

/** The game server's address, without a slash at the end. */
export const gameServerAddress = () => settings.gameServerUrl
