import { settings } from './settings'

/** The server that served this page; while developing, pages come from another one. */
export const gameServerAddress = () => (__DEV__ ? settings.gameServerUrl : window.location.origin)
