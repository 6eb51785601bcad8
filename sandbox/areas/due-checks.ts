/*
 * Takes each person through the identity check: `start` opens it with its requirements and terms,
 * `acceptTerms` notes the consent, and `beginDueReview` sets it to pending and lets an outcome
 * follow. Seeding, the controls and the review all set the state through `setDue`, which also
 * fills the profile on approval. Other areas can ask `needDueCheck` whether somebody may go on.
 */
import { Refusal, type Area, type Call, type Json } from '../area'
import { setting } from '../offers'
import type { Person, World } from '../world'
import { firstTree } from './due-trees'
import { fillProfile } from './identity'

type DiligenceRequest = { id: string; status: string; presetCode: string; createdAt: string; pendingChecks: Json[] }

export type DueStatus = {
  status: 'not_started' | 'pending' | 'approved' | 'rejected' | 'resubmission_required' | 'sharing_not_possible'
  /** What is left to hand in. */
  requirements: Json[]
  tos?: { status: 'pending' | 'accepted'; documentLinks?: { tos: string; privacyPolicy: string } }
  dueDiligence: DiligenceRequest[]
}

declare module '../world' {
  interface Person {
    due: DueStatus
    /** The tax residence for which the check was opened. */
    dueResidence?: string
  }
}

/**
 * Only the status counts; open due-diligence requests do not stop an approved person.
 */
export function needDueCheck({ due }: Person): void {
  if (due.status !== 'approved') throw new Refusal(403, 'Your identity has to be checked first.')
}

const DAY = 86_400_000
const STATES = ['not_started', 'pending', 'approved', 'rejected', 'resubmission_required', 'sharing_not_possible']

const request = (world: World, presetCode: string, days: number, status: string, pendingChecks: Json[] = []): DiligenceRequest => {
  return { id: world.nextId('request'), status, presetCode, createdAt: world.time(days * DAY), pendingChecks }
}

/** Approved people of whom the provider wants to know more. */
const REQUESTS: Record<string, (world: World) => DiligenceRequest[]> = {
  // These are functions, so ids and dates are made when a preset is chosen, not when the code
  // loads.
  requests: (world) => [
    request(world, 'video_id', 3, 'requested', [{ type: 'video' }]),
    request(world, 'high_risk_edd_v1', 24, 'requested'),
    request(world, 'counterparty-rfi-3pd', 6, 'submitted'),
    request(world, 'source_of_wealth', 31, 'requested', [{ type: 'document' }]),
  ],
  review: (world) => [request(world, 'video_id', 2, 'submitted')],
}

/** By a preset's name or by single fields. */
export function setDue(person: Person, value: Json, world: World): void {
  // Single fields are laid over the present state, and a list that is sent replaces the old one as
  // a whole.
  if (typeof value !== 'string') person.due = { ...person.due, ...value }
  else {
    // The presets are tried before the plain states. "requests" gives an approved person with four
    // requests, "pending" just that status.
    const requests = REQUESTS[value]?.(world)
    if (!requests && !STATES.includes(value)) throw new Refusal(422, `There is no "${value}" among ${[...STATES, ...Object.keys(REQUESTS)].join(', ')}.`)
    const status = requests ? 'approved' : (value as DueStatus['status'])
    // A name starts afresh: old requirements and requests are gone. `not_started` has no terms,
    // which `start` reads as a check that was not opened.
    person.due = { status, requirements: [], tos: status === 'not_started' ? undefined : { status: 'accepted' }, dueDiligence: requests ?? [] }
  }
  // Runs for both forms, so `{ status: 'approved' }` fills the profile just as the name does.
  if (person.due.status === 'approved') fillProfile(person, world)
}

/** Opens the check, or answers the open one. A rejection allows another, and another country needs one. */
function start({ person, world }: Call): DueStatus {
  const { due, me } = person
  const residence = (me.taxResidenceCountry ?? me.country)?.toUpperCase()
  if (!residence) throw new Refusal(422, 'Some details are missing.', { details: [{ info: { taxResidenceCountry: '' } }] })
  // Moving matters only until something is under review. Somebody who opened the check for DE and
  // changes to FR before that gets FR's requirements; once it is pending, the open check is
  // answered.
  const hasMoved = due.status === 'not_started' && residence !== person.dueResidence
  // Terms are the sign of an open check, as the status is still `not_started` right after opening.
  if (due.tos && due.status !== 'rejected' && !hasMoved) return due
  const page = (name: string) => `${world.addresses.api}/documents/identity/${name}`
  const documentLinks = { tos: page('verification-terms'), privacyPolicy: page('verification-privacy') }
  person.dueResidence = residence
  return (person.due = { status: 'not_started', requirements: firstTree(residence), tos: { status: 'pending', documentLinks }, dueDiligence: [] })
}

function acceptTerms({ person }: Call) {
  if (!person.due.tos) throw new Refusal(409, 'No check has been started.')
  // Keeps the links, and answers with the terms alone rather than the whole check.
  return (person.due.tos = { ...person.due.tos, status: 'accepted' })
}

const TAKES_MS = 20_000

/** All is handed in, and somebody looks at it. */
export function beginDueReview(person: Person, world: World): DueStatus {
  setDue(person, 'pending', world)
  // `setDue` puts a new object in place each time, so comparing objects shows whether somebody
  // else has set the state since.
  let latest = person.due
  // Without a script the check is approved after 20 seconds. `afterMs` is taken out so that it
  // does not end up among the person's fields.
  world.follow('due', person, [{ status: 'approved', afterMs: TAKES_MS }], ({ afterMs: _, status, ...fields }) => {
    // The controls, or the provider's page, have decided meanwhile.
    if (person.due !== latest) return
    // The status goes first because setting it by name clears the rest; the step's other fields,
    // such as requirements, are then laid on top.
    setDue(person, status, world)
    setDue(person, fields, world)
    // Without this, a second step would take the first one's change for somebody else's and stop.
    latest = person.due
  })
  return person.due
}

export const dueChecks: Area = {
  seed(person, name, world) {
    // A name like "due-review" picks the preset "review"; an ending that is neither a preset nor a
    // state is refused by `setDue`.
    setDue(person, ['ada', 'nikos'].includes(name) ? 'approved' : name.startsWith('due-') ? name.slice('due-'.length) : 'not_started', world)
  },
  me: ({ due }) => ({ kycStatus: due.status }),
  calls: {
    'GET /kyc/status': ({ person }) => person.due,
    'POST /kyc/start': start,
    'POST /kyc/tos/accept': acceptTerms,
  },
  facets: {
    due: { read: ({ due }) => due, write: setDue },
  },
  // The first control sets the state at once. The others prepare a script of the kind that
  // `beginDueReview` follows, so they show only after the next review begins.
  personal: ({ name, due }) => [
    setting('Identity', `PATCH /people/${name}`, { due: due.status }, Object.fromEntries(STATES.map((state) => [state.replaceAll('_', ' '), { due: state }]))),
    ...['rejected', 'resubmission_required', 'sharing_not_possible'].map((status) => ({
      label: `The next identity check ends as ${status.replaceAll('_', ' ')}`,
      call: 'POST /scripts',
      body: { kind: 'due', person: name, steps: [{ status, afterMs: TAKES_MS }] },
    })),
  ],
  brief: ({ due }) => [due.status !== 'not_started' && `identity ${due.status.replaceAll('_', ' ')}`],
}
