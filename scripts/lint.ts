import { spawnSync } from 'node:child_process'

const run = (...args: string[]) => spawnSync('npx', args, { stdio: 'inherit' }).status === 0

const style = run('eslint', '--cache', '--cache-location', 'node_modules/.cache/eslint/', '.')
const imports = run('depcruise', '--config', '.dependency-cruiser.cjs', 'app', 'src', 'sandbox', 'native')
process.exit(style && imports ? 0 : 1)
