import { settings } from './settings'

/** Where the game can be played without installing it, with a slash at the end. */
export const homeAddress = () => `${settings.gameServerUrl}/`

/** The settings name an address that other devices can open, so there is nothing to find. */
export async function findHomeAddress(): Promise<void> {}
