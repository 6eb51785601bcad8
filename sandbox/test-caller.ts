import type { Sandbox } from '.'
import type { Json } from './area'

export type Answer = { status: number; body: Json }

/** One call, such as "GET /cards", to the system at this address. */
export async function ask(base: string, call: string, body?: unknown, token?: string): Promise<Answer> {
  const [method, path] = call.split(' ')
  const headers = { 'Content-Type': 'application/json', ...(token && { Authorization: `Bearer ${token}` }) }
  const answer = await fetch(base + path, { method, headers, body: body === undefined ? undefined : JSON.stringify(body) })
  const text = await answer.text()
  const isJson = answer.headers.get('content-type')?.includes('json')
  const isBackend = base.endsWith('/api/v1')
  return { status: answer.status, body: isJson ? (JSON.parse(text, isBackend ? withoutNull : undefined) ?? null) : text || null }
}

/** From the backend, null and a missing value are the same. */
const withoutNull = (_: string, value: Json) => value ?? undefined

/** What was answered; a refusal has its status beside it. */
const told = ({ status, body }: Answer): Json => (status < 300 ? (body ?? {}) : { status, ...body })

export function callersOf(world: () => Sandbox) {
  const control = async (call: string, body?: unknown): Promise<Json> => told(await ask(world().controlUrl, call, body))
  /** Somebody's app, signed in: `const ada = await as('ada')`, `await ada('GET /cards')`. */
  const as = async (person: string) => {
    const { token } = await control(`POST /people/${person}/session`)
    return async (call: string, body?: unknown): Promise<Json> => {
      const base = / \/(referral|admin)\//.test(call) ? '/partner/api/v1' : '/api/v1'
      return told(await ask(world().apiUrl + base, call, body, token))
    }
  }
  return { control, as }
}
