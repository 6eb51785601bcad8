/*
 * Takes a payout to a bank account through quote, prepare and submit, after which its status can
 * be asked for. prepare runs quote again, stores a Payout with the message to be signed, and
 * returns that message with its hash. submit checks the signature and the balance, adds a movement
 * and links it to the payout; from then on the movement carries the status. Amounts are computed
 * as bigint in units of six decimals, and turned into text for answers and records.
 */
import { createHash } from 'node:crypto'
import { PublicKey } from '@solana/web3.js'
import { fromUnits, isAmount, toUnits } from '../amounts'
import { Refusal, type Area, type Call, type Json } from '../area'
import { readBankAccount, type KnownAccount } from '../bank-account'
import { fromBase58, toBase58 } from '../base58'
import { isSignedBy } from '../chain/signatures'
import { keyNamed } from '../keys'
import { transactionFor } from '../prepared-order'
import { found } from '../saved-contacts'
import { addMovement, enterState, SETTLING, spendable } from '../settling'
import type { Person, World } from '../world'
import { needDueCheck } from './due-checks'
import { CHANNELS } from './fiat'
import type { Movement } from './movements'

type Payout = {
  id: string
  /** The owner's id. */
  person: string
  token: string
  amount: string
  receipt: Record<string, unknown>
  /** What has to be signed, in base58. */
  message: string
  /**
   * Kept apart from the message so that submit can ask the chain whether it is still recent.
   */
  blockhash: string
  /** Once submitted: the id of its row. */
  movement?: string
}

declare module '../world' {
  interface Common {
    payouts: Payout[]
  }
}

const DECIMALS = 6
/**
 * Schemas that are not listed here go by "swift"; see quote.
 */
const RAILS: Record<string, string> = { bank_sepa: 'sepa', bank_us: 'ach', bank_uk: 'fp' }
const SPEEDS: Record<string, string | undefined> = { GBP: 'Within 2 hours', EUR: 'Within one business day', USD: 'Within one business day' }

/**
 * A contactId wins over account details written in the same request, which are then not read.
 */
const destinationOf = ({ contacts }: Person, { contactId, ...written }: Json): KnownAccount => (contactId ? found(contacts.banks, contactId) : readBankAccount(written))

/**
 * The dollar value of one unit of the currency, with six decimals: GBP gives 1_270_000n.
 * Currencies other than EUR and GBP count as one dollar.
 */
const usdFor = ({ common: { market } }: World, currency: string): bigint => toUnits({ EUR: market.eurUsd, GBP: 1.27 }[currency] ?? 1, DECIMALS)

function readAmount({ amount, token }: Json): bigint {
  if (token !== 'USDC' && token !== 'EURC') throw new Refusal(422, 'Only dollars and euros can go to a bank.')
  // Text that is not an amount becomes 0n, so it meets the same refusal as a zero.
  const units = isAmount(amount) ? toUnits(amount, DECIMALS) : 0n
  if (units <= 0n) throw new Refusal(422, 'Enter an amount above 0.')
  return units
}

function quote({ world, person, body }: Call) {
  needDueCheck(person)
  const units = readAmount(body)
  const { schema, currency: payoutCurrency = 'USD', account } = destinationOf(person, body)
  const tokenMoney = body.token === 'EURC' ? 'EUR' : 'USD'
  const isConverted = payoutCurrency !== tokenMoney
  // One whole token, in units of six decimals; SEPA has no fixed fee.
  const fixed = schema === 'bank_sepa' ? 0n : 10n ** 6n
  // The spread is 0.5% of what remains after it is taken, hence 5/1005 and not 5/1000. With 101.5
  // USDC to GBP, 1 is the fixed fee, and 100.5 × 5 / 1005 = 0.5 is the spread, which leaves 100.
  // An amount that does not exceed the fixed fee has no spread.
  const spread = isConverted && units > fixed ? ((units - fixed) * 5n) / 1005n : 0n
  // Multiplies before dividing, to lose as little as possible to rounding down; the last division
  // turns six decimals into cents. The 100 USDC left in the example above become 78_740_157n and
  // then 7874 cents, or 78.74 GBP.
  const cents = ((units - fixed - spread) * usdFor(world, tokenMoney)) / usdFor(world, payoutCurrency) / 10_000n
  const rail = RAILS[schema] ?? 'swift'
  // The limit belongs to a channel that matches both schema and rail. Where none matches there is
  // no limit.
  const { limitMax } = CHANNELS.find((channel) => channel.schemas.includes(schema) && channel.rail === rail) ?? {}
  // An amount equal to the limit still passes. The limit is named before the fees if both stand in
  // the way. Too small an amount shows as zero or negative cents: 1.005 USDC to a dollar account
  // leaves half a cent, which rounds down to 0.
  const unavailableReason =
    limitMax && units > toUnits(limitMax, DECIMALS) ? `At most ${limitMax} can be sent at once.` : cents <= 0n ? 'Nothing would be left after the fees.' : undefined
  // An unavailable payout is still answered in full, with its reason, and payoutAmount is held at
  // 0 or more. prepare turns the same reason into a refusal.
  return {
    available: !unavailableReason,
    unavailableReason,
    amount: fromUnits(units, DECIMALS),
    payoutAmount: fromUnits(cents > 0n ? cents : 0n, 2),
    payoutCurrency,
    schema,
    rail,
    requiresBic: schema !== 'bank_sepa',
    speed: account.bic && schema === 'bank_swift' && !account.iban ? undefined : SPEEDS[payoutCurrency],
    fixedFeeInToken: fromUnits(fixed, DECIMALS),
    spreadFeeInToken: fromUnits(spread, DECIMALS),
    spreadFeeBps: isConverted ? 50 : 0,
    feeInToken: fromUnits(fixed + spread, DECIMALS),
    fxMarkupBps: isConverted ? 50 : 0,
  }
}

function prepare(call: Call) {
  const { world, person, body } = call
  // Calculated afresh from the request, so fees and rates come from here and not from what the
  // caller was quoted. This also repeats the due check.
  const offer = quote(call)
  const corridor = { schema: offer.schema, currency: offer.payoutCurrency, rail: offer.rail }
  // The caller may repeat the schema, currency and rail it was quoted. A field left out is
  // accepted; one that differs from the fresh quote stops the payout.
  if (Object.entries(corridor).some(([name, value]) => (body[name] ?? value) !== value)) throw new Refusal(422, 'This account is not paid that way.')
  if (!offer.available) throw new Refusal(422, offer.unavailableReason)
  if (readAmount(body) > spendable(world, person, body.token)) throw new Refusal(422, `You do not have enough ${body.token}.`)

  const id = world.nextId('payout')
  const { message } = transactionFor(world, id, person.wallet!.address)
  const bytes = message.serialize()
  const { country, account } = destinationOf(person, body)
  const { payoutAmount, fixedFeeInToken, spreadFeeInToken, spreadFeeBps } = offer
  // Nothing is reserved yet: the payout has no movement, and submit checks the balance once more.
  // The receipt is fixed here, so later market changes do not alter it. Its fxRate is the price of
  // one unit of the payout currency in the token's currency, 1.27 for GBP paid from USDC.
  world.common.payouts.push({
    id,
    person: person.id,
    token: body.token,
    amount: offer.amount,
    receipt: {
      ...{ payoutCurrency: corridor.currency, payoutAmount, fixedFeeInToken, spreadFeeInToken, spreadFeeBps },
      ...{
        fxRate: Number(usdFor(world, corridor.currency)) / Number(usdFor(world, body.token === 'EURC' ? 'EUR' : 'USD')),
        schema: corridor.schema,
        rail: corridor.rail,
      },
      recipient: { country, iban: account.iban, accountNumber: account.accountNumber },
    },
    message: toBase58(bytes),
    blockhash: message.recentBlockhash,
  })
  // The hash comes back with the signature, and submit uses it to find the right one.
  return { transferId: id, signables: [{ kind: 'solana:transaction', message: toBase58(bytes), hash: hashOf(bytes), feePayer: keyNamed('sponsor').address }] }
}

const hashOf = (message: Uint8Array) => createHash('sha256').update(message).digest('hex')

function submit({ world, person, body }: Call) {
  // A payout of someone else is answered like one that does not exist.
  const payout = world.common.payouts.find(({ id, person: owner }) => id === body?.transferId && owner === person.id)
  if (!payout) throw new Refusal(404, 'There is no such payout.')
  if (payout.movement) throw new Refusal(400, 'This payout has already been processed.')
  const message = fromBase58(payout.message)!
  // Takes a single signature object as well as a list, and picks the one whose hash fits the
  // stored message.
  const signed = [body.signatures].flat().find((one) => one?.hash === hashOf(message))
  // Checks against the message kept by prepare, not one sent by the caller. A signature that is
  // missing or cannot be read becomes an empty buffer and goes through the same check.
  if (!isSignedBy(new PublicKey(person.wallet!.address).toBytes(), message, fromBase58(String(signed?.signature ?? '')) ?? Buffer.alloc(0))) {
    throw new Refusal(400, 'This payout is not signed by its sender.')
  }
  if (!world.chain.isRecent(payout.blockhash)) throw new Refusal(400, 'Blockhash not found')
  const { id, token, amount, receipt } = payout
  // Other payouts may have been submitted since prepare, so the balance is compared again before
  // the movement is added.
  if (toUnits(amount, DECIMALS) > spendable(world, person, token)) throw new Refusal(400, 'InsufficientFunds: this money is on its way already.')

  const row = addMovement(world, {
    id: world.nextId('mv'),
    person: person.id,
    type: 'off_ramp',
    status: 'pending',
    amount,
    token,
    createdAt: world.time(),
    fiatRail: true,
    receipt,
  })
  // Marks the payout as processed, which makes a second submit fail, and gives statusOf the row to
  // look up.
  payout.movement = row.id
  // afterMs is the timing of a step and not part of a movement, so it is taken out before the rest
  // is written to the row.
  world.follow('payout', person, SETTLING, ({ afterMs: _, ...state }) => enterState(world, [row], state as Partial<Movement>), id)
  return { transferId: id, status: row.status }
}

function statusOf({ world, person, params }: Call) {
  const payout = world.common.payouts.find(({ id, person: owner }) => id === params.transferId && owner === person.id)
  // A payout that was prepared but not submitted has no movement id, so no row is found and the
  // answer is 404.
  const row = world.common.movements.find(({ id }) => id === payout?.movement)
  if (!row) throw new Refusal(404, 'There is no such payout.')
  return { status: row.status }
}

/** Money that leaves for a bank account. */
export const payouts: Area = {
  begin(common) {
    common.payouts = []
  },
  calls: {
    'POST /fiat/withdraw/quote': quote,
    'POST /fiat/withdraw/prepare': prepare,
    'POST /fiat/withdraw/submit': submit,
    'GET /fiat/withdraw/:transferId': statusOf,
  },
}
