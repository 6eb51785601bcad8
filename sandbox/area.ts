import type { Offer } from './offers'
import type { Person, World } from './world'

/** What came as JSON or as a form. A handler that trips over a malformed one answers 500 and changes nothing. */
export type Json = ReturnType<typeof JSON.parse>

/** A file of a multipart body, under the name of its field. */
export type Upload = { filename: string; type: string; bytes: Buffer }

export type OpenCall = {
  world: World
  /** Whoever the token names, if there is one. */
  person?: Person
  /** The session that the token belongs to. */
  session?: string
  params: Record<string, string>
  query: Record<string, string>
  headers: Record<string, string | undefined>
  body: Json
  /** Where the caller's app lives; hosted pages lie under `${origin}/hosted`. */
  origin: string
}

export type Call = OpenCall & { person: Person }

/** By method and path, such as "PATCH /notes/:id"; "*" at the end takes the rest of the path as `params.rest`. */
export type Calls = Record<string, (call: Call) => unknown>
export type OpenCalls = Record<string, (call: OpenCall) => unknown>

/** A field of GET and PATCH /people/{person} that is more than the person's record of the same name. */
type Facet = { read: (person: Person, world: World) => unknown; write?: (person: Person, value: Json, world: World) => void }

/**
 * One area of the outside world: its records, its answers and its seed, in one file of `areas/`, listed in `areas.ts`.
 *
 * - Records are fields of `Person`, or of `Common` when they are nobody's own. The area declares them itself:
 *   `declare module '../world' { interface Person { notes: Note[] } }`. Plain records, lists and values only.
 * - Handlers are synchronous. What they return is the JSON answer (200); `new Answer(…)` for anything else. They refuse
 *   with `throw new Refusal(409, 'Text for people.', { reason: '…' })`. After any other error the state is as it was.
 * - What happens later is left to `world.later(ms, act)`, or to `world.follow(…)` for states that scripts may change.
 */
export type Area = {
  /** Records that are nobody's own. */
  begin?: (common: World['common'], world: World) => void
  /** What a person begins with. All people exist by then; `name` is empty for those who sign up later. */
  seed?: (person: Person, name: string, world: World) => void
  /** What the area adds to GET /users/me. */
  me?: (person: Person, world: World) => Record<string, unknown>
  /** Another person has closed the account. */
  forget?: (person: Person, gone: Person, world: World) => void
  /** The backend, after /api/v1. */
  calls?: Calls
  /** The referral service, after /partner/api/v1. */
  referral?: Calls
  /** The authentication and wallet service, after /auth/api/v0/sdk/{environment}. */
  auth?: OpenCalls
  /** Pages under {web origin}/hosted. */
  hosted?: OpenCalls
  /** Any other address of the backend's port, without sign-in: pictures, documents. */
  open?: OpenCalls
  /** The sandbox's own controls. */
  controls?: OpenCalls
  facets?: Record<string, Facet>
  /** What the page of the controls offers for the whole world, by titles. */
  offers?: (world: World) => Record<string, Offer[]>
  /** The same for one person. */
  personal?: (person: Person, world: World) => Offer[]
  /** By which the page tells people apart: a few words, or none. */
  brief?: (person: Person, world: World) => (string | false | undefined)[]
}

/** An answer that people may read: every non-2xx of the outside world is one. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message?: string,
    readonly more: Record<string, unknown> = {},
  ) {
    super(message)
  }
}

/** An answer that is no plain JSON with status 200. A text or bytes go out as they are. */
export class Answer {
  constructor(
    readonly status: number,
    readonly body?: unknown,
    readonly headers: Record<string, string> = {},
    /** How long the caller waits for it. The call itself is done at once. */
    readonly afterMs = 0,
  ) {}

  static page = (html: string) => new Answer(200, html, { 'Content-Type': 'text/html; charset=utf-8' })
}

/** What a handler returns when the caller shall wait in vain. */
export const NEVER = Symbol('never answered')

/** What people read when a handler fails. */
export const FAULT = 'Our side had a problem. Please try again.'
