import type { ConfigContext, ExpoConfig } from 'expo/config'

/** What `app.json` can't say: an app that plays through a game server on the same network speaks plain http. */
export default function appConfig({ config }: ConfigContext): ExpoConfig {
  const usesCleartextTraffic = !process.env.EXPO_PUBLIC_DATABASE_URL
  return {
    ...config,
    name: config.name ?? '',
    slug: config.slug ?? '',
    plugins: [
      ...(config.plugins ?? []),
      ['expo-build-properties', { android: { usesCleartextTraffic } }],
    ],
  }
}
