const { join } = require('node:path')

/**
 * When a page comes or goes, React's compiler spares what has not changed. It goes by properties, state and hooks alone, so it
 * sees only to what is drawn from nothing else. The pages on which money moves also go by the clock, the cache and the payments
 * under way as they are at the moment: there, what is spared could be an amount that no longer holds.
 */
const compiled = [
  'app/(home)/index.tsx',
  'app/(home)/activity/',
  'app/(home)/portfolio/',
  'app/(home)/profile/index.tsx',
  'src/features/activity/',
  'src/features/home/',
  'src/features/portfolio/',
  'src/features/profile/',
  'src/navigation/',
  'src/platform/RefreshControl',
  'src/ui/',
].map((path) => join(__dirname, path))

/** The form library changes its records in place. */
const forms = join(__dirname, 'src/ui/form/')

const isCompiled = (file) => compiled.some((path) => file.startsWith(path)) && !file.startsWith(forms)

module.exports = (api) => {
  const inBrowser = api.caller((caller) => caller?.platform === 'web')
  return {
    presets: [['babel-preset-expo', { web: { worklets: false }, 'react-compiler': { sources: isCompiled } }]],
    // A phone's interface thread needs each animation's source as text; a browser would only load it.
    plugins: inBrowser ? [['react-native-worklets/plugin', { omitNativeOnlyData: true }]] : [],
  }
}

// The lint rules that come with the compiler hold for the same files.
module.exports.isCompiled = isCompiled
