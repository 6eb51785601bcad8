/*
 * Plays the card issuer's decision about a person, from the first application to approval or
 * refusal. Every change of `person.issuer` goes through `setIssuer`, which also keeps the late
 * reads, the profile and the collateral in step. `beginReview` and `acceptTerms` are the two ways
 * forward for the person, while the facet and the offers let the controls set a state or script
 * the next outcome.
 */
import { isDeepStrictEqual } from 'node:util'
import { Refusal, type Area, type Json } from '../area'
import { setting } from '../offers'
import type { Person, World } from '../world'
import { fillProfile } from './identity'

/** The card issuer's check. */
type IssuerStatus = {
  status: 'not_started' | 'pending' | 'approved' | 'rejected' | 'sharing_not_possible'
  tier: string
  applicationStatus?: string
  /**
   * One or more codes, joined by commas.
   */
  applicationReason?: string
  /**
   * Only true stops `beginReview`; false and undefined both allow another try.
   */
  terminal?: boolean
}

declare module '../world' {
  interface Person {
    /**
     * Replaced by a new object at each change, never edited in place: `beginReview` compares by
     * identity, and `lateReads` keeps older ones.
     */
    issuer: IssuerStatus
    /** What the next readers of the status are told instead: the issuer notes an acceptance late. */
    lateReads: IssuerStatus[]
  }
}

/**
 * Four presets share the status `rejected`; `applicationStatus` tells them apart, and `terminal`
 * separates `final` from `refused`.
 */
const PRESETS: Record<string, IssuerStatus> = {
  new: { status: 'not_started', tier: 'none' },
  applied: { status: 'not_started', tier: 'basic', applicationStatus: 'needsVerification' },
  review: { status: 'pending', tier: 'basic', applicationStatus: 'pending' },
  terms: { status: 'rejected', tier: 'basic', applicationStatus: 'tosNotAccepted', terminal: false },
  information: { status: 'rejected', tier: 'basic', applicationStatus: 'needsInformation', applicationReason: 'documentExpired,badPhotoQuality', terminal: false },
  refused: { status: 'rejected', tier: 'basic', applicationStatus: 'rejected', terminal: false },
  final: { status: 'rejected', tier: 'basic', applicationStatus: 'rejected', terminal: true },
  unavailable: { status: 'sharing_not_possible', tier: 'none' },
  approved: { status: 'approved', tier: 'full', applicationStatus: 'approved' },
}

/** By a preset's name or by single fields. The card's collateral follows. */
export function setIssuer(person: Person, value: Json, world: World): void {
  const preset = typeof value === 'string' ? PRESETS[value] : undefined
  if (typeof value === 'string' && !preset) throw new Refusal(422, `There is no "${value}" among ${Object.keys(PRESETS).join(', ')}.`)
  // A preset replaces everything, so no old reason lingers; single fields are laid over the
  // present state. The copy keeps the preset itself out of `person.issuer`.
  person.issuer = preset ? { ...preset } : { ...person.issuer, ...value }
  person.lateReads = []
  if (person.issuer.status === 'approved') fillProfile(person, world)
  person.collateral.applicationStatus = person.issuer.applicationStatus
}

const TAKES_MS = 20_000

/** Somebody has finished the issuer's page. A script's `status` may be a preset's name, too. */
export function beginReview(person: Person, world: World): object {
  if (person.issuer.terminal) throw new Refusal(409, 'This application cannot be reviewed again.')
  if (person.issuer.status === 'approved') return {}
  setIssuer(person, 'review', world)
  // Serves as a mark: as long as `person.issuer` is this very object, nobody else has changed the
  // state since.
  let latest = person.issuer
  world.follow('issuer', person, [{ status: 'approved', afterMs: TAKES_MS }], ({ afterMs: _, status, ...fields }) => {
    // The controls, or another review, have decided meanwhile.
    if (person.issuer !== latest) return
    if (Object.hasOwn(PRESETS, status)) setIssuer(person, status, world)
    // Lays the step's other fields over the preset. `{ status: 'refused', applicationReason:
    // 'nameMismatch' }` first becomes the whole `refused` preset, then gains the reason. A status
    // that is no preset's name is merged as it stands.
    setIssuer(person, Object.hasOwn(PRESETS, status) ? fields : { status, ...fields }, world)
    // `setIssuer` has just made a new object; without this, the next step would take it for
    // somebody else's change and stop.
    latest = person.issuer
  })
  return {}
}

/** As many of the next readers as the script has steps still hear that the terms are open. */
export function acceptTerms(person: Person, world: World): object {
  if (person.issuer.applicationStatus !== 'tosNotAccepted') throw new Refusal(409, 'There are no terms to accept.')
  const before = person.issuer
  setIssuer(person, 'approved', world)
  // Has to follow `setIssuer`, which empties the list. A script of three steps gives three reads
  // of the old state, and the fourth read finds the approval; without a script the first one does.
  person.lateReads = (world.takeScript('termsReads', person) ?? []).map(() => before)
  return {}
}

export const issuerChecks: Area = {
  seed(person, name, world) {
    // The name picks the preset: `issuer-refused` starts as `refused`. An unknown ending makes
    // `setIssuer` throw.
    const preset = name.startsWith('issuer-') ? name.slice('issuer-'.length) : ['ada', 'nikos'].includes(name) ? 'approved' : 'new'
    setIssuer(person, preset, world)
  },
  calls: {
    'GET /kyc/rain/status': ({ person }) => person.lateReads.shift() ?? person.issuer,
  },
  facets: {
    issuer: { read: ({ issuer }) => issuer, write: setIssuer },
  },
  personal: ({ name, issuer }) => {
    // Undefined when single fields have made a state that equals no preset, such as `refused` with
    // a reason added.
    const now = Object.keys(PRESETS).findLast((preset) => isDeepStrictEqual(PRESETS[preset], issuer))
    const script = (kind: string, steps: Json[]) => ({ call: 'POST /scripts', body: { kind, person: name, steps } })
    return [
      setting('Card issuer', `PATCH /people/${name}`, { issuer: now }, Object.fromEntries(Object.keys(PRESETS).map((preset) => [preset, { issuer: preset }]))),
      { label: "The issuer's next review ends with its terms", ...script('issuer', [{ status: 'terms', afterMs: TAKES_MS }]) },
      { label: "The issuer's next review ends with a refusal", ...script('issuer', [{ status: 'refused', applicationReason: 'nameMismatch', afterMs: TAKES_MS }]) },
      { label: 'The issuer notes the next acceptance late', ...script('termsReads', Array(3).fill({ status: 'terms' })) },
    ]
  },
}
