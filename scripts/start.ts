import { spawn, type ChildProcess } from 'node:child_process'
import { startSandbox } from '../sandbox'
import { ACCESS_CODE } from '../sandbox/areas/referral'
import { PASSCODE } from '../sandbox/people'
import { errorsOnly } from './errors-only'
import { firstBuild } from './first-build'
import { nextFreePort } from './free-port'
import { startWebServer } from './web-server'

let stopMetro = () => {}
let ending = false

function end(code: number): void {
  if (ending) return
  ending = true
  stopMetro()
  setTimeout(() => process.exit(code), 200)
}
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, () => end(0))
process.on('uncaughtException', (error) => {
  console.error(error)
  end(1)
})

// The web server takes its port first, so that two starts side by side cannot choose the same ones.
const code: { port: number; building?: number } = { port: 0, building: 0 }
const world = { port: Number(process.env.PORT ?? 8080), sandboxUrl: '', controlUrl: '', source: code }
const web = await startWebServer(world)
const sandbox = await startSandbox({ webOrigin: web.url, onMail: ({ to, code }) => console.log(`  ${code} is the code for ${to}`) })
Object.assign(world, { sandboxUrl: sandbox.apiUrl, controlUrl: sandbox.controlUrl })
code.port = await nextFreePort(Number(new URL(web.url).port) + 1000)

const metro: ChildProcess = spawn('npx', ['expo', 'start', '--port', String(code.port), '--localhost'], {
  detached: true,
  stdio: ['ignore', 'pipe', 'inherit'],
  env: { ...process.env, BROWSER: 'none', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', EXPO_UNSTABLE_HEADLESS: '1' },
})
// It runs workers of its own, so its whole group goes.
stopMetro = () => void (metro.exitCode === null && metro.pid && process.kill(-metro.pid, 'SIGTERM'))
metro.on('exit', (code) => end(code ?? 1))
const errorsOf = errorsOnly()
metro.stdout?.on('data', (text: Buffer) => process.stdout.write(errorsOf(text.toString())))
firstBuild(`http://localhost:${code.port}`, (percent) => (code.building = percent))
  .catch(() => {})
  .finally(() => delete code.building)

console.log(`
  Ulvera             ${web.url}
  Signed in as ada   ${web.url}/sign-in-as/ada?known-device  (passcode ${PASSCODE})
  The world around   ${sandbox.controlUrl}

  To sign up, any e-mail address will do: its code shows here. The access code is ${ACCESS_CODE}.
  Ctrl-C ends all of it.
`)
