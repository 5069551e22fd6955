import type { ConfigContext, ExpoConfig } from 'expo/config'

/** What `app.json` can't say, since it depends on the settings of the release. */
export default function appConfig({ config }: ConfigContext): ExpoConfig {
  // An app that plays through a game server on the same network speaks plain http.
  const usesCleartextTraffic = !process.env.EXPO_PUBLIC_DATABASE_URL
  const invites = inviteAddress()
  const isSecure = invites?.protocol === 'https:'
  return {
    ...config,
    name: config.name ?? '',
    slug: config.slug ?? '',
    ios: {
      ...config.ios,
      // Links without encryption can't be claimed there.
      associatedDomains: invites && isSecure ? [`applinks:${invites.host}`] : undefined,
    },
    android: {
      ...config.android,
      intentFilters: invites && [
        {
          action: 'VIEW',
          autoVerify: isSecure,
          category: ['BROWSABLE', 'DEFAULT'],
          data: {
            scheme: invites.protocol.slice(0, -1),
            host: invites.hostname,
            port: invites.port || undefined,
            pathPrefix: invites.pathname,
          },
        },
      ],
    },
    plugins: [
      ...(config.plugins ?? []),
      ['expo-build-properties', { android: { usesCleartextTraffic } }],
    ],
  }
}

/** Where invites lead. The pages beside them, such as the privacy policy, stay with the browser. */
function inviteAddress(): URL | undefined {
  const { EXPO_PUBLIC_INVITE_LINK_BASE, EXPO_PUBLIC_GAME_SERVER_URL } = process.env
  const base = EXPO_PUBLIC_INVITE_LINK_BASE?.trim() || EXPO_PUBLIC_GAME_SERVER_URL?.trim() || ''
  const address = `${base.replace(/\/*$/, '')}/online/join`
  // This comes before the check of the settings, which tells what is wrong with an address.
  return URL.canParse(address) ? new URL(address) : undefined
}
