/*
 * Reads packages from disk and asks command line tools about the app, for the other readers of
 * offers. Paths under `node_modules` are relative, so the process must run in the project's root.
 * Missing files, failing tools and output that is not JSON surface as errors and get no default.
 */
import { execFile } from 'node:child_process'
import { readdirSync, readFileSync, statSync } from 'node:fs'
import { join } from 'node:path'
import { promisify } from 'node:util'
import type { System } from '../../scripts/phone-bundles'

export const read = (path: string) => readFileSync(path, 'utf8')

export const versionOf = (library: string): string => JSON.parse(read(`node_modules/${library}/package.json`)).version

/** What a tool of Expo's tells about this app. */
export async function told<Answer>(tool: string, args: string[], env = process.env): Promise<Answer> {
  // Node's default limit for output is far smaller, and going beyond it would end the tool and
  // reject the promise.
  const { stdout } = await promisify(execFile)(`node_modules/.bin/${tool}`, [...args, '--json'], { maxBuffer: 1e8, env })
  return JSON.parse(stdout) as Answer
}

/**
 * `skipped` is tested against the bare name of files and folders alike, before going down, and
 * `wanted` against file names only. Neither pattern may carry the `g` flag, as `test` would then
 * remember its position from one name to the next.
 */
export function filesUnder(folder: string, wanted: RegExp, skipped: RegExp): string[] {
  return readdirSync(folder).flatMap((name) => {
    const path = join(folder, name)
    if (skipped.test(name)) return []
    return statSync(path).isDirectory() ? filesUnder(path, wanted, skipped) : wanted.test(name) ? [path] : []
  })
}

/** React Native and all libraries whose native code is linked into the app. */
export async function linkedLibraries(system: System): Promise<string[]> {
  const { dependencies } = await told<{ dependencies: Record<string, { root: string }> }>('expo-modules-autolinking', ['react-native-config', '-p', system])
  // React Native has to stay first: `viewsOf` recognizes it by that position.
  return ['node_modules/react-native', ...Object.values(dependencies).map(({ root }) => root)]
}
