import { createHmac, randomUUID, timingSafeEqual } from 'node:crypto'
import { Refusal } from './area'
import type { Person, World } from './world'

declare module './world' {
  interface Common {
    tokens: { lifetimeS: number; /** Sessions that are over. */ ended: string[]; /** By person: tokens issued before are revoked. */ revokedAt: Record<string, number> }
  }
}

export const freshTokens = () => ({ lifetimeS: 3600, ended: [], revokedAt: {} })

type Claims = { sub: string; sid: string; exp: number; issuedAt: number }

/** The app's project at the service. */
const ENVIRONMENT = '5a9d0b0e-7c1f-4d57-9f0a-3f1e2b6c8d41'

// The same secret in every run: a browser that is signed in stays so when the sandbox starts again.
const signature = (text: string) => createHmac('sha256', 'ulvera-sandbox/tokens').update(text).digest()
const part = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url')

/** Tokens follow real time, whatever the sandbox's clock says. */
const seconds = () => Date.now() / 1000
/** Fine enough to tell a token from the one that replaces it at once. */
const moment = () => performance.timeOrigin + performance.now()

export function issueToken(world: World, person: Person, sid: string = randomUUID()): string {
  const iat = Math.floor(seconds())
  const claims = {
    iss: `${world.addresses.api}/auth`,
    aud: world.addresses.web,
    sub: person.id,
    sid,
    environment_id: ENVIRONMENT,
    iat,
    exp: iat + world.common.tokens.lifetimeS,
    jti: randomUUID(),
    issuedAt: moment(),
  }
  const text = `${part({ alg: 'HS256', typ: 'JWT' })}.${part(claims)}`
  return `${text}.${signature(text).toString('base64url')}`
}

export function revokeTokens(world: World, person: Person): void {
  world.common.tokens.revokedAt[person.id] = moment()
}

export type Session = { person: Person; sid: string }

function claimsOf(token: string): Claims | undefined {
  const [head, body, sign] = token.split('.')
  const given = Buffer.from(sign ?? '', 'base64url')
  const right = signature(`${head}.${body}`)
  if (given.length !== right.length || !timingSafeEqual(given, right)) return undefined
  return JSON.parse(Buffer.from(body ?? '', 'base64url').toString())
}

const revoked = () => new Refusal(401, 'Your session has ended. Please sign in again.', { reason: 'session_revoked' })

/** Whose token it is; refuses as the backend does. */
export function sessionOf(world: World, authorization: string | undefined, { mayBeExpired = false } = {}): Session {
  const token = /^Bearer (.+)$/i.exec(authorization ?? '')?.[1]
  const claims = token && claimsOf(token)
  if (!claims) throw new Refusal(401, 'Please sign in.')
  const person = world.people.find(({ id }) => id === claims.sub)
  const { ended, revokedAt } = world.common.tokens
  if (!person || ended.includes(claims.sid) || claims.issuedAt < (revokedAt[claims.sub] ?? 0)) throw revoked()
  if (claims.exp <= seconds() && !mayBeExpired) throw new Refusal(401, 'Your session has expired.')
  return { person, sid: claims.sid }
}

/** The same without a refusal, for calls that need no sign-in. */
export function sessionIfAny(world: World, authorization: string | undefined, options?: Parameters<typeof sessionOf>[2]): Session | undefined {
  try {
    return sessionOf(world, authorization, options)
  } catch {
    return undefined
  }
}
