import { spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { chromium } from '@playwright/test'

// The first has no window to draw, and takes two thirds of the time.
const NAMES = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']

const onPath = (name: string) => spawnSync('which', [name], { encoding: 'utf8' }).stdout.trim()

function found(): string | undefined {
  const own = process.env.CHROMIUM_PATH
  return [own, ...NAMES.map(onPath), chromium.executablePath()].find((path) => path && existsSync(path))
}

const run = (command: string, ...rest: string[]) => spawnSync(command, rest, { stdio: 'ignore', timeout: 300_000 }).status === 0

/** The browser for the scenarios: an installed one, else one that is installed now. */
export function findChromium(): string {
  const before = found()
  if (before) return before
  console.log('No Chromium found: installing one')
  if (!run('npx', 'playwright', 'install', '--with-deps', 'chromium') && process.getuid?.() === 0) {
    run('apt-get', 'update')
    for (const name of NAMES.slice(0, 2)) if (run('apt-get', 'install', '-y', name)) break
  }
  const now = found()
  if (!now) throw new Error('The browser scenarios need Chromium: install it, or set CHROMIUM_PATH to its program.')
  return now
}
