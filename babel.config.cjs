module.exports = (api) => {
  const inBrowser = api.caller((caller) => caller?.platform === 'web')
  // Hot reloading wraps the names that this form of import would take away.
  const isDev = api.caller((caller) => caller?.isDev)
  return {
    presets: [['babel-preset-expo', { web: { worklets: false } }]],
    // A phone's interface thread needs each animation's source as text; a browser would only load it.
    plugins: inBrowser ? [['react-native-worklets/plugin', { omitNativeOnlyData: true }], ...(isDev ? [] : [lateDefaults])] : [],
  }
}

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
