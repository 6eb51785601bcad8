/*
 * Exports the app's Android and iOS bundles, searches them for text that must not be in them, and
 * compiles them with Hermes. A stage that fails ends the process with a failing code, so the later
 * ones do not run.
 */
import { spawn, spawnSync } from 'node:child_process'
import { bundleEnvironment, bundleOf, PHONE_BUNDLES, SYSTEMS } from './phone-bundles'

const exported = spawnSync('npx', ['expo', 'export', '--platform', 'android', '--platform', 'ios', '--no-bytecode', '--output-dir', PHONE_BUNDLES], {
  stdio: 'inherit',
  env: bundleEnvironment(),
})
// A run that a signal ended, or that could not start, has null for a status and counts as 1.
if (exported.status !== 0) process.exit(exported.status ?? 1)

const FOREIGN = {
  "something of the browser's played world": 'localhost:4700|wallet-service-session|ulvera-sandbox',
  'deposits that nobody pays': 'deposit[.]applePay[.]success',
  'a package under the LGPL, rpc-websockets': 'socket not ready',
}
for (const [what, pattern] of Object.entries(FOREIGN)) {
  // `-a` searches binary files as if they were text, and `-l` prints only the names of the files
  // that match.
  const found = spawnSync('grep', ['-rlaE', pattern, PHONE_BUNDLES], { encoding: 'utf8' }).stdout.trim()
  if (!found) continue
  console.error(`These bundles hold ${what}:\n${found}`)
  process.exit(1)
}

/** As a store's build does, with the compiler that React Native brings. What comes out is of no use here. */
const compiler = { darwin: 'osx-bin/hermesc', win32: 'win64-bin/hermesc.exe' }[process.platform as string] ?? 'linux64-bin/hermesc'
const compiled = await Promise.all(
  SYSTEMS.map(
    (system) =>
      new Promise<boolean>((resolve) => {
        const args = ['-emit-binary', '-O', '-w', '-out', `${PHONE_BUNDLES}/${system}.hbc`, bundleOf(system)]
        spawn(`node_modules/hermes-compiler/hermesc/${compiler}`, args, { stdio: 'inherit' })
          .on('error', (error) => {
            console.error(error.message)
            // A compiler that cannot start counts as failed. A `close` after this changes nothing,
            // since a promise settles once.
            resolve(false)
          })
          .on('close', (code) => resolve(code === 0))
      }),
  ),
)
if (compiled.includes(false)) {
  console.error('The engine of phones cannot read these bundles.')
  process.exit(1)
}
