import type { System } from '../../scripts/phone-bundles'
import { filesUnder, read, told } from './sources'

/** Names of what a module, a class or a view offers. */
type Place = { functions: string[]; async: string[]; statics: string[]; staticAsync: string[]; values: string[]; events: string[]; props: string[] }
export type ExpoModule = Place & { classes: Record<string, Place>; views: Record<string, Place> }

type Linked = {
  projects?: { sourceDir: string; modules: { classifier: string }[] }[]
  modules: { class: string }[]
  podspecDir?: string
  pods?: { podspecDir: string }[]
}

const place = (): Place => ({ functions: [], async: [], statics: [], staticAsync: [], values: [], events: [], props: [] })

/** The native modules that are written in Expo's module language, from their Kotlin or Swift. */
export async function expoModulesOf(system: System): Promise<Record<string, ExpoModule>> {
  const found: Record<string, ExpoModule> = {}
  const wanted = system === 'android' ? /\.kt$/ : /\.swift$/
  const { modules: linked } = await told<{ modules: Linked[] }>('expo-modules-autolinking', ['resolve', '-p', system === 'android' ? 'android' : 'apple'])
  for (const { projects, modules, podspecDir, pods } of linked) {
    const folders = projects?.map(({ sourceDir }) => sourceDir) ?? pods?.map((pod) => pod.podspecDir) ?? [podspecDir]
    const classes = projects?.flatMap((project) => project.modules.map(({ classifier }) => classifier.split('.').at(-1))) ?? modules.map((one) => one.class)
    for (const folder of folders.filter((one) => one !== undefined)) {
      for (const file of filesUnder(folder, wanted, /^(test|tests|androidTest|build|node_modules)$|Tests$/i)) {
        const source = read(file)
        if (classes.some((name) => name && new RegExp(`class ${name}\\b`).test(source))) readDefinition(source, found)
      }
    }
  }
  return found
}

const WORD =
  /(?<!\.)\b(Name|Function|AsyncFunction|StaticFunction|StaticAsyncFunction|Constants?|Property|Events?|Class|View|ViewName|Prop|Constructor)\s*(?:<[^({]*>)?\s*\(\s*([^)]*?)\s*\)\s*(\{)?|[{}]/g

const LISTS: Record<string, keyof Place> = {
  Prop: 'props',
  Function: 'functions',
  AsyncFunction: 'async',
  StaticFunction: 'statics',
  StaticAsyncFunction: 'staticAsync',
  Constant: 'values',
  Constants: 'values',
  Property: 'values',
  Event: 'events',
  Events: 'events',
}

/** Reads the words of the module language, each with the block that it stands in. */
function readDefinition(source: string, found: Record<string, ExpoModule>): void {
  const text = source.replace(/\/\*[\s\S]*?\*\//g, '').replace(/(^|\s)\/\/.*$/gm, '$1')
  const open: (Place | undefined)[] = []
  let module: ExpoModule | undefined
  for (const [all, kind = '', args = '', brace] of text.matchAll(WORD)) {
    if (all === '{') open.push(undefined)
    else if (all === '}') open.pop()
    else {
      const constant = /^\w+$/.test(args) && new RegExp(`\\b${args}\\s*(?::\\s*String\\s*)?=\\s*"([^"]+)"`).exec(text)?.[1]
      const names = constant ? [constant] : [...args.matchAll(/"([^"]+)"/g)].map(([, name]) => name!)
      const inside = open.findLast(Boolean)
      const named = /([A-Za-z_]\w*)(?:::class|\.self)/.exec(args)?.[1]
      let entered: Place | undefined
      if (kind === 'Name' && names[0] && !inside) found[names[0]] = module = { ...place(), classes: {}, views: {} }
      else if (module && kind === 'Class') {
        const name = names[0] ?? named
        if (name) entered = module.classes[name] = place()
      } else if (module && kind === 'View') entered = module.views[named ?? names[0] ?? 'View'] = place()
      else if (module && LISTS[kind]) (inside ?? module)[LISTS[kind]].push(...(/s$/.test(kind) ? names : names.slice(0, 1)))
      if (brace) open.push(entered)
    }
  }
}
