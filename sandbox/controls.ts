/*
 * Builds the endpoints and ready-made buttons that steer the sandbox: its clock, people, fault
 * rules, delays, scripts, auth service and request log. The handlers keep nothing themselves; they
 * change the world that comes with each call, or the rules and log handed in once. A person is
 * read and patched through one shared view, so a patch answers in the same shape as a read.
 */
import { FAULT, Refusal, type Area, type Json, type OpenCall } from './area'
import { setService } from './areas/service'
import { controlPage } from './control-page/overview'
import { setting } from './offers'
import type { RequestLog } from './request-log'
import type { Rules } from './rules'
import type { Person, World } from './world'

type Frame = { rules: Rules; log: RequestLog; reset: (seed?: 'full' | 'empty') => void; reloadService: () => void }

/**
 * Arrays are left out because spreading one into an object would turn its positions into keys.
 */
const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null && !Array.isArray(value)

/** A person's whole state: each record by its name, or as its area shows it. */
function stateOf(person: Person, world: World): Record<string, unknown> {
  const facets = world.areas.flatMap((area) => Object.entries(area.facets ?? {}))
  // Facets are spread last, so a facet hides the raw record of the same name.
  return { ...person, ...Object.fromEntries(facets.map(([name, { read }]) => [name, read(person, world)])) }
}

function setState({ params, body, world }: OpenCall) {
  const person = world.person(params.person!)
  for (const [name, value] of Object.entries<Json>(body ?? {})) {
    const facet = world.areas.find((area) => area.facets?.[name])?.facets?.[name]
    // A facet decides alone: one without `write` ends in the refusal. Without a facet, only a
    // record the person already has can be set, and never the id or the name.
    if (facet?.write) facet.write(person, value, world)
    else if (!facet && Object.hasOwn(person, name) && name !== 'id' && name !== 'name') {
      const before = person[name as keyof Person]
      // Records merge one level deep: { a: 1, b: 2 } patched with { b: 3 } becomes { a: 1, b: 3 }.
      // Lists, null and plain values replace what was there.
      Object.assign(person, { [name]: isRecord(before) && isRecord(value) ? { ...before, ...value } : value })
    } else throw new Refusal(422, `A person has no "${name}" to set.`)
  }
  return stateOf(person, world)
}

/**
 * POST /scripts refuses a kind that is not listed here with 400.
 */
const SCRIPTED = ['transfer', 'payout', 'exchange', 'claim', 'due', 'issuer', 'endorsement', 'virtualAccount', 'termsReads']

/** The controls of the frame itself; each area brings its own. */
export const controls = ({ rules, log, reset, reloadService }: Frame): Area => ({
  controls: {
    ...controlPage(rules, log),
    'POST /reset': ({ body }) => {
      reset(body?.seed)
      return {}
    },
    'GET /clock': ({ world }) => world.clock.state(),
    'PUT /clock': ({ world, body }) => {
      // The defaults serve the check alone; the body goes on whole, so `frozen` reaches the clock
      // too. Null or a number in quotes is refused.
      const { offsetMs = 0, advanceMs = 0 } = body ?? {}
      if (!Number.isFinite(offsetMs) || !Number.isFinite(advanceMs)) throw new Refusal(400, 'Time is a number of milliseconds.')
      world.clock.set(body ?? {})
      return world.clock.state()
    },
    'GET /people': ({ world }) => world.people.map(({ id, name, email }) => ({ id, name, email })),
    'GET /people/:person': ({ world, params }) => stateOf(world.person(params.person!), world),
    'PATCH /people/:person': setState,
    'GET /rules': () => rules.list(),
    'POST /rules': ({ body }) => {
      if (typeof body?.path !== 'string') throw new Refusal(400, 'A rule needs a path.')
      return rules.add(body)
    },
    'DELETE /rules/:id': ({ params }) => {
      if (!rules.remove(params.id!)) throw new Refusal(404, 'There is no such rule.')
      return {}
    },
    'PUT /delays': ({ body }) => {
      rules.setDelays(body ?? {})
      return body ?? {}
    },
    'POST /scripts': ({ world, body }) => {
      if (!SCRIPTED.includes(body?.kind) || !Array.isArray(body.steps)) throw new Refusal(400, `A script needs steps and a kind: ${SCRIPTED.join(', ')}.`)
      const person = body.person && world.person(body.person).id
      // The id found above overrides whatever the body called the person.
      world.common.scripts.push({ ...body, person })
      return {}
    },
    'PUT /auth': ({ world, body }) => {
      setService(world, body ?? {})
      // Follows the change, so that callers answered by the reload come back to the new settings.
      if (body?.reload) reloadService()
      return world.common.service
    },
    'GET /requests': ({ world, query: { person, ...query } }) => log.list({ ...query, person: person && (world.find(person)?.name ?? person) }),
    'DELETE /requests': () => {
      log.clear()
      return {}
    },
  },
  // The two faults differ in what they leave behind: the refused call is never carried out, while
  // the lost one takes effect and only its answer disappears.
  offers: ({ clock }) => ({
    Everything: [
      setting('Time', 'PUT /clock', clock.state(), { runs: { frozen: false }, 'stands still': { frozen: true } }),
      { label: 'One minute on', call: 'PUT /clock', body: { advanceMs: 60_000 } },
      { label: 'One day on', call: 'PUT /clock', body: { advanceMs: 86_400_000 } },
      { label: 'Reset', call: 'POST /reset' },
      { label: 'Reset to nobody', call: 'POST /reset', body: { seed: 'empty' } },
    ],
    Faults: [
      setting('Answers come', 'PUT /delays', rules.standingDelays(), { 'at once': {}, '2 s later': { '/*': 2000 } }),
      { label: 'Refuse the next call', call: 'POST /rules', body: { system: 'api', path: '/*', status: 500, body: { message: FAULT } } },
      { label: 'Lose the next answer', call: 'POST /rules', body: { system: 'api', path: '/*', drop: true, carryOut: true } },
    ],
  }),
})
