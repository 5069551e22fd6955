const { getDefaultConfig } = require('expo/metro-config')

/**
 * Parts of packages that no screen uses and a browser would download all the same. `npm run size`
 * shows what they are worth, the browser walks that nobody misses them.
 */
const UNUSED_IN_BROWSERS = [
  /react-native-reanimated\/.*\/(Bounce|Flip|Lightspeed|Pinwheel|Roll|Rotate|Stretch)(\.web)?\.js$/,
  /expo-router\/build\/layouts\/Tabs\.js$/,
  /expo-router\/build\/react-navigation\/bottom-tabs\/index\.js$/,
  /expo-router\/build\/views\/Sitemap\.js$/,
  /expo-router\/build\/layouts\/stack-utils\/toolbar\/index\.js$/,
]

const config = getDefaultConfig(__dirname)
const resolve = config.resolver.resolveRequest

config.resolver.resolveRequest = (context, name, platform) => {
  const found = (resolve ?? context.resolveRequest)(context, name, platform)
  const unused =
    platform === 'web' &&
    found.type === 'sourceFile' &&
    UNUSED_IN_BROWSERS.some((part) => part.test(found.filePath))
  return unused ? { type: 'empty' } : found
}

// Settings are written into the code while it is compiled, so what was compiled with others is stale.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
config.cacheVersion = JSON.stringify([config.cacheVersion, settings.sort()])

module.exports = config
