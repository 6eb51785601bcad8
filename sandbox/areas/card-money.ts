import { fromUnits } from '../amounts'
import { Refusal, type Area, type Call, type Json } from '../area'
import { ChainError } from '../chain/chain-error'
import { readTransaction } from '../chain/signatures'
import { keyNamed } from '../keys'
import { setting } from '../offers'
import { transactionFor } from '../prepared-order'
import { addMovement, enterState, SETTLING } from '../settling'
import type { Person, World } from '../world'
import { priceOf } from './market'
import { readAddress, type Movement } from './movements'

type Collateral = {
  depositAddress?: string
  proxyAddress?: string
  applicationStatus?: string
  recommendedToken?: string
  fundableTokens?: string[]
  unfundableTokens?: string[]
}

/** Money that leaves the card for the wallet. */
type Withdrawal = {
  id: string
  /** The owner's id. */
  person: string
  cents: number
  /** What has to be signed, in base64. */
  message: string
  blockhash: string
  /** Once submitted. */
  signature?: string
  movement?: Movement
  /** It never arrived, and its money lies behind the card again. */
  isReturned?: boolean
}

declare module '../world' {
  interface Common {
    cardWithdrawals: Withdrawal[]
  }
  interface Person {
    /** In US cents, as counted so far. */
    cardBalance: { spendingPower: number; creditLimit: number }
    /** Its money is what the chain holds at its address. */
    collateral: Collateral
  }
}

const NO_COLLATERAL: Collateral = {
  depositAddress: undefined,
  proxyAddress: undefined,
  recommendedToken: undefined,
  fundableTokens: undefined,
  unfundableTokens: undefined,
}

function collateralOf({ collateral }: Person, world: World) {
  const holdings = collateral.depositAddress ? world.chain.holdings(collateral.depositAddress) : {}
  return { ...collateral, tokens: Object.entries(holdings).map(([symbol, balance]) => ({ symbol, balance })) }
}

function setCollateral(person: Person, { tokens, ...fields }: Json, world: World): void {
  if (fields.depositAddress) readAddress(fields.depositAddress)
  Object.assign(person.collateral, fields)
  const { depositAddress } = person.collateral
  for (const { symbol, balance } of tokens ?? []) {
    if (!depositAddress) throw new Refusal(422, 'Collateral needs a depositAddress for its tokens.')
    world.chain.setBalance(depositAddress, symbol, String(balance))
  }
}

const OPEN_AFTER_MS = 30_000

/** Somebody has a first card. A little later there is an address for the money behind it. */
export function openCollateral(person: Person, world: World): void {
  world.later(OPEN_AFTER_MS, () => {
    person.collateral.depositAddress ??= keyNamed(`deposit/${person.name}`).address
    person.collateral.proxyAddress ??= keyNamed(`proxy/${person.name}`).address
  })
}

const COUNTED_AFTER_MS = 20_000

/** What has moved to or from the card shows among its transactions. */
function moveCardMoney(world: World, person: Person, cents: number): void {
  person.cardBalance.creditLimit += cents
  person.cardBalance.spendingPower += cents
  const card = person.cards.find(({ status }) => status === 'active')?.id
  if (card)
    person.cardTransactions.unshift({ id: world.nextId('ct'), card, type: 'collateral', status: 'completed', amount: cents, currency: 'usd', occurredAt: world.time() })
}

/** Money has arrived at this address. If it lies behind somebody's card, it can be spent a little later. */
export function countTopUp(world: World, address: string, token: string, amount: string): void {
  const person = world.people.find(({ collateral }) => collateral.depositAddress === address)
  const cents = Math.floor(Number((Number(amount) * Number(priceOf(world, token) ?? 0) * 100).toFixed(4)))
  if (person && cents) world.later(COUNTED_AFTER_MS, () => moveCardMoney(world, person, cents))
}

const dollars = (cents: number) => fromUnits(BigInt(cents), 2)

function putBack(world: World, person: Person, withdrawal: Withdrawal): void {
  if (withdrawal.isReturned) return
  withdrawal.isReturned = true
  world.chain.credit(person.collateral.depositAddress!, 'USDC', dollars(withdrawal.cents))
  moveCardMoney(world, person, withdrawal.cents)
  if (withdrawal.movement) enterState(world, [withdrawal.movement], { status: 'failed' })
}

/** The one that the chain may still confirm. Those that it never will are put back. */
export function openWithdrawal(world: World, person: Person): Withdrawal | undefined {
  const unconfirmed = world.common.cardWithdrawals.filter(
    ({ person: owner, signature, isReturned }) => owner === person.id && signature && !isReturned && !world.chain.status(signature),
  )
  for (const withdrawal of unconfirmed) if (!world.chain.isRecent(withdrawal.blockhash)) putBack(world, person, withdrawal)
  return unconfirmed.find(({ isReturned }) => !isReturned)
}

function prepareWithdrawal({ world, person, body }: Call) {
  const { token, amountCents: cents } = body ?? {}
  if (token !== 'USDC' || !Number.isInteger(cents) || cents < 1) throw new Refusal(422, 'Enter an amount in dollars above 0.')
  if (openWithdrawal(world, person)) throw new Refusal(429, 'An earlier withdrawal is still being processed.', { retryAfterSeconds: 60 })
  if (cents > person.cardBalance.spendingPower) throw new Refusal(400, 'This is more than the spending power allows.')

  const { cardWithdrawalSponsored: isSponsored, sponsorSignature: isSigned } = world.common.networkFees
  const id = world.nextId('card-withdrawal')
  const recipient = person.wallet!.address
  const transaction = transactionFor(world, id, recipient, { isSponsored, isSigned })
  const { message } = transaction
  const blockhash = message.recentBlockhash
  world.common.cardWithdrawals.push({ id, person: person.id, cents, message: Buffer.from(message.serialize()).toString('base64'), blockhash })
  return {
    transaction: Buffer.from(transaction.serialize()).toString('base64'),
    amountInAsset: dollars(cents),
    feePayer: message.staticAccountKeys[0]!.toBase58(),
    sponsored: isSponsored,
    recipient,
    expiresAt: world.time(-60_000),
    blockhash,
    lastValidBlockHeight: world.chain.lastValidBlockHeight(),
  }
}

function submitWithdrawal({ world, person, body }: Call) {
  try {
    const bytes = Buffer.from(body?.signedTransaction ?? '', 'base64')
    const message = readTransaction(bytes).message.toString('base64')
    const withdrawal = world.common.cardWithdrawals.find((one) => one.message === message && one.person === person.id)
    if (!withdrawal) throw new Refusal(400, 'This is not the withdrawal that was prepared.')
    withdrawal.signature = world.chain.accept(bytes)
    follow(world, person, withdrawal, withdrawal.signature)
    return { signature: withdrawal.signature }
  } catch (error) {
    if (error instanceof ChainError) throw new Refusal(400, error.message)
    throw error
  }
}

function follow(world: World, person: Person, withdrawal: Withdrawal, txSignature: string): void {
  const { id, cents } = withdrawal
  const amount = dollars(cents)
  world.chain.credit(person.collateral.depositAddress!, 'USDC', `-${amount}`)
  moveCardMoney(world, person, -cents)
  const row = addMovement(world, {
    id: world.nextId('mv'),
    person: person.id,
    type: 'collateral_withdrawal',
    status: 'pending',
    amount,
    token: 'USDC',
    createdAt: world.time(),
    txSignature,
  })
  withdrawal.movement = row
  world.chain.whenConfirmed(txSignature, (err) => err && putBack(world, person, withdrawal))
  world.follow('cardWithdrawal', person, SETTLING, ({ afterMs: _, ...state }) => enterState(world, [row], state as Partial<Movement>), id)
}

/** The money behind the cards: what is pledged on the chain, and how much of it can be spent. */
export const cardMoney: Area = {
  begin(common) {
    common.cardWithdrawals = []
  },
  seed(person, name, world) {
    Object.assign(person, { cardBalance: { spendingPower: 0, creditLimit: 0 }, collateral: { ...NO_COLLATERAL } })
    if (name !== 'ada') return
    const depositAddress = keyNamed('deposit/ada').address
    person.collateral = { ...NO_COLLATERAL, depositAddress, proxyAddress: keyNamed('proxy/ada').address, unfundableTokens: ['SOL'] }
    world.chain.setBalance(depositAddress, 'USDC', '120.50')
    person.cardBalance = { creditLimit: 12_050, spendingPower: 10_000 }
  },
  calls: {
    'GET /cards/balance': ({ person, world }) => {
      openWithdrawal(world, person)
      return person.cardBalance
    },
    'GET /cards/collateral': ({ person, world }) => {
      openWithdrawal(world, person)
      return collateralOf(person, world)
    },
    'POST /cards/collateral/withdraw/prepare': prepareWithdrawal,
    'POST /cards/collateral/withdraw/submit': submitWithdrawal,
  },
  facets: {
    collateral: { read: collateralOf, write: setCollateral },
  },
  personal: ({ name, cards, collateral }) => {
    if (!cards.length) return []
    const at = (depositAddress: string | null) => ({ collateral: { depositAddress } })
    return [setting('Card money', `PATCH /people/${name}`, { collateral }, { 'being set up': at(null), 'ready for money': at(keyNamed(`deposit/${name}`).address) })]
  },
}
