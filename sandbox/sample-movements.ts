/*
 * Supplies a fixed history of money movements for one owner, covering bank payouts, swaps,
 * transfers, card collateral and rewards. bankPayout() and exchange() fill in what their kinds
 * have in common, and single entries spread their result to change a field. Amounts are decimal
 * strings in units of the token, such as '0.25' SOL. A sample carries no day, so its place in the
 * list is the only sign of its age. The owner's name goes into the names of the deposit and proxy
 * addresses, which ties those entries to that person.
 */
import { createHash } from 'node:crypto'
import type { SwapOrder } from './areas/exchange'
import type { Movement } from './areas/movements'
import { toBase58 } from './base58'
import { keyNamed } from './keys'

/** A movement before it has an id, an owner and a day. */
export type Sample = Omit<Movement, 'id' | 'person' | 'createdAt' | 'counterparty'> & {
  /** By name. */
  counterparty?: string
  /**
   * Present on swaps made by exchange(), except the one from SOL to GOLD: that one sets it to
   * undefined and has the target token, amount and fee in its metadata instead.
   */
  order?: Omit<SwapOrder, 'orderId' | 'person'> & { isUnlinked?: boolean }
}

/**
 * The whole name counts, prefix included. The send of 50 USDC and the receipt of the collateral
 * deposit both ask for `deposit/` plus the owner, and must go on doing so to name the same key.
 */
const address = (name: string) => keyNamed(name).address
/**
 * Nothing is signed here: SHA-512 yields 64 bytes, the length of an Ed25519 signature, and the
 * same name gives the same text each time. Two movements that should differ need different names.
 */
const signature = (name: string) => toBase58(createHash('sha512').update(name).digest())

/**
 * A function, so that each receipt gets a recipient object of its own.
 */
const german = () => ({ country: 'DE', iban: 'DE89370400440532013000', accountNumber: undefined })

/**
 * The receipt is passed on as it is, and its type lets any field through. The samples differ in
 * this: most list a fixed and a spread fee, the one in GBP a single `feeInToken`, and the failed
 * one no fee amount.
 */
const bankPayout = (amount: string, status: Movement['status'], receipt: Record<string, unknown>): Sample => {
  return { type: 'off_ramp', status, amount, token: 'USDC', fiatRail: true, receipt }
}

/**
 * `order` changes only the order, while the movement itself stays 'completed'. A swap that went
 * wrong therefore sets its own status as well: the one to PLUME has an 'expired' order inside a
 * 'failed' movement. Passing `fees` would replace both default fees at once, as the spread is
 * shallow.
 */
const exchange = (amount: string, token: string, toToken: string, toAmount: string, order: Partial<NonNullable<Sample['order']>> = {}): Sample => ({
  type: 'swap',
  status: 'completed',
  amount,
  token,
  order: { status: 'completed', toToken, toAmount, fees: { platformToken: '0.1', providerToken: '0.05' }, ...order },
})

/** One of every kind, newest first, as their owner sees them. */
export const samplesFor = (owner: string): Sample[] => [
  bankPayout('100', 'processing', {
    ...{ payoutCurrency: 'EUR', payoutAmount: '92.13', fixedFeeInToken: '0', spreadFeeInToken: '0.49', spreadFeeBps: 50, fxRate: 1.08 },
    ...{ schema: 'bank_sepa', rail: 'sepa', recipient: german() },
  }),
  {
    type: 'p2p_send',
    status: 'completed',
    amount: '25',
    token: 'USDC',
    memo: 'Dinner on Friday',
    counterparty: 'bob',
    counterpartyAddress: address('wallet/bob'),
    txSignature: signature('to bob'),
  },
  exchange('150', 'USDC', 'SOL', '0.999'),
  {
    type: 'on_ramp',
    status: 'completed',
    amount: '107.46',
    token: 'USDC',
    fiatRail: true,
    receipt: { currencyIn: 'EUR', sourceAmount: '100', fee: '0.5', fxRate: 0.9259, fxMarkupBps: 50, schema: 'bank_sepa', rail: 'sepa' },
  },
  {
    ...bankPayout('60', 'pending', {
      payoutCurrency: 'EUR',
      payoutAmount: '55.27',
      fixedFeeInToken: '0',
      spreadFeeInToken: '0.3',
      spreadFeeBps: 50,
      fxRate: 1.08,
      schema: 'bank_sepa',
      rail: 'sepa',
      recipient: german(),
    }),
    isKnownToBankAlone: true,
  },
  { type: 'p2p_send', status: 'completed', amount: '50', token: 'USDC', counterpartyAddress: address(`deposit/${owner}`), txSignature: signature('to the card') },
  { type: 'p2p_send', status: 'completed', amount: '0.25', token: 'SOL', counterpartyAddress: address('a stranger'), txSignature: signature('to a stranger') },
  bankPayout('250', 'completed', {
    ...{ payoutCurrency: 'USD', payoutAmount: '235', fixedFeeInToken: '15', spreadFeeInToken: '0', spreadFeeBps: 0 },
    ...{ schema: 'bank_us', rail: 'fedwire', recipient: { country: 'US', iban: undefined, accountNumber: '000123456789' } },
  }),
  { type: 'p2p_receive', status: 'completed', amount: '0.5', token: 'SOL', txSignature: `receive:${signature('from somewhere')}` },
  { ...exchange('1', 'SOL', 'GOLD', '1.98'), order: undefined, metadata: { toToken: 'GOLD', toAmount: '1.98', fee: '0.002' } },
  { type: 'collateral_withdrawal', status: 'completed', amount: '30', token: 'USDC' },
  { type: 'collateral_deposit', status: 'completed', amount: '40', token: 'USDC', receipt: { collateralAddress: address(`deposit/${owner}`) } },
  { type: 'p2p_receive', status: 'completed', amount: '10', token: 'USDC', counterpartyAddress: address(`proxy/${owner}`), txSignature: signature('from the card') },
  bankPayout('80', 'refunded', {
    ...{ payoutCurrency: 'GBP', payoutAmount: '61.89', feeInToken: '1.4', ulveraSpreadMarkupBps: 50, fxRate: 1.27 },
    ...{ schema: 'bank_uk', rail: 'fp', recipient: { country: 'GB', iban: undefined, accountNumber: '31926819' } },
  }),
  { type: 'referral_reward', status: 'completed', amount: '5', token: 'USDC', counterpartyFirstName: 'Ulvera', counterpartyLastName: 'Partners' },
  exchange('20', 'USDC', 'EURC', '18.4', { isUnlinked: true }),
  { ...exchange('75', 'USDC', 'SILVER', '0', { status: 'failed', failureReason: 'The price moved too far.' }), status: 'failed' },
  { ...exchange('30', 'EURC', 'PLUME', '0', { status: 'expired' }), status: 'failed' },
  { type: 'on_ramp', status: 'completed', amount: '40', token: 'EURC' },
  bankPayout('35', 'failed', {
    payoutCurrency: 'EUR',
    payoutAmount: '32.4',
    markupWaiver: 'no_fx',
    fxRate: 1.08,
    fxMarkupBps: 50,
    schema: 'bank_sepa',
    rail: 'sepa',
    recipient: german(),
  }),
  { type: 'deposit', status: 'completed', amount: '200', token: 'EURC', counterpartyAddress: address('an exchange'), txSignature: signature('deposit') },
  { type: 'withdrawal', status: 'completed', amount: '10', token: 'PEBBLE', counterpartyAddress: address('a stranger'), txSignature: signature('withdrawal') },
]
