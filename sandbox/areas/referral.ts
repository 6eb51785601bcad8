/*
 * Gives people in the sandbox a partner or operator role and answers the referral calls from that
 * state. Seeding derives the role from the person's name, and the facets can replace it later.
 * Calls wrapped in asPartner look the partner up on the person first and refuse whoever has none.
 * Checking a code and applying it share outcomeOf, which looks through the codes of living
 * partners before the fixed table. Applying is the step that leaves a trace, in the profile's
 * referralCodeApplied.
 */
import { FAULT, NEVER, Refusal, type Area, type Call, type Calls } from '../area'
import { idNamed } from '../keys'
import type { Person } from '../world'

/**
 * Amounts are whole numbers of millionths: an availableMinor of 1500000 is 1.5 USDC. partnerOf
 * writes the same figures as text into balancesBaseUnits, which alone carries the claimable sum.
 */
export type Partner = {
  referralCode: string
  currency: string
  /** 6 decimals. */
  balancesBaseUnits?: Record<'claimable' | 'available' | 'reserved' | 'claimedToDate', string>
  /** 1000000 to the unit. */
  availableMinor: number
  reservedMinor: number
  claimedToDateMinor: number
  estimatedMonthlyMinor: number
  referredCount: number
  locked: boolean
  shareLink: string
  termsAccepted: boolean
  termsVersion: number
}

declare module '../world' {
  interface Person {
    partner?: Partner
    /** `id` is known to the votes alone. */
    operator?: { id: string }
    /** What the chain holds for a partner, in base units. */
    onchainClaimable?: string
  }
}

function partnerOf(name: string, web: string): Partner {
  const isNew = name === 'partner-new'
  // Without a fixed code, "partner-locked" loses its prefix and becomes CODELOCKED. Capitals and
  // the cut at 16 keep the result within the pattern outcomeOf accepts; a longer code could be
  // shared but not applied.
  const referralCode = { partner: 'ADAPT26', both: 'BOTH2026' }[name] ?? `CODE${name.replace(/^partner-|[^a-z0-9]/g, '').toUpperCase()}`.slice(0, 16)
  // The claimable figure equals the onchainClaimable that seed sets, so both sources tell the same
  // sum. Change them together.
  const [claimable, available, reserved, claimedToDate] = isNew ? [0, 0, 0, 0] : [1_234_567, 1_500_000, 999_999, 25_000_000]
  const balances = { claimable: String(claimable), available: String(available), reserved: String(reserved), claimedToDate: String(claimedToDate) }
  return {
    referralCode,
    currency: 'USDC',
    ...(name !== 'partner-older' && { balancesBaseUnits: balances }),
    availableMinor: available!,
    reservedMinor: reserved!,
    claimedToDateMinor: claimedToDate!,
    estimatedMonthlyMinor: isNew ? 0 : 4_200_000,
    referredCount: isNew ? 0 : 12,
    locked: name === 'partner-locked',
    shareLink: `${web}/join/${referralCode}`,
    termsAccepted: !isNew,
    termsVersion: 3,
  }
}

const unavailable = () => new Refusal(409, 'The partner programme is not open to you.', { code: 'referral_unavailable' })

export function needPartner({ partner }: Person): Partner {
  if (!partner) throw unavailable()
  return partner
}

/**
 * The partner is looked up when the call arrives, not when the table is built, so a role given or
 * taken through the facets counts from the next call.
 */
const asPartner = (answer: (partner: Partner, call: Call) => unknown) => (call: Call) => answer(needPartner(call.person), call)

/** The one for newcomers. */
export const ACCESS_CODE = 'ULVERA26'

/** Access codes: what applying each of them gives. All but the first kind look good at the check. */
const CODES: Record<string, 'bound' | 'never answers' | 'unknown_code' | 'self_referral' | 'already_bound' | 'partner_locked'> = {
  [ACCESS_CODE]: 'bound',
  AB12: 'bound',
  BROKEN55: 'bound',
  SLOW5555: 'never answers',
  GONE777: 'unknown_code',
  OWNCODE1: 'self_referral',
  TAKEN123: 'already_bound',
  LOCKED99: 'partner_locked',
}

const REJECTIONS = {
  unknown_code: 'We do not know this code.',
  self_referral: 'This is your own code.',
  already_bound: 'Your account has a code already.',
  partner_locked: 'This code cannot be used now.',
}

/**
 * AB12 has four characters, so validate refuses it with 400, while apply does not look at the
 * length and binds it.
 */
const SHORTEST_CHECKED = 5

/**
 * Gives undefined for a well-formed code that neither a partner nor the table knows; validate and
 * apply each turn that into their own answer. Small letters, an empty code and a missing one are
 * refused with 422.
 */
function outcomeOf({ world, person, body }: Call) {
  const code = String(body?.code ?? '')
  if (!/^[A-Z0-9]{1,16}$/.test(code)) throw new Refusal(422, 'A code has up to 16 letters and digits.')
  const owner = world.people.find(({ partner }) => partner?.referralCode === code)
  // Ownership is asked before the lock, so a locked partner who enters their own code gets
  // self_referral, not partner_locked.
  if (owner) return owner === person ? 'self_referral' : owner.partner?.locked ? 'partner_locked' : 'bound'
  return Object.hasOwn(CODES, code) ? CODES[code] : undefined
}

function validate(call: Call) {
  const { code } = call.body ?? {}
  // Has to come before outcomeOf, for which BROKEN55 is an ordinary code that binds.
  if (code === 'BROKEN55') throw new Refusal(500, FAULT)
  if (String(code).length < SHORTEST_CHECKED) throw new Refusal(400, 'This code is too short to be checked.')
  return { valid: outcomeOf(call) !== undefined }
}

function apply(call: Call) {
  const { me } = call.person
  // Once a code is applied the new one is not even read: a malformed one or SLOW5555 then gets
  // already_bound too.
  const outcome = me.referralCodeApplied ? 'already_bound' : (outcomeOf(call) ?? 'unknown_code')
  if (outcome === 'never answers') return NEVER
  // Stands before the throw because TAKEN123 is refused and still sets the flag: the account turns
  // out to have a code, and the profile must say so afterwards. SLOW5555 has left by now and
  // changes nothing.
  if (outcome === 'bound' || outcome === 'already_bound') me.referralCodeApplied = true
  if (outcome !== 'bound') throw new Refusal(422, REJECTIONS[outcome], { rejection: outcome })
  return {}
}

const nothing = () => ({ items: [] })
const LISTS = ['GET /referral/me/transactions', 'GET /referral/payouts']
/** Known to the app, read by none of its screens. */
const UNREAD = [
  ...['GET /referral/me/eligibility', 'GET /referral/me/terms', 'GET /referral/me/share-material', 'GET /referral/me/wallet', 'PUT /referral/me/wallet'],
  ...['POST /referral/me/code/shared', 'POST /referral/payouts', 'GET /referral/payouts/:id', 'DELETE /referral/payouts/:id'],
  ...['GET /referral/attributions/me', 'GET /referral/attributions/repair/eligibility', 'POST /referral/attributions', 'POST /referral/attributions/repair'],
]
const all = (calls: string[], answer: (call: Call) => unknown): Calls => Object.fromEntries(calls.map((call) => [call, answer]))

export const referral: Area = {
  seed(person, name, world) {
    const isPartner = name.startsWith('partner') || name === 'both'
    // Roles that do not fit the name are set to undefined. The name "both" gets the two of them.
    person.partner = isPartner ? partnerOf(name, world.addresses.web) : undefined
    person.operator = ['operator', 'both'].includes(name) ? { id: idNamed(`operator/${name}`) } : undefined
    person.onchainClaimable = isPartner && name !== 'partner-new' ? '1234567' : undefined
  },
  calls: {
    'POST /users/me/referral-code': apply,
  },
  referral: {
    'GET /referral/me/roles': ({ person: { partner, operator } }) => ({
      roles: [...(partner ? ['partner'] : []), ...(operator ? ['operator'] : [])],
      isPartner: Boolean(partner),
      partner: partner ? { referralCode: partner.referralCode } : undefined,
      operator,
    }),
    'GET /referral/me': asPartner((partner) => partner),
    'POST /referral/me/terms/accept': asPartner((partner, { body }) => {
      // The comparison is strict: the number 3 is accepted for a seeded partner, the text "3" is
      // not.
      if (body?.version !== partner.termsVersion) throw new Refusal(409, 'There are newer terms. Please read them first.')
      partner.termsAccepted = true
      return {}
    }),
    'GET /referral/me/onchain/claimable': asPartner((_, { person: { onchainClaimable } }) => ({
      exists: onchainClaimable !== undefined,
      claimable: onchainClaimable ?? '0',
    })),
    'POST /referral/codes/validate': validate,
    ...all(LISTS, asPartner(nothing)),
    ...all(UNREAD, () => ({})),
  },
  brief: ({ partner, operator }) => [partner && 'partner', operator && 'operator'],
  facets: {
    partner: {
      read: ({ partner }) => partner,
      // A partial value is laid over the present partner, or over a fresh one made from the name,
      // so { locked: true } is enough for somebody without the role. Nothing is recalculated: a
      // new availableMinor leaves balancesBaseUnits as it was. An empty value takes the role away.
      write: (person, value, { addresses }) => void (person.partner = value ? { ...(person.partner ?? partnerOf(person.name, addresses.web)), ...value } : undefined),
    },
    operator: {
      read: ({ operator }) => operator,
      // Unlike the partner, earlier operator values are not carried over: the id is derived from
      // the name again unless the value brings its own.
      write: (person, value) => void (person.operator = value ? { id: idNamed(`operator/${person.name}`), ...value } : undefined),
    },
  },
}
