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

const FOREIGN = {
  "something of the browser's played world": 'localhost:4700|wallet-service-session|ulvera-sandbox',
  'deposits that nobody pays': 'deposit[.]applePay[.]success',
}
for (const [what, pattern] of Object.entries(FOREIGN)) {
  const found = spawnSync('grep', ['-rlaE', pattern, 'dist/phones'], { encoding: 'utf8' }).stdout.trim()
  if (!found) continue
  console.error(`These bundles hold ${what}:\n${found}`)
  process.exit(1)
}
