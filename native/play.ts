import { spawn, spawnSync } from 'node:child_process'
import { SYSTEMS } from '../scripts/phone-bundles'

if (!process.env.REUSE_BUILD) {
  const { status } = spawnSync('npm', ['run', '--silent', 'bundle'], { stdio: 'inherit' })
  if (status !== 0) process.exit(status ?? 1)
}

/** A bundle takes its engine's whole attention, so each system has a process of its own. */
const codes = await Promise.all(
  SYSTEMS.map((system) => {
    const child = spawn('npx', ['tsx', 'native/play-system.ts', system, ...process.argv.slice(2)], { stdio: 'inherit' })
    return new Promise<number | null>((resolve) => child.on('close', resolve))
  }),
)
process.exit(codes.every((code) => code === 0) ? 0 : 1)
