module.exports = (api) => {
  const inBrowser = api.caller((caller) => caller?.platform === 'web')
  return {
    presets: [['babel-preset-expo', { web: { worklets: false } }]],
    // A phone's interface thread needs each animation's source as text; a browser would only load it.
    plugins: inBrowser ? [['react-native-worklets/plugin', { omitNativeOnlyData: true }]] : [],
  }
}
