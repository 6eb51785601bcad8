import { spawnSync } from 'node:child_process'
import { readFileSync } from 'node:fs'

const names = [...readFileSync('src/platform/settings.ts', 'utf8').matchAll(/EXPO_PUBLIC_\w+/g)].map(([name]) => name)

// The bundles prove the phone's code; they are never installed, so any address will do.
const sample = Object.fromEntries(names.map((name) => [name, process.env[name] ?? 'https://setting.ulvera.example']))

const { status } = spawnSync('npx', ['expo', 'export', '--platform', 'android', '--platform', 'ios', '--output-dir', 'dist/phones'], {
  stdio: 'inherit',
  env: { ...process.env, ...sample, EXPO_PUBLIC_CRASH_URL: '', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' },
})
if (status !== 0) process.exit(status ?? 1)

const foreign = spawnSync('grep', ['-rlaE', 'localhost:4700|wallet-service-session|ulvera-sandbox', 'dist/phones'], { encoding: 'utf8' }).stdout.trim()
if (foreign) {
  console.error(`These bundles hold something of the browser's played world:\n${foreign}`)
  process.exit(1)
}
