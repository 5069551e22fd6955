module.exports = (api) => {
  const isTest = api.env('test')
  return {
    presets: ['babel-preset-expo'],
    // Jest runs no bundler that could answer a dynamic import.
    plugins: isTest ? ['@babel/plugin-transform-dynamic-import'] : [],
  }
}
