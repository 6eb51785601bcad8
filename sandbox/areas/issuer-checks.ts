import { isDeepStrictEqual } from 'node:util'
import { laterOn, Refusal, type Area, type Json } from '../area'
import { setting } from '../offers'
import type { Person, World } from '../world'
import { fillProfile } from './identity'

/** The card issuer's check. */
export type IssuerStatus = {
  status: 'not_started' | 'pending' | 'approved' | 'rejected' | 'sharing_not_possible'
  tier: string
  applicationStatus?: string
  applicationReason?: string
  terminal?: boolean
}

declare module '../world' {
  interface Person {
    issuer: IssuerStatus
  }
}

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
  person.issuer = preset ? { ...preset } : { ...person.issuer, ...value }
  if (person.issuer.status === 'approved') fillProfile(person, world)
  person.collateral.applicationStatus = person.issuer.applicationStatus
}

const notYet = laterOn('The check for the card is not open yet.')

export const issuerChecks: Area = {
  seed(person, name, world) {
    const preset = name.startsWith('issuer-') ? name.slice('issuer-'.length) : ['ada', 'nikos'].includes(name) ? 'approved' : 'new'
    setIssuer(person, preset, world)
  },
  calls: {
    'GET /kyc/rain/status': ({ person }) => person.issuer,
    'POST /kyc/rain/applications': notYet,
    'GET /kyc/rain/hosted': notYet,
    'GET /kyc/rain/terms': notYet,
    'POST /kyc/rain/documents': notYet,
  },
  facets: {
    issuer: { read: ({ issuer }) => issuer, write: setIssuer },
  },
  personal: ({ name, issuer }) => {
    const now = Object.keys(PRESETS).findLast((preset) => isDeepStrictEqual(PRESETS[preset], issuer))
    return [setting('Card issuer', `PATCH /people/${name}`, { issuer: now }, Object.fromEntries(Object.keys(PRESETS).map((preset) => [preset, { issuer: preset }])))]
  },
}
