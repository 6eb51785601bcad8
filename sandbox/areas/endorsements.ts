/*
 * Keeps the extra approvals that some kinds of account need, from the first request to the
 * provider's decision, and refuses whoever lacks one. Asking creates a pending entry with its
 * requirements; agreements are then accepted one by one, and the hosted page finishes, extends or
 * fails the entry. Changes of status go through one function, which keeps the approved flag in
 * step with it.
 */
import { Refusal, type Area, type Call, type Json, type OpenCall } from '../area'
import { setting } from '../offers'
import type { Person, World } from '../world'
import { hostedPage, linkTo, visitOf } from './hosted-pages'

/** An extra approval for one kind of account. */
export type Endorsement = { approved: boolean; status: string; submissionId?: string; requirements: Json[] }

declare module '../world' {
  interface Person {
    /** Those that were asked for, by their code. */
    endorsements: Record<string, Endorsement>
  }
}

/**
 * An empty list of codes lets everybody through. If one approval is lacking, the refusal lists all
 * the codes, the approved ones too.
 */
export function needEndorsements({ endorsements }: Person, codes: string[]): void {
  // The defaults come first, so a code that was never asked for appears as not approved, without a
  // status. The requirements stay out of the refusal.
  const states = codes.map((code) => ({ code, approved: false, ...endorsements[code] })).map(({ requirements: _, ...state }) => state)
  if (states.some(({ approved }) => !approved)) throw new Refusal(403, 'This account needs one more approval first.', { endorsements: states })
}

const PAGE: Json = { category: 'ID', oneOf: ['PASSPORT'] }
const TAKES_MS = 10_000

type Kind = { asks: (world: World) => Json[]; endsAs: string }

/** What is asked for each of them, and how it ends. One of the agreements comes twice, as providers do it. */
const KINDS: Record<string, Kind> = {
  aed_local: {
    // Both copies of the terms share one documentSetId, so accepting them once removes both.
    asks: ({ addresses }) => {
      const terms = { documentSetId: 'ds-1', title: 'Account terms', link: `${addresses.api}/documents/legal/virtual-account-terms` }
      return [{ agreements: [terms, { documentSetId: 'ds-2', consentText: 'I agree to local reporting' }, terms] }, PAGE]
    },
    endsAs: 'approved',
  },
  brl_pix: { asks: () => [PAGE], endsAs: 'approved' },
  ngn_nip: { asks: () => [PAGE], endsAs: 'processing_error' },
}

const kindOf = (code: string): Kind => {
  // The code comes from the path, and a plain lookup would also find inherited names such as
  // 'constructor'.
  if (!Object.hasOwn(KINDS, code)) throw new Refusal(404, 'There is no such approval.')
  return KINDS[code]!
}

function endorsementOf({ endorsements }: Person, code = ''): Endorsement {
  // A code that exists but was never asked for ends here too: reading does not create an entry.
  const endorsement = Object.hasOwn(endorsements, code) ? endorsements[code] : undefined
  if (!endorsement) throw new Refusal(404, 'Nobody has asked for this approval yet.')
  return endorsement
}

function askForEndorsement({ world, person, params }: Call): Endorsement {
  const code = params.code!
  const { asks } = kindOf(code)
  // Asking again returns the entry as it stands, with the same submissionId. The right side runs
  // only if there is none, so no id is used up.
  return (person.endorsements[code] ??= { approved: false, status: 'pending', submissionId: world.nextId('sub'), requirements: asks(world) })
}

function enter(endorsement: Endorsement, fields: Json): void {
  // The flag follows from the status, but fields come last and may name their own. Fields with
  // neither of the two set it to false.
  Object.assign(endorsement, { approved: fields.status === 'approved' }, fields)
  // What is approved asks for nothing more. Any other status leaves the requirements as they are.
  if (endorsement.approved) endorsement.requirements = []
}

function acceptAgreement({ person, query, body }: Call) {
  // Entries written through the facet may have no submissionId; without the first test, a call
  // that names none would match one of them.
  const endorsement = Object.values(person.endorsements).find(({ submissionId }) => submissionId !== undefined && submissionId === query.submissionId)
  if (!endorsement) throw new Refusal(404, 'There is no such submission.')
  const isOther = ({ documentSetId }: Json) => documentSetId !== body?.documentSetId
  // For aed_local, accepting ds-1 leaves only ds-2 in the node. An id that nobody asked for
  // changes nothing and is no error.
  const left = endorsement.requirements.map((node) => (node.agreements ? { ...node, agreements: node.agreements.filter(isOther) } : node))
  // A node whose last agreement is gone disappears, while nodes that never had any, such as the
  // passport page, stay.
  endorsement.requirements = left.filter(({ agreements }) => !agreements || agreements.length > 0)
  return {}
}

const page = (call: OpenCall) =>
  hostedPage(call, {
    title: 'Open your account',
    text: 'The provider asks for what this kind of account needs.',
    buttons: {
      Finish: "tell('finish').then(thank)",
      'Ask for another agreement': "tell('ask')",
      'Refuse for good': "tell('fail').then(thank)",
    },
    script: "const thank = () => { document.querySelector('main').innerHTML = '<h1>Thank you</h1><p>You can close this page.</p>' }",
  })

/**
 * Finds the entry when a button is pressed, not when the page was opened, so one deleted in
 * between gives a 404.
 */
const onPage = (act: (endorsement: Endorsement, person: Person, world: World, code: string) => void) => (call: OpenCall) => {
  const { person, given } = visitOf(call)
  act(endorsementOf(person, given.code), person, call.world, given.code!)
  return {}
}

export const endorsements: Area = {
  seed(person) {
    person.endorsements = {}
  },
  calls: {
    'GET /kyc/endorsements/:code': ({ person, params }) => endorsementOf(person, params.code),
    'POST /kyc/endorsements/:code': askForEndorsement,
    'GET /kyc/endorsements/:code/hosted': (call) => {
      // Called for its refusal alone: no link is given out for an approval that nobody has asked
      // for.
      endorsementOf(call.person, call.params.code)
      return linkTo('endorsement', call, { code: call.params.code! })
    },
    'POST /kyc/agreements': acceptAgreement,
  },
  hosted: {
    'GET /endorsement/:visit': page,
    'POST /endorsement/:visit/finish': onPage((endorsement, person, world, code) => {
      // The requirements go at once, while the status stays as it was until the step arrives ten
      // seconds later.
      endorsement.requirements = []
      const { endsAs } = kindOf(code)
      // For ngn_nip the step brings 'processing_error', so approved stays false and
      // needEndorsements goes on refusing.
      world.follow('endorsement', person, [{ status: endsAs, afterMs: TAKES_MS }], ({ afterMs: _, ...fields }) => enter(endorsement, fields), code)
    }),
    'POST /endorsement/:visit/ask': onPage((endorsement, _, world) => {
      // Goes in front of the other requirements. Its fresh id means that accepting an earlier
      // agreement does not remove it.
      endorsement.requirements.unshift({ agreements: [{ documentSetId: world.nextId('ds-more'), title: 'One more agreement' }] })
    }),
    'POST /endorsement/:visit/fail': onPage((endorsement) => enter(endorsement, { status: 'processing_error' })),
  },
  facets: {
    endorsements: {
      read: ({ endorsements }) => endorsements,
      // Takes a few codes at a time and leaves the others alone. Null removes an entry, a text is
      // short for its status, and an object may set any field.
      write(person, endorsements) {
        for (const [code, fields] of Object.entries<Json>(endorsements)) {
          if (fields === null) {
            delete person.endorsements[code]
            continue
          }
          // An entry that starts here has no submissionId, so acceptAgreement cannot find it
          // unless the fields bring one.
          person.endorsements[code] ??= { approved: false, status: 'pending', requirements: [] }
          enter(person.endorsements[code], typeof fields === 'string' ? { status: fields } : fields)
        }
      },
    },
  },
  personal: ({ name, endorsements }) => [
    setting(
      'Dirhams',
      `PATCH /people/${name}`,
      { endorsements: { aed_local: endorsements.aed_local?.status } },
      {
        'not asked for': { endorsements: { aed_local: null } },
        'being checked': { endorsements: { aed_local: 'pending' } },
        allowed: { endorsements: { aed_local: 'approved' } },
      },
    ),
  ],
}
