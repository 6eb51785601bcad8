/*
 * Starts the sandbox: three HTTP servers for backend, chain and controls, all in front of one
 * world, one set of rules and one log. Each request is read for its server's kind of route and
 * passed to the same front. The servers take a block of ports together, and only then are the
 * addresses filled in and the world reset to its seed. The returned object offers the addresses,
 * the log, and ways to reset and close.
 */
import './quiet-start'
import type { Server } from 'node:http'
import { AREAS } from './areas'
import type { Mail } from './areas/mailbox'
import { answerRpc } from './chain/rpc'
import { controls } from './controls'
import { Front } from './front'
import { RequestLog, type LoggedRequest } from './request-log'
import { Rules } from './rules'
import { askedOf, backendRoute, chainRoute, controlRoute, httpServer } from './server'
import { World } from './world'

type Options = {
  /** The first port of the block: backend, chain (+1), controls (+90). A taken block leads to the next, 100 higher. */
  port?: number
  seed?: 'full' | 'empty'
  /** Where the app lives, for callers that do not tell: hosted pages share its origin. */
  webOrigin?: string
  /** Hears of each one-time code. */
  onMail?: (mail: Mail) => void
}

export type Sandbox = {
  port: number
  apiUrl: string
  rpcUrl: string
  controlUrl: string
  reset: (seed?: 'full' | 'empty') => void
  close: () => Promise<void>
  requestLog: () => LoggedRequest[]
}

export async function startSandbox({ port: wished = 4700, seed, webOrigin = 'http://localhost:8080', onMail }: Options = {}): Promise<Sandbox> {
  const log = new RequestLog()
  const rules = new Rules()
  // The ports are known only after listening, so this object starts empty and is filled in place
  // later.
  const addresses = { api: '', rpc: '', control: '', web: webOrigin }
  // `reset` and `front` are declared further down. Wrapping them in functions puts off the access
  // until a control is called; naming them directly would throw here.
  const areas = [...AREAS, controls({ rules, log, reset: (seed) => reset(seed), reloadService: () => front.answerAll('auth', { reload: true }) })]
  const world = new World(areas, addresses, onMail)
  const reset: Sandbox['reset'] = (seed) => {
    world.reset(seed)
    rules.clear()
    log.clear()
    front.forgetCalls()
  }

  const front = new Front(world, rules, log)
  const backend = httpServer(async (request, left) => front.pass({ ...(await askedOf(request, backendRoute)), left }))
  const control = httpServer(async (request) => front.pass(await askedOf(request, controlRoute)))
  const chain = httpServer(async (request) => {
    const asked = await askedOf(request, chainRoute)
    // Chain calls share one address, so the RPC method becomes the path, by which rules and the
    // log can tell them apart. A batch goes by its first call: [{ method: 'a' }, { method: 'b' }]
    // becomes "/a".
    return front.pass({ ...asked, path: `/${[asked.body].flat()[0]?.method ?? ''}` }, ({ body }) => answerRpc(world, body))
  })
  const servers: [Server, number][] = [
    [backend, 0],
    [chain, 1],
    [control, 90],
  ]

  const port = await listenTogether(servers, wished)
  const at = (place: number) => `http://localhost:${port + place}`
  Object.assign(addresses, { api: at(0), rpc: at(1), control: at(90) })
  reset(seed)

  return {
    port,
    apiUrl: addresses.api,
    rpcUrl: addresses.rpc,
    controlUrl: addresses.control,
    reset,
    requestLog: () => log.list(),
    close: async () => {
      world.clock.stop()
      await Promise.all(servers.map(([server]) => stop(server)))
    },
  }
}

/** Browsers, and Node's own `fetch`, call no such port. */
const NEVER_CALLED = [4045, 4190, 5060, 5061, 6000, 6566, 6665, 6666, 6667, 6668, 6669, 6679, 6697, 10_080]

async function listenTogether(servers: [Server, number][], wished: number): Promise<number> {
  // Tries 4700, 4800 and so on. The upper bound keeps the highest port, 90 above the first, below
  // 65,536.
  for (let port = wished; port < wished + 10_000 && port < 65_400; port += 100) {
    // One such port rules out the whole block: 4100 is passed over because its controls would be
    // on 4190.
    if (servers.some(([, place]) => NEVER_CALLED.includes(port + place))) continue
    // Waits for every attempt, even after a failure, so that the servers which did open can be
    // closed before the next block.
    const tries = await Promise.allSettled(servers.map(([server, place]) => listen(server, port + place)))
    const failed = tries.find((one) => one.status === 'rejected')
    if (!failed) return port
    await Promise.all(servers.map(([server]) => stop(server)))
    // Only a taken port leads on to the next block; another error would most likely repeat there.
    if (failed.reason?.code !== 'EADDRINUSE') throw failed.reason
  }
  throw new Error(`No block of ports is free from ${wished} on`)
}

const listen = (server: Server, port: number) =>
  new Promise<void>((resolve, reject) => {
    server.once('error', reject)
    server.listen(port, () => {
      // Once listening, later errors are no longer about the start, so they must not be swallowed
      // by a settled promise.
      server.off('error', reject)
      resolve()
    })
  })

const stop = (server: Server) =>
  new Promise<void>((resolve) => {
    // `close` waits for open connections, and a hanging call would keep it waiting forever.
    server.closeAllConnections()
    server.close(() => resolve())
  })
