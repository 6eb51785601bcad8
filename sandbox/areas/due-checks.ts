import { laterOn, Refusal, type Area, type Call, type Json } from '../area'
import { setting } from '../offers'
import type { Person, World } from '../world'
import { fillProfile } from './identity'

type DiligenceRequest = { id: string; status: string; presetCode: string; createdAt: string; pendingChecks: Json[] }

export type DueStatus = {
  status: 'not_started' | 'pending' | 'approved' | 'rejected' | 'resubmission_required' | 'sharing_not_possible'
  /** What is left to hand in. */
  requirements: Json[]
  tos?: { status: 'pending' | 'accepted'; documentLinks?: { tos: string; privacyPolicy: string } }
  dueDiligence: DiligenceRequest[]
}

export type Endorsement = { approved: boolean; status: string; submissionId?: string; requirements: Json[] }

declare module '../world' {
  interface Person {
    due: DueStatus
    /** Those that were asked for, by their code. */
    endorsements: Record<string, Endorsement>
  }
}

export function needDueCheck({ due }: Person): void {
  if (due.status !== 'approved') throw new Refusal(403, 'Your identity has to be checked first.')
}

export function needEndorsements({ endorsements }: Person, codes: string[]): void {
  const states = codes.map((code) => ({ code, approved: false, ...endorsements[code] })).map(({ requirements: _, ...state }) => state)
  if (states.some(({ approved }) => !approved)) throw new Refusal(403, 'This account needs one more approval first.', { endorsements: states })
}

const DAY = 86_400_000
const STATES = ['not_started', 'pending', 'approved', 'rejected', 'resubmission_required', 'sharing_not_possible']

const request = (world: World, presetCode: string, days: number, status: string, pendingChecks: Json[] = []): DiligenceRequest => {
  return { id: world.nextId('request'), status, presetCode, createdAt: world.time(days * DAY), pendingChecks }
}

/** Approved people of whom the provider wants to know more. */
const REQUESTS: Record<string, (world: World) => DiligenceRequest[]> = {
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
  if (typeof value !== 'string') Object.assign(person.due, value)
  else {
    const requests = REQUESTS[value]?.(world)
    if (!requests && !STATES.includes(value)) throw new Refusal(422, `There is no "${value}" among ${[...STATES, ...Object.keys(REQUESTS)].join(', ')}.`)
    const status = requests ? 'approved' : (value as DueStatus['status'])
    person.due = { status, requirements: [], tos: status === 'not_started' ? undefined : { status: 'accepted' }, dueDiligence: requests ?? [] }
  }
  if (person.due.status === 'approved') fillProfile(person, world)
}

const PAGE: Json = { category: 'ID', oneOf: ['PASSPORT'] }

/** What each endorsement asks for. One of the agreements comes twice, as providers do it. */
const ENDORSEMENTS: Record<string, (world: World) => Json[]> = {
  aed_local: ({ addresses }) => {
    const terms = { documentSetId: 'ds-1', title: 'Account terms', link: `${addresses.api}/documents/legal/virtual-account-terms` }
    return [{ agreements: [terms, { documentSetId: 'ds-2', consentText: 'I agree to local reporting' }, terms] }, PAGE]
  },
  brl_pix: () => [PAGE],
  ngn_nip: () => [PAGE],
}

function endorsementOf({ person, params }: Call): Endorsement {
  const endorsement = Object.hasOwn(person.endorsements, params.code!) ? person.endorsements[params.code!] : undefined
  if (!endorsement) throw new Refusal(404, 'Nobody has asked for this approval yet.')
  return endorsement
}

function askForEndorsement(call: Call): Endorsement {
  const { world, person, params } = call
  const code = params.code!
  const requirements = Object.hasOwn(ENDORSEMENTS, code) ? ENDORSEMENTS[code] : undefined
  if (!requirements) throw new Refusal(404, 'There is no such approval.')
  if (person.endorsements[code]) return endorsementOf(call)
  const endorsement: Endorsement = { approved: false, status: 'pending', submissionId: world.nextId('sub'), requirements: requirements(world) }
  person.endorsements[code] = endorsement
  // By itself it waits for the person.
  world.follow('endorsement', person, [], ({ afterMs: _, ...fields }) => enter(endorsement, fields), code)
  return endorsement
}

function enter(endorsement: Endorsement, fields: Json): void {
  Object.assign(endorsement, { approved: fields.status === 'approved' }, fields)
  if (endorsement.approved) endorsement.requirements = []
}

const notYet = laterOn('The identity check is not open yet.')

export const dueChecks: Area = {
  seed(person, name, world) {
    person.endorsements = {}
    setDue(person, ['ada', 'nikos'].includes(name) ? 'approved' : name.startsWith('due-') ? name.slice('due-'.length) : 'not_started', world)
  },
  me: ({ due }) => ({ kycStatus: due.status }),
  calls: {
    'GET /kyc/status': ({ person }) => person.due,
    'POST /kyc/start': notYet,
    'POST /kyc/tos/accept': notYet,
    'POST /kyc/info': notYet,
    'POST /kyc/documents': notYet,
    'POST /kyc/questionnaires': notYet,
    'POST /kyc/complete': notYet,
    'GET /kyc/hosted': notYet,
    'GET /kyc/due-diligence/:id/link': notYet,
    'GET /kyc/endorsements/:code': endorsementOf,
    'POST /kyc/endorsements/:code': askForEndorsement,
    'GET /kyc/endorsements/:code/hosted': notYet,
    'POST /kyc/agreements': notYet,
  },
  facets: {
    due: { read: ({ due }) => due, write: setDue },
    endorsements: {
      read: ({ endorsements }) => endorsements,
      write(person, endorsements) {
        for (const [code, fields] of Object.entries<Json>(endorsements)) {
          if (fields === null) {
            delete person.endorsements[code]
            continue
          }
          person.endorsements[code] ??= { approved: false, status: 'pending', requirements: [] }
          enter(person.endorsements[code], typeof fields === 'string' ? { status: fields } : fields)
        }
      },
    },
  },
  personal: ({ name, due, endorsements }) => [
    setting('Identity', `PATCH /people/${name}`, { due: due.status }, Object.fromEntries(STATES.map((state) => [state.replaceAll('_', ' '), { due: state }]))),
    setting('Dirhams', `PATCH /people/${name}`, { endorsements: { aed_local: endorsements.aed_local?.status } }, {
      'not asked for': { endorsements: { aed_local: null } },
      'being checked': { endorsements: { aed_local: 'pending' } },
      allowed: { endorsements: { aed_local: 'approved' } },
    }),
  ],
  brief: ({ due }) => [due.status !== 'not_started' && `identity ${due.status.replaceAll('_', ' ')}`],
}
