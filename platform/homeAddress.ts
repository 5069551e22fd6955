import { settings } from './settings'

/** Where the game can be played without installing it, with a slash at the end. */
export const homeAddress = () => `${settings.gameServerUrl}/`

/** An app knows no better address than the one in its settings. */
export async function findHomeAddress(): Promise<void> {}
