module.exports = (api) => {
  const isTest = api.env('test')
  const isWeb = api.caller((caller) => caller?.platform === 'web')
  const plugins = []
  // Jest runs no bundler that could answer a dynamic import.
  if (isTest) plugins.push('@babel/plugin-transform-dynamic-import')
  // A browser runs animations in place: it needs no second copy of their source as text.
  if (isWeb) plugins.push(['react-native-worklets/plugin', { omitNativeOnlyData: true }])
  return { presets: [['babel-preset-expo', { web: { worklets: false } }]], plugins }
}
