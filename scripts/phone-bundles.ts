import { readdirSync, readFileSync } from 'node:fs'
import { sandboxSettings } from '../src/platform/sandbox-settings'

export const SYSTEMS = ['android', 'ios'] as const
export type System = (typeof SYSTEMS)[number]

export const PHONE_BUNDLES = 'dist/phones'

/** The bundles name this place; where the sandbox really stands is known only once they run. */
export const BUNDLED_SANDBOX = 'http://sandbox.ulvera.example:4700'
export const bundledSettings = { ...sandboxSettings(BUNDLED_SANDBOX, 'https://app.ulvera.example'), crashUrl: '' }

/** Whatever the surroundings hold, these bundles know the sandbox alone. */
export function bundleEnvironment(): NodeJS.ProcessEnv {
  const settings = [...readFileSync('src/platform/settings.ts', 'utf8').matchAll(/(\w+): process\.env\.(EXPO_PUBLIC_\w+)/g)]
  const values = Object.fromEntries(settings.map(([, key, name]) => [name, bundledSettings[key as keyof typeof bundledSettings]]))
  return { ...process.env, ...values, EXPO_NO_DOTENV: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' }
}

const scriptsOf = (system: System) => `${PHONE_BUNDLES}/_expo/static/js/${system}`

export function bundleOf(system: System): string {
  const file = readdirSync(scriptsOf(system)).find((name) => name.endsWith('.js'))
  if (!file) throw new Error(`No bundle in ${scriptsOf(system)}`)
  return `${scriptsOf(system)}/${file}`
}
