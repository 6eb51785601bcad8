import { spawnSync } from 'node:child_process'

const run = (...args: string[]) => spawnSync('npx', args, { stdio: 'inherit' }).status === 0

const style = run('eslint', '--cache', '--cache-location', 'node_modules/.cache/eslint/', '.')
const format = run('prettier', '--check', '--log-level', 'warn', '--cache', '--cache-location', 'node_modules/.cache/prettier.json', '.')
const imports = run('depcruise', '--config', '.dependency-cruiser.cjs', 'app', 'src', 'sandbox', 'native')
process.exit(style && format && imports ? 0 : 1)
