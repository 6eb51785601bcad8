import { spawnSync } from 'node:child_process'
import { findChromium } from './chromium'

const run = (args: string[], more: Record<string, string> = {}) => {
  const { status } = spawnSync('npx', args, { stdio: 'inherit', env: { ...process.env, EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', ...more } })
  if (status !== 0) process.exit(status ?? 1)
}

const CHROMIUM_PATH = findChromium()
if (!process.env.REUSE_BUILD) run(['expo', 'export', '--platform', 'web', '--output-dir', 'dist/web'])
run(['playwright', 'test', ...process.argv.slice(2)], { CHROMIUM_PATH })
