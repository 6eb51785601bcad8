/*
 * Keeps the switches that decide how the sandbox's authentication service behaves: loading,
 * delays, failures and the outcome of prompts. They live in the world's common state, where begin
 * puts the defaults and the controls read and change them. The calls here and those of the sign-in
 * area read them anew each time, so a change counts from the next call.
 */
import { Answer, NEVER, Refusal, type Area, type Json } from '../area'
import { setting } from '../offers'
import { revokeTokens } from '../sessions'
import type { World } from '../world'

/** How the authentication service behaves as a whole; set by PUT /auth and PUT /prompts. */
export type Service = {
  load: 'ready' | 'failed' | 'failed-once'
  /** null: it never loads. */
  loadAfterMs: number | null
  /** How long the person's record comes after the token. */
  userAfterMs: number
  refresh: { fail: number; delayMs: number; sameToken: boolean }
  /**
   * The sign-in area looks at fail first. A delayMs of null means that the session ends but the
   * caller gets no answer.
   */
  logout: { fail: boolean; delayMs: number | null }
  /** Whether a new address or number waits for its code. */
  changesNeedCode: boolean
  /** How many refreshes a changed credential stays the old one. */
  credentialAfterRefreshes: number
  screens?: 'hang' | 'fail'
}

type Prompts = {
  /**
   * Signing in singles out cancel, none, never and token-only; with the other values a person who
   * has a passkey gets in.
   */
  passkey: 'success' | 'cancel' | 'none' | 'never' | 'token-only' | 'fails-but-registered'
  passkeyPerson: string
  google: 'success' | 'cancel' | 'reject' | 'return-address'
  /**
   * A person's name or an email address. An address nobody has yet makes a newcomer at sign-in,
   * whereas passkeyPerson has to be somebody who exists.
   */
  googlePerson: string
}

declare module '../world' {
  interface Common {
    service: Service
    prompts: Prompts
  }
}

/**
 * Merges a partial change. refresh and logout are merged on their own, since the plain assign
 * would replace the nested objects: { logout: { fail: true } } must keep delayMs. reload is taken
 * out so that it is not stored as a setting.
 */
export function setService(world: World, { tokenLifetimeS, revoke, reload: _, refresh, logout, ...rest }: Json): void {
  const { service, tokens } = world.common
  Object.assign(service, rest)
  Object.assign(service.refresh, refresh)
  Object.assign(service.logout, logout)
  // Compared with undefined so that a lifetime of 0 can be set as well.
  if (tokenLifetimeS !== undefined) tokens.lifetimeS = tokenLifetimeS
  if (revoke) world.people.forEach((person) => revokeTokens(world, person))
}

/** As the service refuses: callers go by the code. */
export const refused = (status: number, code: string, message: string) => new Refusal(status, message, { code })

const failure = 'The service could not be loaded.'

export const service: Area = {
  begin(common) {
    common.service = {
      load: 'ready',
      loadAfterMs: 0,
      userAfterMs: 50,
      refresh: { fail: 0, delayMs: 0, sameToken: false },
      logout: { fail: false, delayMs: 0 },
      changesNeedCode: true,
      credentialAfterRefreshes: 0,
    }
    // The two people fit their prompts: iris is seeded with a passkey, gus with a Google
    // credential.
    common.prompts = { passkey: 'success', passkeyPerson: 'iris', google: 'success', googlePerson: 'gus' }
  },
  auth: {
    'GET /load': ({ world }) => {
      const { service } = world.common
      // Leaves before failed-once is used up, so that failure still waits for the first load that
      // gets an answer.
      if (service.loadAfterMs === null) return NEVER
      const failed = service.load !== 'ready'
      // The outcome is fixed one line earlier: this load still fails and the next one succeeds.
      if (service.load === 'failed-once') service.load = 'ready'
      // A failed load is a state inside a 200 answer, not a refusal. A userAfterMs of 0 is left
      // out altogether.
      const state = failed
        ? { status: 'failed', error: { message: failure }, phase: 'load' }
        : { status: 'ready', ...(service.userAfterMs && { userAfterMs: service.userAfterMs }) }
      return new Answer(200, state, {}, service.loadAfterMs)
    },
    'POST /screens/:name/hide': ({ world }) => {
      const { screens } = world.common.service
      if (screens === 'hang') return NEVER
      if (screens === 'fail') throw new Refusal(500, 'The screen could not be hidden.')
      return {}
    },
  },
  controls: {
    'GET /auth': ({ world }) => ({ ...world.common.service, tokenLifetimeS: world.common.tokens.lifetimeS }),
    'GET /prompts': ({ world }) => world.common.prompts,
    'PUT /prompts': ({ world, body }) => Object.assign(world.common.prompts, body),
  },
  // The bodies are partial, and the controls merge them, so picking one choice leaves the other
  // settings alone.
  offers: ({ common: { service, prompts } }) => ({
    'Sign-in': [
      setting('The person comes', 'PUT /auth', service, { 'with the token': { userAfterMs: 50 }, '3 s later': { userAfterMs: 3000 } }),
      setting('A new address or number', 'PUT /auth', service, { 'waits for a code': { changesNeedCode: true }, 'needs none': { changesNeedCode: false } }),
      setting('Its credential', 'PUT /auth', service, {
        'shows at once': { credentialAfterRefreshes: 0 },
        'is slow': { credentialAfterRefreshes: 4 },
        'never shows': { credentialAfterRefreshes: 1_000_000 },
      }),
      setting('Passkey prompts', 'PUT /prompts', prompts, { succeed: { passkey: 'success' }, 'are closed': { passkey: 'cancel' }, 'find none': { passkey: 'none' } }),
      setting('Google', 'PUT /prompts', prompts, { 'lets in': { google: 'success' }, 'is closed': { google: 'cancel' }, refuses: { google: 'reject' } }),
      { label: 'Load the service anew', call: 'PUT /auth', body: { reload: true } },
      { label: 'Let it fail to load once', call: 'PUT /auth', body: { load: 'failed-once', reload: true } },
      { label: 'Sign everybody out', call: 'PUT /auth', body: { revoke: true } },
    ],
  }),
}
