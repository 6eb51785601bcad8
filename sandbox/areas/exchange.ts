import { fromUnits, isAmount, toUnits } from '../amounts'
import { laterOn, Refusal, type Area, type Call } from '../area'
import { tokenOf, type Token } from '../chain/tokens'
import { spendable } from '../settling'
import type { Person, World } from '../world'
import { priceOf } from './market'

export type SwapOrder = {
  orderId: string
  /** The owner's id. */
  person: string
  status: string
  failureReason?: string
  /** The id of the movement. */
  transactionId?: string
  toToken: string
  toAmount: string
  fees: { platformToken: string; providerToken: string }
}

declare module '../world' {
  interface Common {
    swapOrders: SwapOrder[]
    /** How many prices have been asked for: each is a little worse than the last, ten times over. */
    swapQuotes: number
  }
}

const shown = ({ person: _, ...order }: SwapOrder) => order

const PRICE_DECIMALS = 6
const SMALLEST_USD = 10n ** BigInt(PRICE_DECIMALS)

const refused = (reason: string, message: string, more: object = {}) => new Refusal(422, message, { reason, ...more })

function readToken(symbol: unknown): Token {
  const token = tokenOf(String(symbol))
  if (!token) throw new Refusal(422, 'This token cannot be exchanged.')
  return token
}

function priceIn({ world }: Call, { symbol }: Token): bigint {
  const price = priceOf(world, symbol)
  if (!price) throw new Refusal(422, 'There is no way to exchange these.', { lifiCode: 1002 })
  return toUnits(price, PRICE_DECIMALS)
}

/** The part of an amount, in hundredths of a percent. */
const part = (units: bigint, bps: bigint) => (units * bps) / 10_000n

/** What an exchange costs and brings at this moment. */
function priced(call: Call) {
  const { world, person, body } = call
  const [from, to] = [readToken(body?.fromToken), readToken(body?.toToken)]
  const given = isAmount(body.amount) ? toUnits(body.amount, from.decimals) : 0n
  if (given <= 0n || from === to) throw new Refusal(422, 'Enter an amount above 0, and two different tokens.')
  const [price, toPrice] = [priceIn(call, from), priceIn(call, to)]
  const one = 10n ** BigInt(from.decimals)
  const smallest = (SMALLEST_USD * one + price - 1n) / price
  if (given < smallest) throw refused('amount_below_minimum', 'This amount is too small.', { minimumAmount: fromUnits(smallest, from.decimals), token: from.symbol })
  if (given > spendable(world, person, from.symbol)) throw refused('insufficient_balance', `You do not have enough ${from.symbol}.`)

  const fee = part(given, 30n)
  const atMarket = ((given - fee) * price * 10n ** BigInt(to.decimals)) / (toPrice * one)
  const received = part(atMarket, 10_000n - BigInt(world.common.swapQuotes % 10))
  return { from, to, given, fee, received, network: networkCost(world, person, from.symbol === 'SOL' ? given : 0n) }
}

function networkCost(world: World, person: Person, givenLamports: bigint) {
  const { exchangeSponsored, requiredSol, sufficient } = world.common.networkFees
  const left = spendable(world, person, 'SOL') - givenLamports
  return { sufficient: sufficient ?? (exchangeSponsored || left >= toUnits(requiredSol, 9)), requiredSol, availableSol: fromUnits(left, 9) }
}

function quote(call: Call) {
  const { from, to, given, fee, received, network } = priced(call)
  call.world.common.swapQuotes += 1
  return {
    fromAmount: fromUnits(given, from.decimals),
    toAmount: fromUnits(received, to.decimals),
    toAmountMin: fromUnits(part(received, 9950n), to.decimals),
    fees: { totalToken: fromUnits(fee, from.decimals) },
    network,
  }
}

const notYet = laterOn('Exchanges are not open yet.')

export const exchange: Area = {
  begin(common) {
    Object.assign(common, { swapOrders: [], swapQuotes: 0 })
  },
  calls: {
    'POST /swap/quote': quote,
    'POST /swap/prepare': notYet,
    'POST /swap/submit': notYet,
    'GET /swap/orders': ({ world, person }) => ({ orders: world.common.swapOrders.filter((order) => order.person === person.id).map(shown) }),
    'GET /swap/orders/:orderId': ({ world, person, params }) => {
      const order = world.common.swapOrders.find((one) => one.orderId === params.orderId && one.person === person.id)
      if (!order) throw new Refusal(404, 'There is no such exchange.')
      return shown(order)
    },
  },
}
