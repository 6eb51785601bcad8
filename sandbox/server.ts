/*
 * Stands between Node's HTTP server and the function that answers calls. A route splits a path
 * into a system and the rest, askedOf joins that with method, query, headers and body into one
 * record, and httpServer writes the reply that comes back, or cuts the connection.
 */
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http'
import { FAULT, Refusal } from './area'
import type { Asked, Reply } from './front'
import { parseBody, readBody } from './request-body'

/** Each system's own base on the backend's port; anything else is a plain page or picture. */
const BASES: [RegExp, Asked['system']][] = [
  [/^\/api\/v1(?=\/|$)/, 'api'],
  [/^\/partner\/api\/v1(?=\/|$)/, 'referral'],
  [/^\/auth\/api\/v0\/sdk\/[^/]+/, 'auth'],
  [/^\/hosted(?=\/|$)/, 'hosted'],
]

export type Route = (fullPath: string) => Pick<Asked, 'system' | 'path'>

/**
 * The first base that matches is cut off: "/api/v1/users/me" becomes "/users/me" of the api, and a
 * bare "/api/v1" becomes "/". "/api/v10" fits no base and stays whole, as open.
 */
export const backendRoute: Route = (fullPath) => {
  for (const [base, system] of BASES) if (base.test(fullPath)) return { system, path: fullPath.replace(base, '') || '/' }
  return { system: 'open', path: fullPath }
}

export const controlRoute: Route = (path) => ({ system: 'controls', path })

export const chainRoute: Route = (path) => ({ system: 'chain', path })

/**
 * A body that is refused does not reject here; the refusal travels along as "unreadable", beside
 * the route. Of a query name given twice, the last value stays.
 */
export const askedOf = async (request: IncomingMessage, route: Route): Promise<Asked> => {
  const url = new URL(request.url ?? '/', 'http://localhost')
  const headers = request.headers as Asked['headers']
  const content = await readBody(request)
    .then((bytes) => ({ body: parseBody(bytes, headers['content-type']) }))
    .catch(asUnreadable)
  return {
    body: undefined,
    ...content,
    ...route(url.pathname),
    method: request.method ?? 'GET',
    fullPath: url.pathname,
    query: Object.fromEntries(url.searchParams),
    headers,
  }
}

function asUnreadable(error: unknown) {
  if (error instanceof Refusal) return { unreadable: error }
  throw error
}

export function httpServer(answer: (request: IncomingMessage, left: Promise<void>) => Promise<Reply>): Server {
  return createServer(async (request, response) => {
    allowBrowsers(request, response)
    if (request.method === 'OPTIONS') return void response.writeHead(204).end()
    // Listens before answering starts, so a caller who leaves meanwhile is noticed. It also
    // resolves after an ordinary reply.
    const left = new Promise<void>((resolve) => response.once('close', resolve))
    const reply = await answer(request, left).catch((error: unknown): Reply => {
      console.error('[sandbox]', error)
      return { status: 500, headers: { 'Content-Type': 'application/json' }, bytes: JSON.stringify({ message: FAULT }) }
    })
    if (reply === 'drop') request.socket.destroy()
    else response.writeHead(reply.status, reply.headers).end(reply.bytes)
  })
}

/**
 * Set before anything is answered, so preflights and the 500 carry these headers too.
 */
function allowBrowsers({ headers }: IncomingMessage, response: ServerResponse): void {
  response.setHeader('Access-Control-Allow-Origin', headers.origin ?? '*')
  response.setHeader('Access-Control-Allow-Methods', 'GET, POST, PUT, PATCH, DELETE')
  response.setHeader('Access-Control-Allow-Headers', headers['access-control-request-headers'] ?? '*')
  response.setHeader('Access-Control-Max-Age', '600')
  response.setHeader('Vary', 'Origin, Access-Control-Request-Headers')
}
