import { spawn, type ChildProcess } from 'node:child_process'
import { startSandbox } from '../sandbox'
import { nextFreePort } from './free-port'
import { startWebServer } from './web-server'

const wished = Number(process.env.PORT ?? 8080)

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

const port = await nextFreePort(wished)
const sandbox = await startSandbox({ webOrigin: `http://localhost:${port}` })
const codePort = await nextFreePort(port + 1)

const metro: ChildProcess = spawn('npx', ['expo', 'start', '--port', String(codePort), '--localhost'], {
  detached: true,
  stdio: ['ignore', 'pipe', 'inherit'],
  env: { ...process.env, BROWSER: 'none', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', EXPO_UNSTABLE_HEADLESS: '1' },
})
// It runs workers of its own, so its whole group goes.
stopMetro = () => void (metro.exitCode === null && metro.pid && process.kill(-metro.pid, 'SIGTERM'))
metro.on('exit', (code) => end(code ?? 1))
metro.stdout?.on('data', (text: Buffer) => {
  if (/error|warn|failed/i.test(text.toString())) process.stdout.write(text)
})

const web = await startWebServer({ port, sandboxUrl: sandbox.apiUrl, controlUrl: sandbox.controlUrl, source: { port: codePort } })

console.log(`
  Ulvera             ${web.url}
  Signed in as ada   ${web.url}/sign-in-as/ada
  The world around   ${sandbox.controlUrl}

  Ctrl-C ends all of it.
`)
