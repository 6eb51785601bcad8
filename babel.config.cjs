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
  // Hot reloading wraps the names that this form of import would take away.
  const isDev = api.caller((caller) => caller?.isDev)
  return {
    presets: [['babel-preset-expo', { web: { worklets: false }, 'react-compiler': { sources: isCompiled } }]],
    // A phone's interface thread needs each animation's source as text; a browser would only load it.
    plugins: inBrowser ? [['react-native-worklets/plugin', { omitNativeOnlyData: true }], ...(isDev ? [] : [lateDefaults])] : [],
  }
}

// The lint rules that come with the compiler hold for the same files.
module.exports.isCompiled = isCompiled

/**
 * Modules run when they are first used, but those whose default is imported run at once in Expo's form of such an import.
 * Metro's own form waits as the others do, which spares the first page more than half of the toolkit.
 */
function lateDefaults({ types: t }) {
  const isDefault = ({ type, imported, local }) => type === 'ImportDefaultSpecifier' || (imported ?? local)?.name === 'default'
  return {
    visitor: {
      Program: {
        exit(program) {
          for (const path of program.get('body')) {
            const { source, specifiers } = path.node
            for (const specifier of source ? (specifiers ?? []).filter(isDefault) : []) {
              const isExport = specifier.type === 'ExportSpecifier'
              const name = isExport ? program.scope.generateUidIdentifier('late') : specifier.local
              const module = t.callExpression(t.identifier('_$$_IMPORT_DEFAULT'), [t.cloneNode(source)])
              path.insertBefore(t.variableDeclaration('var', [t.variableDeclarator(name, module)]))
              if (isExport) path.insertBefore(t.exportNamedDeclaration(null, [t.exportSpecifier(t.cloneNode(name), specifier.exported)]))
              specifiers.splice(specifiers.indexOf(specifier), 1)
              if (!specifiers.length) path.remove()
            }
          }
        },
      },
    },
  }
}
