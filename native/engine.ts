import { buildSync } from 'esbuild'
import { createHash, randomBytes } from 'node:crypto'
import { join } from 'node:path'
import vm from 'node:vm'
import type { Phone } from './phone'
import type { Answer, Host, Request } from './phone/host'

/** Node has them, the engine of phones does not. */
const LACKS = `
  for (const name of ['FinalizationRegistry', 'SharedArrayBuffer', 'Atomics', 'WebAssembly', 'Iterator', 'DisposableStack', 'SuppressedError', 'console']) delete globalThis[name]
  for (const name of ['PluralRules', 'RelativeTimeFormat', 'ListFormat', 'DisplayNames', 'Segmenter', 'Locale', 'DurationFormat', 'supportedValuesOf']) delete Intl[name]
  for (const name of ['toSorted', 'toReversed', 'with']) delete Object.getPrototypeOf(Uint8Array.prototype)[name]
  for (const name of ['toSorted']) delete Array.prototype[name]
  delete Array.fromAsync; delete Object.groupBy; delete Map.groupBy`

/** The engine of phones has them, a bare one in Node does not. */
const HAS = `({ encode, encodeInto, atob, btoa }) => {
  class TextEncoder {
    get encoding() { return 'utf-8' }
    encode(text = '') { return new Uint8Array(encode(String(text))) }
    encodeInto(text, target) { return encodeInto(text, target) }
  }
  Object.assign(globalThis, { TextEncoder, atob: (text) => atob(text), btoa: (text) => btoa(text) })
  const internal = { hasPromise: () => true, useEngineQueue: () => true, enablePromiseRejectionTracker() {}, getRuntimeProperties: () => ({ 'OSS Release Version': 'played' }), getFunctionLocation: () => ({}), hasES6Class: () => true }
  Object.defineProperty(globalThis, 'HermesInternal', { value: Object.freeze(internal) })
}`

type Engine = { context: vm.Context; global: typeof globalThis & Record<string, unknown> }

function engine(): Engine {
  const context = vm.createContext(Object.create(null))
  vm.runInContext(LACKS, context)
  const encoder = new TextEncoder()
  const encode = (text: string) => encoder.encode(text)
  const encodeInto = (text: string, target: Uint8Array) => encoder.encodeInto(text, target)
  ;(vm.runInContext(HAS, context) as (given: object) => void)({ encode, encodeInto, atob, btoa })
  return { context, global: vm.runInContext('globalThis', context) as Engine['global'] }
}

/** One plain script, since it runs inside the engine: whatever the app gets must be made there. */
function nativeSide(): vm.Script {
  const { outputFiles } = buildSync({ entryPoints: [join(import.meta.dirname, 'phone/index.ts')], bundle: true, write: false, format: 'iife', target: 'es2022' })
  return new vm.Script(outputFiles[0]!.text, { filename: 'native-side.js' })
}

export type Surroundings = {
  app: vm.Script
  offers: string
  openPage: Host['openPage']
  fetch: (request: Request) => Promise<Response>
  log: Host['log']
}

export type Running = { phone: Phone; switchOff: () => string }

let script: vm.Script | undefined

/** Switches a phone on and starts the app. `kept` is what an earlier start has left on the device. */
export function switchOn({ app, offers, openPage, fetch, log }: Surroundings, kept = '{"secure":[],"files":[]}'): Running {
  const { context, global } = engine()
  const began = performance.now()
  const timers = new Map<number, NodeJS.Timeout>()
  let lastTimer = 0
  let isOn = true
  const bytes = (content: Uint8Array) => new global.Uint8Array(content)

  async function answer(request: Request): Promise<Answer> {
    try {
      const response = await fetch(request)
      const content = Buffer.from(await response.arrayBuffer())
      const { status, statusText } = response
      const headers: [string, string][] = []
      response.headers.forEach((value, name) => headers.push([name, value]))
      return { status, statusText, url: request.url, headers, text: content.toString(), base64: content.toString('base64'), bytes: bytes(content) }
    } catch (error) {
      return { error: (error as Error).message }
    }
  }

  const host: Host = {
    offers,
    kept,
    now: () => performance.now() - began,
    later(work, ms) {
      const id = ++lastTimer
      const run = () => {
        timers.delete(id)
        work()
      }
      if (isOn) timers.set(id, setTimeout(run, ms))
      return id
    },
    forget(id) {
      clearTimeout(timers.get(id))
      timers.delete(id)
    },
    random: (length) => bytes(randomBytes(length)),
    digest: (algorithm, content) => bytes(createHash(algorithm.replace('-', '')).update(content).digest()),
    send: (request, done) => void answer(request).then((given) => isOn && done(given)),
    log: (level, text) => isOn && log(level, text),
    interfaceEngine: () => engine().global,
    openPage,
  }
  global.playedOn = host
  script ??= nativeSide()
  script.runInContext(context)
  const phone = global.playedPhone as Phone
  try {
    app.runInContext(context)
    phone.startApp()
  } catch (error) {
    phone.fault(error)
  }
  return {
    phone,
    switchOff() {
      isOn = false
      for (const timer of timers.values()) clearTimeout(timer)
      return phone.keptAsJson()
    },
  }
}
