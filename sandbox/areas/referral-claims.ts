/*
 * Pays out a partner's earnings through claims that the partner's wallet signs. request opens a
 * claim or returns a known one, and submit checks the signature, hands the transaction to the
 * chain and follows a script of steps. Balances change in pay, which runs once the chain has
 * confirmed the transaction without an error. Reads go through claimsOf, which first rejects open
 * claims whose blockhash is no longer recent.
 */
import { fromUnits } from '../amounts'
import { Refusal, type Area, type Call } from '../area'
import { isSignedBy } from '../chain/signatures'
import { fromBase58 } from '../base58'
import { keyNamed } from '../keys'
import { setting } from '../offers'
import { transactionFor } from '../prepared-order'
import { addMovement } from '../settling'
import type { Person, Step, World } from '../world'
import { needPartner } from './referral'

/** A partner's earnings on their way to the wallet. */
type Claim = {
  id: string
  /** The owner's id. */
  person: string
  /** Those of the requests that it has answered. */
  keys: string[]
  /** In the payout token's base units. */
  units: string
  /** "open" until it is signed; then "running", and whatever a script says. */
  state: string
  /** What the partner's wallet has to sign, in base64. */
  message: string
  blockhash: string
  /** On the chain. */
  txSignature?: string
  /**
   * Set when the claim settles, whereas txSignature is there from submission on. shown gives it
   * out for settled claims alone.
   */
  signature?: string | null
  failureReason?: string
}

declare module '../world' {
  interface Common {
    referralClaims: Claim[]
  }
}

const TOKEN_DECIMALS = 6
const UUID_V4 = /^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/i
/**
 * A claim in one of these states no longer stands in the way of a new one.
 */
const FINAL = ['settled', 'rejected', 'failed_retryable']

const refused = (code: string, message: string) => new Refusal(409, message, { code })

/**
 * The message is given out while it can still be signed, so a partner who lost the first answer
 * gets it again by asking for the claim.
 */
const shown = ({ id, state, message, signature, failureReason }: Claim) => ({
  id,
  state,
  ...(state === 'open' && { unsignedMessage: message }),
  ...(state === 'settled' && { signature }),
  failureReason,
})

/** As it is now: nobody can sign a message that has outlived its blockhash. */
function current(world: World, claim: Claim): Claim {
  // Expiry is written when a claim is read; there is no timer. A claim already submitted is past
  // "open" and does not expire this way.
  if (claim.state === 'open' && !world.chain.isRecent(claim.blockhash)) Object.assign(claim, { state: 'rejected', failureReason: 'claim_message_expired' })
  return claim
}

const claimsOf = (world: World, { id }: Person): Claim[] => world.common.referralClaims.filter(({ person }) => person === id).map((claim) => current(world, claim))

function claimNamed({ world, person, params }: Call): Claim {
  // Searches the person's own claims, so the id of another's claim gives 404.
  const claim = claimsOf(world, person).find(({ id }) => id === params.id)
  if (!claim) throw new Refusal(404, 'We could not find this claim.')
  return claim
}

/**
 * The partner's balance comes first, even if it is "0"; the on-chain figure counts if that balance
 * is absent.
 */
const claimable = ({ partner, onchainClaimable }: Person): string => partner?.balancesBaseUnits?.claimable ?? onchainClaimable ?? '0'

function request({ world, person, headers }: Call) {
  const partner = needPartner(person)
  const key = headers['idempotency-key'] ?? ''
  if (!UUID_V4.test(key)) throw new Refusal(400, 'A claim needs a key of its own.')
  const claims = claimsOf(world, person)
  // A repeated key returns its claim even if that is finished. A new key joins an unfinished claim
  // if there is one, so a partner has at most one under way.
  const known = claims.find(({ keys }) => keys.includes(key)) ?? claims.find(({ state }) => !FINAL.includes(state))
  if (known) {
    known.keys.push(key)
    return shown(known)
  }
  // These checks come after the search, so a repeated request still gets its claim when the
  // account has been locked since.
  if (partner.locked) throw refused('partner_locked', 'Payouts are paused on this account.')
  if (!partner.termsAccepted) throw refused('terms_not_accepted', 'The terms are still to be accepted.')
  if (BigInt(claimable(person)) <= 0n) throw refused('nothing_to_claim', 'There is nothing to claim.')

  const id = world.nextId('claim')
  const { message } = transactionFor(world, id, person.wallet!.address)
  // The units are fixed now. What is earned later stays out of this claim, and pay subtracts
  // exactly this number.
  const claim: Claim = {
    id,
    person: person.id,
    keys: [key],
    units: claimable(person),
    state: 'open',
    message: Buffer.from(message.serialize()).toString('base64'),
    blockhash: message.recentBlockhash,
  }
  world.common.referralClaims.push(claim)
  return shown(claim)
}

const PAYING: Step[] = [{ status: 'settled', afterMs: 5000 }]

function submit(call: Call) {
  const { world, person, body } = call
  const claim = claimNamed(call)
  // Without a txSignature the rejection came from expiry, which also set the failureReason used as
  // code here. A claim rejected after submission is shown like any other.
  if (claim.state === 'rejected' && !claim.txSignature) throw refused(claim.failureReason!, 'This claim has expired.')
  // Submitting again returns the claim as it stands and sends nothing a second time.
  if (claim.state !== 'open') return shown(claim)
  const message = Buffer.from(claim.message, 'base64')
  const signature = fromBase58(String(body?.signature ?? ''))
  if (!signature || !isSignedBy(keyNamed(person.wallet!.key).bytes, message, signature)) throw refused('signature_invalid', 'The signature does not fit this claim.')

  // Puts the transaction together as Solana sends it: the number of signatures, the signatures in
  // the order of the message's signers, then the message. The sponsor's comes first, as that of
  // the fee payer.
  claim.txSignature = world.chain.accept(Buffer.concat([Buffer.from([2]), keyNamed('sponsor').sign(message), signature, message]))
  claim.state = 'running'
  world.follow('claim', person, PAYING, (step) => enter(world, person, claim, step), claim.id)
  return shown(claim)
}

function enter(world: World, person: Person, claim: Claim, { status, afterMs: _, ...fields }: Step): void {
  // A step other than "settled" merely changes the claim, for example to "rejected" with its
  // failureReason; no balance is touched.
  if (status !== 'settled') return void Object.assign(claim, fields, { state: status })
  const txSignature = claim.txSignature!
  world.chain.land(txSignature)
  // "settled" waits for the chain's word. If the transaction failed there, the claim becomes
  // "failed_retryable" and pay does not run, so the earnings stay claimable.
  world.chain.whenConfirmed(txSignature, (err) => {
    if (err) return void (claim.state = 'failed_retryable')
    Object.assign(claim, { signature: txSignature }, fields, { state: status })
    pay(world, person, claim)
  })
}

function pay(world: World, person: Person, { units, txSignature }: Claim): void {
  const { partner } = person
  // Base units are kept as text and calculated as BigInt, so large amounts stay exact: "5000000"
  // less "2000000" is "3000000".
  const less = (from: string) => String(BigInt(from) - BigInt(units))
  if (partner?.balancesBaseUnits) {
    const { claimable, claimedToDate } = partner.balancesBaseUnits
    partner.balancesBaseUnits = { ...partner.balancesBaseUnits, claimable: less(claimable), claimedToDate: String(BigInt(claimedToDate) + BigInt(units)) }
  }
  if (partner) partner.claimedToDateMinor += Number(units)
  if (person.onchainClaimable) person.onchainClaimable = less(person.onchainClaimable)
  // With six decimals, "2500000" units are recorded as 2.5 USDC.
  const amount = fromUnits(BigInt(units), TOKEN_DECIMALS)
  addMovement(world, {
    id: world.nextId('mv'),
    person: person.id,
    type: 'referral_reward',
    status: 'completed',
    amount,
    token: 'USDC',
    createdAt: world.time(),
    txSignature,
  })
}

/** What partners have earned, on its way to their wallets. */
export const referralClaims: Area = {
  begin(common) {
    common.referralClaims = []
  },
  referral: {
    'POST /referral/claims': request,
    'GET /referral/claims': ({ world, person }) => ({ items: claimsOf(world, person).map(shown) }),
    'POST /referral/claims/:id/submit': submit,
    'GET /referral/claims/:id': (call) => shown(claimNamed(call)),
  },
  personal: ({ name, partner }) => {
    if (!partner) return []
    // Posts a script of the kind "claim", the same kind that submit names when it follows PAYING.
    const next = (label: string, ...steps: Step[]) => ({ label: `The next claim ${label}`, call: 'POST /scripts', body: { kind: 'claim', person: name, steps } })
    return [
      setting('Partner terms', `PATCH /people/${name}`, { partner }, { accepted: { partner: { termsAccepted: true } }, open: { partner: { termsAccepted: false } } }),
      next('finds the vault empty', { status: 'rejected', failureReason: 'vault_underfunded', afterMs: 2000 }),
      next('is rejected', { status: 'rejected', failureReason: 'not_eligible', afterMs: 2000 }),
      next('fails for now', { status: 'failed_retryable', afterMs: 2000 }),
      next('takes two minutes', { status: 'settled', afterMs: 120_000 }),
    ]
  },
}
