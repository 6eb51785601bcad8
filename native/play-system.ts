/*
 * Plays the wanted scenarios for one system, one after another, against its app bundle and a
 * sandbox of its own. Each play resets the sandbox and switches on a new phone, whose requests go
 * through reach. Faults from the app, the wallet page and the scenario gather in the shared
 * `errors`, which passes empties before a play and reads after it, so two plays must not overlap.
 * The exit code tells whether a scenario failed.
 */
import { readFileSync } from 'node:fs'
import vm from 'node:vm'
import { startSandbox } from '../sandbox'
import { BUNDLED_SANDBOX, bundledSettings, bundleOf, type System } from '../scripts/phone-bundles'
import { sandboxSettings } from '../src/platform/sandbox-settings'
import { switchOn, type Running } from './engine'
import { offersOf } from './offers'
import { personAt } from './person'
import type { Request } from './phone/host'
import { scenarios, type World } from './scenarios'
import { walletPage } from './wallet-page'

/**
 * The first argument is the system and the rest are names of scenarios: `android sign-up` plays
 * one of them, `android` alone plays them all.
 */
const [system = 'android', ...wanted] = process.argv.slice(2) as [System, ...string[]]

const app = new vm.Script(readFileSync(bundleOf(system), 'utf8'), { filename: 'app.js' })
const offers = JSON.stringify(await offersOf(system))
/**
 * The systems are played side by side in separate processes, so each needs its own port.
 */
const sandbox = await startSandbox({ port: system === 'android' ? 14_700 : 16_700 })
const { authUrl, environmentId } = sandboxSettings(sandbox.apiUrl, '')

/** What went wrong in this scenario, and what the app warned of on the way. */
let errors: string[] = []
let warnings: string[] = []
let running: Running | undefined

function log(level: 'log' | 'warning' | 'error', text: string): void {
  if (level === 'error') errors.push(text)
  if (level === 'warning') warnings.push(`warning: ${text}`)
  if (process.env.VERBOSE) console.log(`[${level}] ${text.slice(0, 2000)}`)
}

/** The wallet service's SDK tells its maker how its page fares, and expects no answer. */
const isPageCount = (content: string) => content.includes('"key":"webview.')

/** Where the sandbox really stands, by the address that the bundles know. */
const places = { [BUNDLED_SANDBOX]: sandbox.apiUrl, [bundledSettings.chainUrl]: sandbox.rpcUrl }

/** Nothing else is within reach. */
async function reach({ url, method, headers, body }: Request): Promise<Response> {
  const { origin } = new URL(url)
  const place = places[origin]
  if (!place) {
    const content = Buffer.from(body ?? '').toString()
    if (isPageCount(content)) return new Response()
    // Logged as well as thrown: the app may catch the error and carry on, but the scenario fails
    // all the same.
    log('error', `The app calls another host: ${method} ${url} ${content.slice(0, 200)}`)
    throw new Error('out of reach')
  }
  // Only the origin is exchanged. It is cut off by its length, so the path and the query go on
  // unchanged.
  const response = await fetch(place + url.slice(origin.length), { method, headers: Object.fromEntries(headers), body: body as BodyInit | undefined })
  log('log', `${response.status} ${method} ${url}`)
  return response
}

async function ask<Answer>(path: string, method = 'GET', body?: object): Promise<Answer> {
  return (await fetch(sandbox.controlUrl + path, { method, headers: { 'content-type': 'application/json' }, body: JSON.stringify(body) })).json() as Promise<Answer>
}

async function play(scenario: (world: World) => Promise<void>): Promise<void> {
  sandbox.reset()
  const chain = { rpcUrls: [bundledSettings.chainUrl], networkId: '101', chainId: '101', name: 'Solana', cluster: 'mainnet' }
  // Made once for a play and outside `start`, so the page's session outlives a restart but does
  // not reach the next scenario.
  const { open } = walletPage({
    serviceUrl: `${authUrl}/sdk/${environmentId}`,
    chain,
    onUnknown: (call) => log('error', `The wallet service's page plays no answer for ${call}`),
  })
  const start = (kept?: string): World => {
    // `running` moves on with each restart, so that the final switchOff and the handlers for
    // uncaught errors meet the phone that is on now. What switchOff returned goes in as `kept`,
    // which makes it the same device.
    running = switchOn({ app, offers, openPage: open, fetch: reach, log }, kept)
    return { phone: running.phone, person: personAt(running.phone, () => errors.length > 0), restart: () => start(running!.switchOff()), ask }
  }
  // A scenario that throws becomes one more error, so the phone is still switched off afterwards.
  await scenario(start()).catch((error: Error) => errors.push(error.message))
  running!.switchOff()
}

/**
 * Without this check a misspelt name would match no scenario, nothing would be played, and the run
 * would end with 0.
 */
const unknown = wanted.filter((name) => !(name in scenarios))
if (unknown.length) throw new Error(`There is no scenario ${unknown.join(', ')}`)

// What nobody has caught belongs to the scenario under way.
for (const event of ['unhandledRejection', 'uncaughtException']) process.on(event, (error) => running!.phone.fault(error))

async function passes(name: string, scenario: (world: World) => Promise<void>): Promise<boolean> {
  errors = []
  warnings = []
  const began = Date.now()
  await play(scenario)
  // Rounded to tenths of a second: 12345 ms become 123 tenths, shown as 12.3.
  console.log(`${errors.length ? '✗' : '✓'} ${system}: ${name} (${Math.round((Date.now() - began) / 100) / 10} s)`)
  const said = errors.length ? [...errors, ...warnings.slice(-3)] : []
  // Each text is cut to its first two lines and 900 characters before the set drops repeats, so
  // errors that differ only further down appear once.
  for (const line of new Set(said.map((one) => one.trim().split('\n').slice(0, 2).join(' ').slice(0, 900)))) console.log(`    ${line}`)
  return !errors.length
}

let failed = 0
for (const [name, scenario] of Object.entries(scenarios)) {
  // A name that was not wanted is skipped before it is played. With SECOND_TRY, one that passes
  // the second time is named but not counted in `failed`.
  if ((wanted.length && !wanted.includes(name)) || (await passes(name, scenario))) continue
  // What passes only at the second try is a fault to be found; the last lines name it.
  if (process.env.SECOND_TRY && (await passes(name, scenario))) console.log(`✗ ${system}: ${name} (passed when it was tried again)`)
  else failed++
}
// The sandbox has not been stopped, so the process is ended outright instead of being left to run
// out.
process.exit(failed ? 1 : 0)
