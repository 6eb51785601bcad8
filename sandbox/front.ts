/*
 * Takes each call that the servers have read, finds its handler and decides what goes back and
 * when. A call to a system other than the controls is logged, matched against the rules, delayed
 * and perhaps replaced or lost; the controls skip all of that, so they work whatever faults are
 * set. Handlers run synchronously inside the world's all-or-nothing step, and their result is
 * serialized at once. Calls without an answer are kept in a map, through which they can be
 * answered from outside or forgotten at a reset.
 */
import { setTimeout as wait } from 'node:timers/promises'
import { Answer, FAULT, NEVER, Refusal, type Calls, type Json, type OpenCall, type OpenCalls } from './area'
import type { RequestLog, System } from './request-log'
import type { Rules } from './rules'
import { sessionIfAny, sessionOf } from './sessions'
import type { World } from './world'

export type Asked = {
  system: System | 'controls'
  method: string
  path: string
  fullPath: string
  query: Record<string, string>
  headers: Record<string, string | undefined>
  body: Json
  /** Why the request could not be read. */
  unreadable?: Refusal
  /** Ends when the caller has gone, with the answer or without. */
  left?: Promise<void>
}

/** What goes out; "drop" cuts the connection. */
export type Reply = { status: number; headers: Record<string, string>; bytes: string | Buffer } | 'drop'

type Handler = (call: OpenCall) => unknown
type Route = { method: string; parts: string[]; handler: Handler }

/**
 * These systems need a session, and only their answers can write missing values as null.
 */
const NEEDS_SIGN_IN = ['api', 'referral']

/** The one door of all systems: rules, delays, sign-in, log, and a state that a fault leaves as it was. */
export class Front {
  private readonly routes = new Map<string, Route[]>()
  /** Calls that have no answer yet. */
  private readonly open = new Map<(reply: Reply) => void, System>()
  /**
   * Counts the resets, so that a call can tell after its pause whether the world is still the one
   * it started in.
   */
  private resets = 0

  constructor(
    private readonly world: World,
    private readonly rules: Rules,
    private readonly log: RequestLog,
  ) {
    for (const area of world.areas) {
      this.add('api', area.calls)
      for (const system of ['referral', 'auth', 'hosted', 'open', 'controls'] as const) this.add(system, area[system])
    }
  }

  private add(system: Asked['system'], calls: Calls | OpenCalls = {}): void {
    const known = this.routes.get(system) ?? []
    for (const [name, handler] of Object.entries(calls)) {
      const [method = '', path = ''] = name.split(' ')
      known.push({ method, parts: path.split('/'), handler: handler as Handler })
    }
    // "/users/me" before "/users/:id" before "/users/*"
    const vagueness = ({ parts }: Route) => parts.map((part) => (part === '*' ? 2 : part.startsWith(':') ? 1 : 0)).join('')
    this.routes.set(
      system,
      known.sort((a, b) => vagueness(a).localeCompare(vagueness(b))),
    )
  }

  /** The answer, which may never come. `act` replaces the handler that the areas have for the path. */
  pass(asked: Asked, act?: Handler): Promise<Reply> {
    const { system } = asked
    return new Promise((resolve, reject) => {
      // Controls are not registered, so neither `answerAll` nor a reset touches them.
      if (system !== 'controls') this.open.set(resolve, system)
      void asked.left?.then(() => this.open.delete(resolve))
      this.reply(asked, act).then((reply) => {
        // The promise stays open and so does the entry in the map: `answerAll` can still answer a
        // hanging call until its caller leaves.
        if (reply === 'hang') return
        this.open.delete(resolve)
        resolve(reply)
      }, reject)
    })
  }

  /** Answers every call to a system that is under way; if there is none, the next one. */
  answerAll(system: System, body: unknown): void {
    const waiting = [...this.open].filter(([, one]) => one === system)
    for (const [answer] of waiting) {
      // Removed before it is answered. The call itself runs on, but its own later reply changes
      // nothing, as a promise settles once.
      this.open.delete(answer)
      answer(send(new Answer(200, body)) as Reply)
    }
    if (!waiting.length) this.rules.add({ path: '/*', system, body })
  }

  /** What is still under way belongs to the world as it was. */
  forgetCalls(): void {
    this.open.clear()
    // Emptying the map does not stop calls that are pausing or held; they compare this number when
    // they wake and are dropped.
    this.resets++
  }

  private async reply(asked: Asked, act?: Handler): Promise<Reply | 'hang'> {
    if (asked.system === 'controls') return send(this.carryOut(asked, act))
    const started = performance.now()
    const { resets } = this
    const { system, method, path, query, headers, body } = asked
    // An expired session still tells whose call this is for the log and the rules; whether it may
    // act is decided in `carryOut`.
    const person = sessionIfAny(this.world, headers.authorization, { mayBeExpired: true })?.person
    const entry = this.log.add({ at: this.world.time(), system, method, path, query, headers, body, person: person?.name })
    // A call made before sign-in has no session, so an email in its body serves as a hint for
    // rules about one person.
    const rule = this.rules.take({ ...asked, person, personHint: typeof body?.email === 'string' ? body.email : undefined })
    const shown = ({ status, body }: Answer) => Object.assign(entry, { status, answer: this.log.shown(body) })
    const ended = (reply: Reply | 'hang') => {
      // The first ending sets the duration. A hanging call gets none here, but when its caller
      // leaves, the line below ends it.
      if (reply !== 'hang') entry.ms ??= Math.round(performance.now() - started)
      return reply
    }
    // Who is never answered leaves in the end.
    void asked.left?.then(() => ended('drop'))
    const writesNull = person?.missingValues === 'null' && NEEDS_SIGN_IN.includes(system)
    // Runs the handler and writes its result to the log and into bytes; the pause is only
    // reported, for the caller to wait.
    const carryOut = () => {
      const answer = this.carryOut(asked, act)
      if (answer === NEVER) entry.lost = 'hang'
      else shown(answer)
      return { reply: send(answer, writesNull), afterMs: answer === NEVER ? 0 : answer.afterMs }
    }

    const lose = (how: 'drop' | 'hang') => {
      entry.lost = how
      return ended(how)
    }

    if (system === 'chain' && !this.world.chain.records.reachable) return lose('drop')
    // With `carryOut` the handler acts before the delay, and its answer shows the state of that
    // moment. Otherwise it runs after the delay, further down, and sees what has changed
    // meanwhile.
    const done = rule?.carryOut ? carryOut() : undefined
    if (rule?.held) await this.rules.untilDeleted(rule)
    await pause((rule?.delayMs ?? 0) + this.rules.delayFor(asked))
    if (resets !== this.resets) return lose('drop')
    const answersItself = rule && (rule.status !== undefined || rule.body !== undefined || rule.text !== undefined)
    // A call carried out early loses its answer unless the rule has one of its own, a delay or a
    // hold; with a delay or hold, the early answer is sent late. If a rule asks for both, hanging
    // wins over dropping.
    if (rule?.drop || rule?.hang || (done && !answersItself && !rule?.delayMs && !rule?.held)) return lose(rule?.hang ? 'hang' : 'drop')
    if (answersItself) {
      // A rule's text wins over its body and goes out as plain text. Without a status the answer
      // is 200.
      const answer = new Answer(rule.status ?? 200, rule.text ?? rule.body, rule.text === undefined ? {} : { 'Content-Type': 'text/plain' })
      // The log already holds the real answer, so it only notes that the caller got another one.
      if (done) entry.lost = 'replaced'
      else shown(answer)
      return ended(send(answer))
    }
    const { reply, afterMs } = done ?? carryOut()
    await pause(afterMs)
    return ended(reply)
  }

  private carryOut(asked: Asked, act?: Handler): Answer | typeof NEVER {
    const { world } = this
    // Comes before the session and the handler, so that both see the world after the clock has
    // caught up.
    world.clock.catchUp()
    try {
      // Thrown only here, so an unreadable request is logged and can meet a rule like any other,
      // and then becomes a normal refusal.
      if (asked.unreadable) throw asked.unreadable
      // The session is settled before the route, so a refusal here comes ahead of the 404 for an
      // unknown path.
      const session = NEEDS_SIGN_IN.includes(asked.system) ? sessionOf(world, asked.headers.authorization) : sessionIfAny(world, asked.headers.authorization)
      const { handler, params } = act ? { handler: act, params: {} } : this.find(asked)
      const { query, headers, body } = asked
      const call = { world, person: session?.person, session: session?.sid, params, query, headers, body, origin: headers.origin ?? world.addresses.web }
      // The second function tells an expected refusal from a failure. A refusal by the controls
      // does not count as expected, which matters for a patch refused halfway through its fields.
      const result = world.allOrNothing(
        () => handler(call),
        (error) => error instanceof Refusal && asked.system !== 'controls',
      )
      if (result === NEVER || result instanceof Answer) return result as Answer | typeof NEVER
      return new Answer(200, result)
    } catch (error) {
      // An empty message is omitted, and the fields of `more` are spread last, so they can replace
      // it.
      if (error instanceof Refusal) return new Answer(error.status, { ...(error.message && { message: error.message }), ...error.more })
      console.error(`[sandbox] ${asked.method} ${asked.fullPath} failed:`, error)
      return new Answer(500, { message: FAULT })
    }
  }

  private find({ system, method, path }: Asked): { handler: Handler; params: Record<string, string> } {
    const parts = path.split('/')
    const routes = (this.routes.get(system) ?? []).filter((route) => matches(route.parts, parts))
    // A vaguer route serves if the closer one lacks the method: with GET /users/me and PATCH
    // /users/:id, a PATCH to /users/me reaches the second.
    const route = routes.find((one) => one.method === method)
    if (!route) throw new Refusal(404, `${method} ${path} does not exist here.`)
    const params: Record<string, string> = {}
    route.parts.forEach((name, place) => {
      if (name === '*') params.rest = decode(parts.slice(place).join('/'))
      else if (name.startsWith(':')) params[name.slice(1)] = decode(parts[place] ?? '')
    })
    return { handler: route.handler, params }
  }
}

const pause = async (ms: number) => void (ms && (await wait(ms)))

const matches = (pattern: string[], parts: string[]) =>
  (pattern.at(-1) === '*' ? parts.length >= pattern.length : parts.length === pattern.length) &&
  pattern.every((name, place) => name === '*' || (name.startsWith(':') ? parts[place] !== '' : name === parts[place]))

function decode(text: string): string {
  try {
    // A broken escape such as a lone "%" throws, which would otherwise end as a 500.
    return decodeURIComponent(text)
  } catch {
    throw new Refusal(400, 'The address is malformed.')
  }
}

/**
 * JSON leaves out members that are undefined; as a replacer this turns them into null, so { a:
 * undefined } becomes {"a":null}.
 */
const orNull = (_: string, value: unknown) => value ?? null

/** The answer is written down at once: what changes while it is delayed does not show in it. */
function send(answer: Answer | typeof NEVER, writesNull = false): Reply | 'hang' {
  if (answer === NEVER) return 'hang'
  const { status, body, headers } = answer
  if (body === undefined || status === 204) return { status, headers, bytes: '' }
  // Buffers, and bodies with a content type of their own, go out as they are and not as JSON.
  if (Buffer.isBuffer(body) || headers['Content-Type']) return { status, headers, bytes: Buffer.isBuffer(body) ? body : String(body) }
  return { status, headers: { 'Content-Type': 'application/json', ...headers }, bytes: JSON.stringify(body, writesNull ? orNull : undefined) }
}
