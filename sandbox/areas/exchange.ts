/*
 * Prices, prepares and carries out exchanges of one token for another. A quote only tells a price;
 * preparing works the price out anew and stores an order with the message to be signed; submitting
 * compares the signed transaction with that message and hands it to the chain. From then on two
 * things move the order: the chain's confirmation, which alone completes it, and the followed
 * steps, which also move the row among the person's movements. Amounts are reckoned in bigint
 * units and kept as decimal text.
 */
import { fromUnits, isAmount, toUnits } from '../amounts'
import { Refusal, type Area, type Call } from '../area'
import { ChainError } from '../chain/chain-error'
import { readTransaction } from '../chain/signatures'
import { tokenOf, type Token } from '../chain/tokens'
import { setting, type Press } from '../offers'
import { transactionFor } from '../prepared-order'
import { addMovement, enterState, SETTLING, spendable } from '../settling'
import type { Person, Step, World } from '../world'
import { countTopUp } from './card-money'
import { priceOf } from './market'
import type { Movement } from './movements'

export type SwapOrder = {
  orderId: string
  /** The owner's id. */
  person: string
  /**
   * Stored as 'prepared', 'pending', 'completed', 'failed' or whatever a step brings. The expiry
   * of an unsigned order is worked out on reading instead.
   */
  status: string
  failureReason?: string
  /** The id of the movement. */
  transactionId?: string
  toToken: string
  toAmount: string
  fees: { platformToken: string; providerToken: string }
  /** Those of the past are known by their end alone. */
  prepared?: Prepared
  /** Once submitted. */
  signature?: string
}

/**
 * What submit needs to carry the order out without asking for a price again.
 */
type Prepared = {
  token: string
  amount: string
  fee: string
  /** Where the bought side goes; without it, to the wallet. */
  recipient?: string
  /** What has to be signed, in base64. */
  message: string
  expiresAt: number
}

declare module '../world' {
  interface Common {
    /**
     * One list for everybody, so whoever reads it has to filter by person.
     */
    swapOrders: SwapOrder[]
    /** How many prices have been asked for: each is a little worse than the last, ten times over. */
    swapQuotes: number
    /** Otherwise what is bought for a card stays in the wallet, and the app has to send it on. */
    exchangesReachCards: boolean
  }
}

/**
 * The time limit holds only until the signature is there. At exactly expiresAt the order is still
 * good.
 */
const isExpired = ({ prepared, signature }: SwapOrder, world: World) => Boolean(prepared && !signature && world.now() > prepared.expiresAt)

/**
 * Works on a copy, so neither the blanks nor 'expired' reach the stored order. Keys set to
 * undefined drop out of the JSON.
 */
const shown = (order: SwapOrder, world: World) => ({
  ...{ ...order, person: undefined, prepared: undefined, signature: undefined },
  ...(isExpired(order, world) && { status: 'expired' }),
})

const LIVES_MS = 60_000
const PRICE_DECIMALS = 6
/**
 * One dollar in the units in which prices are reckoned.
 */
const SMALLEST_USD = 10n ** BigInt(PRICE_DECIMALS)

const refused = (reason: string, message: string, more: object = {}) => new Refusal(422, message, { reason, ...more })

function readToken(symbol: unknown): Token {
  const token = tokenOf(String(symbol))
  if (!token) throw new Refusal(422, 'This token cannot be exchanged.')
  return token
}

function priceIn({ world }: Call, { symbol }: Token): bigint {
  const price = priceOf(world, symbol)
  // A price of 0 is refused as well as a missing one, because priced divides by both prices.
  if (!price) throw new Refusal(422, 'There is no way to exchange these.', { lifiCode: 1002 })
  return toUnits(price, PRICE_DECIMALS)
}

/** The part of an amount, in hundredths of a percent. */
const part = (units: bigint, bps: bigint) => (units * bps) / 10_000n

/** What an exchange costs and brings at this moment. */
function priced(call: Call) {
  const { world, person, body } = call
  const [from, to] = [readToken(body?.fromToken), readToken(body?.toToken)]
  // Anything that is not an amount becomes 0 and meets the same refusal as a real 0.
  const given = isAmount(body.amount) ? toUnits(body.amount, from.decimals) : 0n
  if (given <= 0n || from === to) throw new Refusal(422, 'Enter an amount above 0, and two different tokens.')
  const [price, toPrice] = [priceIn(call, from), priceIn(call, to)]
  const one = 10n ** BigInt(from.decimals)
  // Rounded up, so the smallest amount is worth at least a dollar. With SOL at 150 it is 6,666,667
  // lamports, shown as 0.006666667; rounding down would allow slightly less than a dollar.
  const smallest = (SMALLEST_USD * one + price - 1n) / price
  if (given < smallest) throw refused('amount_below_minimum', 'This amount is too small.', { minimumAmount: fromUnits(smallest, from.decimals), token: from.symbol })
  if (given > spendable(world, person, from.symbol)) throw refused('insufficient_balance', `You do not have enough ${from.symbol}.`)

  // 30 hundredths of a percent, taken from the token that is sold: 0.3 of 100.
  const fee = part(given, 30n)
  // Multiplies everything before the one division, so only the last unit is rounded away. Selling
  // 100 of a token priced at 1 with 6 decimals for SOL at 150: 99,700,000 × 10^6 × 10^9 /
  // (150,000,000 × 10^6) = 664,666,666 lamports.
  const atMarket = ((given - fee) * price * 10n ** BigInt(to.decimals)) / (toPrice * one)
  // The first price takes nothing off, the next 0.01 percent, up to 0.09, and then it starts over.
  // An order prepared right after the very first quote thus brings 664,600,199 instead of
  // 664,666,666.
  const received = part(atMarket, 10_000n - BigInt(world.common.swapQuotes % 10))
  // Whoever sells SOL cannot pay the network with the same SOL, so the amount is taken off first.
  // Other tokens leave the SOL untouched.
  return { from, to, given, fee, received, network: networkCost(world, person, from.symbol === 'SOL' ? given : 0n) }
}

function networkCost(world: World, person: Person, givenLamports: bigint) {
  const { exchangeSponsored, requiredSol, sufficient } = world.common.networkFees
  const left = spendable(world, person, 'SOL') - givenLamports
  // A setting of true or false decides by itself; only null or undefined lets the balance and the
  // sponsoring count.
  return { sufficient: sufficient ?? (exchangeSponsored || left >= toUnits(requiredSol, 9)), requiredSol, availableSol: fromUnits(left, 9) }
}

function quote(call: Call) {
  const { from, to, given, fee, received, network } = priced(call)
  // Counted after pricing, so a refused quote does not worsen the next one. prepare reads the
  // count without raising it.
  call.world.common.swapQuotes += 1
  return {
    fromAmount: fromUnits(given, from.decimals),
    toAmount: fromUnits(received, to.decimals),
    toAmountMin: fromUnits(part(received, 9950n), to.decimals),
    fees: { totalToken: fromUnits(fee, from.decimals) },
    network,
  }
}

/**
 * Sets no money aside: the balance may be spent before submit, which therefore looks again.
 */
function prepare(call: Call) {
  const { world, person, body } = call
  const { from, to, given, fee, received, network } = priced(call)
  // A quote merely reports this shortage; here it stops the order before anything is stored.
  if (!network.sufficient) throw refused('insufficient_sol_for_network_cost', 'You do not have enough SOL for the network.')

  const orderId = world.nextId('ord')
  const { exchangeSponsored: isSponsored, sponsorSignature: isSigned, requiredSol } = world.common.networkFees
  const transaction = transactionFor(world, orderId, person.wallet!.address, { isSponsored, isSigned })
  // On Solana the first account of a message is the one that pays the fee.
  const feePayer = transaction.message.staticAccountKeys[0]!.toBase58()
  // Needs the wish of the caller, the setting and a deposit address. If one is lacking there is no
  // recipient, and the money is not counted as a top-up later.
  const recipient = (body.deliverToCard && world.common.exchangesReachCards && person.collateral.depositAddress) || undefined
  // 20 of the 30 hundredths of a percent. The provider's share is the remainder and not a rounded
  // part of its own, so the two add up to the fee exactly.
  const platform = part(given, 20n)
  // The message without signatures: signing fills in signatures but leaves these bytes alone,
  // which is what handOver compares.
  const message = Buffer.from(transaction.message.serialize()).toString('base64')
  world.common.swapOrders.push({
    orderId,
    person: person.id,
    status: 'prepared',
    toToken: to.symbol,
    toAmount: fromUnits(received, to.decimals),
    fees: { platformToken: fromUnits(platform, from.decimals), providerToken: fromUnits(fee - platform, from.decimals) },
    prepared: { token: from.symbol, amount: fromUnits(given, from.decimals), fee: fromUnits(fee, from.decimals), recipient, message, expiresAt: world.now() + LIVES_MS },
  })
  return {
    orderId,
    providerKey: 'router-a',
    expiresAt: world.time(-LIVES_MS),
    transaction: Buffer.from(transaction.serialize()).toString('base64'),
    signing: { requiredSignatures: isSponsored ? 2 : 1, feePayer, sponsorSignedBy: isSponsored && isSigned ? feePayer : undefined },
    network: { sponsored: isSponsored, requiredSol: isSponsored ? '0' : requiredSol },
    recipient,
    toAmountMin: fromUnits(part(received, 9950n), to.decimals),
  }
}

const orderOf = ({ world, person }: Call, id: unknown): SwapOrder => {
  // Somebody else's order gives the same 404 as one that does not exist.
  const order = world.common.swapOrders.find(({ orderId, person: owner }) => orderId === id && owner === person.id)
  if (!order) throw new Refusal(404, 'There is no such exchange.')
  return order
}

/** Hands the signed transaction to the chain, if it is the one that was prepared. */
function handOver(world: World, { message }: Prepared, signed: Buffer): string {
  const mismatch = () => refused('transaction_mismatch', 'This is not the exchange that was prepared, or not signed by everybody who has to.')
  try {
    // This refusal is caught just below and passed on as it is, because it is not a ChainError.
    if (readTransaction(signed).message.toString('base64') !== message) throw mismatch()
    return world.chain.accept(signed)
  } catch (error) {
    if (!(error instanceof ChainError)) throw error
    if (error.err === 'SignatureFailure' || error.err === 'SanitizeFailure') throw mismatch()
    // A blockhash that is too old reads as an expired price. Whatever else the chain refuses
    // carries the chain's own message.
    throw refused(error.err === 'BlockhashNotFound' ? 'quote_expired' : 'simulation_failed', error.message)
  }
}

/** An order is carried out once. Whoever submits it again hears the same, however late. */
function submit(call: Call) {
  const { world, person, body } = call
  const order = orderOf(call, body?.orderId)
  const { orderId, prepared } = order
  // The signature marks an order as carried out. It is set only after the chain has accepted, so a
  // refused attempt can be repeated with the same order.
  if (!order.signature && prepared) {
    if (isExpired(order, world)) throw refused('quote_expired', 'This price has expired.')
    const { token, amount, recipient } = prepared
    if (toUnits(amount, tokenOf(token)!.decimals) > spendable(world, person, token)) throw refused('insufficient_balance', `You do not have enough ${token}.`)
    // Has to come before carryOut, which waits for the confirmation of this signature.
    order.signature = handOver(world, prepared, Buffer.from(String(body.signedTransaction ?? ''), 'base64'))
    carryOut(world, person, order, { type: 'swap', amount, token, counterpartyAddress: recipient, txSignature: order.signature })
  }
  return { orderId, signature: order.signature }
}

/**
 * Relies on prepared, so it is only for orders that went through submit, not for those of the
 * past.
 */
const boughtBy = ({ toToken, toAmount, prepared }: SwapOrder) => ({ toToken, toAmount, fee: prepared!.fee })

function carryOut(world: World, person: Person, order: SwapOrder, fields: Pick<Movement, 'type' | 'amount' | 'token' | 'counterpartyAddress' | 'txSignature'>): void {
  const row = addMovement(world, { ...fields, id: world.nextId('mv'), person: person.id, status: 'pending', createdAt: world.time(), metadata: boughtBy(order) })
  Object.assign(order, { status: 'pending', transactionId: row.id })
  // Touches the order but not its row, which moves with the steps below. The two may therefore
  // differ for a while.
  world.chain.whenConfirmed(order.signature!, (err) => {
    order.status = err ? 'failed' : 'completed'
    // The top-up counts only once the chain has confirmed, and only if the order had a recipient.
    if (!err && fields.counterpartyAddress) countTopUp(world, fields.counterpartyAddress, order.toToken, order.toAmount)
  })
  world.follow('exchange', person, SETTLING, (step) => enter(world, order, row, step), order.orderId)
}

/** The order's next state, and that of its row. Only the chain completes an order. */
function enter(world: World, order: SwapOrder, row: Movement, { status, afterMs: _, ...fields }: Step): void {
  // A 'completed' step passes on its other fields but not its status, since false adds nothing to
  // the order. A failureReason arrives this way.
  Object.assign(order, fields, status !== 'completed' && { status })
  const isOver = status === 'failed' || status === 'expired'
  // Movements know no 'expired', so such an order's row fails. A status that is not an end shows
  // as processing.
  enterState(world, [row], { status: isOver ? 'failed' : status === 'completed' ? 'completed' : 'processing', metadata: boughtBy(order) })
}

const nextExchange = (label: string, ...steps: Step[]): Press => ({ label: `The next exchange ${label}`, call: 'POST /scripts', body: { kind: 'exchange', steps } })

/** Orders that turn one token of a person into another. */
export const exchange: Area = {
  begin(common) {
    Object.assign(common, { swapOrders: [], swapQuotes: 0, exchangesReachCards: true })
  },
  calls: {
    'POST /swap/quote': quote,
    'POST /swap/prepare': prepare,
    'POST /swap/submit': submit,
    'GET /swap/orders': ({ world, person }) => {
      // Orders that were prepared but never signed stay out of the list, though they can still be
      // read by their id. Those of the past have no prepared part and are listed.
      const orders = world.common.swapOrders.filter((order) => order.person === person.id && (order.signature || !order.prepared))
      return { orders: orders.map((order) => shown(order, world)) }
    },
    'GET /swap/orders/:orderId': (call) => shown(orderOf(call, call.params.orderId), call.world),
  },
  controls: {
    'PUT /exchanges': ({ world, body }) => ({ reachCards: (world.common.exchangesReachCards = Boolean(body?.reachCards)) }),
  },
  offers: ({ common }) => ({
    Exchanges: [
      setting(
        'What is bought for a card',
        'PUT /exchanges',
        { reachCards: common.exchangesReachCards },
        { 'reaches it': { reachCards: true }, 'stays in the wallet': { reachCards: false } },
      ),
      nextExchange('fails', { status: 'failed', afterMs: 2000, failureReason: 'The price moved too far.' }),
      nextExchange('expires', { status: 'expired', afterMs: 2000 }),
      nextExchange('takes two minutes', { status: 'completed', afterMs: 120_000 }),
    ],
  }),
}
