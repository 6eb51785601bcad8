/*
 * Runs ESLint, Prettier and dependency-cruiser at the same time, lets each finish and report, and
 * exits with 1 if one of them failed.
 */
import { spawn } from 'node:child_process'

const run = (...args: string[]) => new Promise<boolean>((resolve) => spawn('npx', args, { stdio: 'inherit' }).on('close', (code) => resolve(code === 0)))

const passed = await Promise.all([
  run('eslint', '--cache', '--cache-location', 'node_modules/.cache/eslint/', '.'),
  run('prettier', '--check', '--log-level', 'warn', '--cache', '--cache-location', 'node_modules/.cache/prettier.json', '.'),
  run('depcruise', '--config', '.dependency-cruiser.cjs', 'app', 'src', 'sandbox', 'native'),
])
process.exit(passed.includes(false) ? 1 : 0)
