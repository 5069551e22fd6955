import { settings } from './settings'

/** The page's own server has the files, unless the settings name another host. */
export function configFileUrl(path: string): string {
  const host = settings.remoteConfigUrl || window.location.origin
  return `${host.replace(/\/+$/, '')}/${path}`
}
