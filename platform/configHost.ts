import { gameServerAddress } from './gameServerAddress'
import { settings } from './settings'

/** Address of a file on the host of the remote flags and experiment documents. */
export function configFileUrl(path: string): string {
  const host = settings.remoteConfigUrl || gameServerAddress()
  return `${host}/${path}`
}
