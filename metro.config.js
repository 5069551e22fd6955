const { existsSync, readFileSync } = require('node:fs')
const { join, relative } = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')

/**
 * Parts of packages that nothing uses and a browser would download all the same. `npm run size`
 * shows what they are worth. They are missing while one develops too: whoever begins to use one sees
 * it at once, and takes its line out.
 */
const UNUSED_IN_BROWSERS = [
  /react-native-reanimated\/.*\/component\/FlatList\.js$/,
  /react-native-web\/.*\/Animated\/components\/Animated(FlatList|SectionList)\.js$/,
  /expo-router\/build\/layouts\/Tabs\.js$/,
  /expo-router\/build\/react-navigation\/bottom-tabs\/index\.js$/,
  /expo-router\/build\/views\/Sitemap\.js$/,
  /expo-router\/build\/react-navigation\/elements\/Header\/Header(BackButton|SearchBar|Title)?\.js$/,
  /expo-router\/build\/layouts\/stack-utils\/toolbar\/index\.js$/,
  /expo-router\/build\/link\/LinkWithPreview\.js$/,
  /expo-router\/build\/link\/preview\/HrefPreview\.js$/,
  /expo-router\/build\/react-navigation\/elements\/(Badge|Button)\.js$/,
  /react-native-reanimated\/.*\/(defaultAnimations|web\/animation)\/(Bounce|Flip|Lightspeed|Pinwheel|Roll|Rotate|Stretch)(\.web)?\.js$/,
  /react-native-reanimated\/.*\/screenTransition\/index\.js$/,
  /react-native-reanimated\/.*\/defaultTransitions\/(Curved|EntryExit|Fading|Jumping|Sequenced)Transition\.js$/,
  /react-native-reanimated\/.*\/component\/PerformanceMonitor\.js$/,
  /react-i18next\/.*\/(Icu)?Trans\w*\.js$/,
  // Ready-made components, and how gestures were recognised before.
  /react-native-gesture-handler\/.*\/components\/(DrawerLayout|Gesture(Buttons|Components|HandlerRootView)(\.web)?|Swipeable|Text|(Pressable|touchables)\/index|gestureHandlerRootHOC)\.js$/,
  /react-native-gesture-handler\/.*\/web_hammer\/\w+\.js$/,
]

/** The router asks for react-native whole and takes little of it; screens ask for each part by itself. */
const WHOLE_REACT_NATIVE = /react-native-web\/dist\/index\.js$/
const UNUSED_BY_ROUTER =
  /\/exports\/(Button|CheckBox|FlatList|ImageBackground|KeyboardAvoidingView|LayoutAnimation|Modal|PanResponder|Picker|ProgressBar|RefreshControl|SectionList|Switch|Touchable\w*|VirtualizedList|YellowBox)\/index\.js$/

/** A check that only runs while one develops. */
const CHECK_OF_VERSIONS = /react-native-reanimated\/scripts\/validate-worklets-version\.js$/

/**
 * A folder with modules that replace the game's own under the same paths, or parts of react-native: see
 * tools/look/drafts.ts and tools/look/letters. They themselves get what they replace.
 */
const STAND_INS = process.env.STAND_INS && join(__dirname, process.env.STAND_INS)

function standInFor(file) {
  const name = relative(__dirname, file).replace(/.*react-native-web.dist.exports/, 'react-native')
  const path = join(STAND_INS, name)
  return [path, path.replace(/\.js$/, '.ts'), path.replace(/\.js$/, '.tsx')].find(existsSync)
}

const config = getDefaultConfig(__dirname)
const resolve = config.resolver.resolveRequest

/** Paths have other separators on Windows. */
const isAmong = (file, parts) => parts.some((part) => part.test(file.replaceAll('\\', '/')))

config.resolver.resolveRequest = (context, name, platform) => {
  const found = (resolve ?? context.resolveRequest)(context, name, platform)
  if (STAND_INS && found.type === 'sourceFile' && !context.originModulePath.startsWith(STAND_INS)) {
    const standIn = standInFor(found.filePath)
    if (standIn) return { type: 'sourceFile', filePath: standIn }
  }
  if (platform !== 'web' || found.type !== 'sourceFile') return found
  if (isAmong(found.filePath, [CHECK_OF_VERSIONS])) return context.dev ? found : { type: 'empty' }
  const unused = isAmong(context.originModulePath, [WHOLE_REACT_NATIVE])
    ? [UNUSED_BY_ROUTER]
    : UNUSED_IN_BROWSERS
  return isAmong(found.filePath, unused) ? { type: 'empty' } : found
}

// Every build comes by here, also those for phones.
require('tsx/cjs/api').require('./tools/lib/checkSettings', __filename).checkSettings()

// A phone that loads its code from this computer finds the game server here too. `localhost` would be
// the phone itself.
if (process.env.NODE_ENV === 'development' && !process.env.EXPO_PUBLIC_GAME_SERVER_URL) {
  const { networkAddress } = require('tsx/cjs/api').require(
    './server/web/networkAddress',
    __filename,
  )
  const port = process.env.PORT || 8080
  process.env.EXPO_PUBLIC_GAME_SERVER_URL = `http://${networkAddress() ?? 'localhost'}:${port}`
}

// Settings are written into the code while it is compiled, so what was compiled with others is stale.
const appSettings = readFileSync(`${__dirname}/app.json`, 'utf8')
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
config.cacheVersion = JSON.stringify([config.cacheVersion, appSettings, settings.sort()])

// A module in parentheses is compiled while the rest still downloads, not when it is first needed.
config.transformer.minifierConfig.output.wrap_func_args = true

module.exports = config
