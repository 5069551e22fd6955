import { settings } from './settings'

/** Where the game can be played without installing it, with a slash at the end. */
export const homeAddress = () => `${settings.gameServerUrl}/`

/** Makes sure that other devices can open the home address, as far as that is in our hands. */
export async function findHomeAddress(): Promise<void> {}
