import { createHash } from 'node:crypto'
import { Answer, laterOn, Refusal, type Area, type Call, type Json, type OpenCall } from '../area'
import { keyNamed } from '../keys'
import { pdfOf } from '../pdf'
import { cardSamples } from '../sample-card-transactions'
import type { Person, World } from '../world'

export type Card = {
  id: string
  type: string
  status: 'active' | 'locked' | 'notActivated' | 'canceled'
  last4: string
  expirationMonth: string
  expirationYear: string
  currency?: string
  /** In US cents, as all money here. */
  limit?: { amount: number; frequency: string }
  displayName?: string
  createdAt: string
}

export type CardTransaction = {
  id: string
  /** The card's id. */
  card: string
  type: 'spend' | 'payment' | 'fee' | 'transfer' | 'collateral'
  status: 'pending' | 'completed' | 'declined' | 'reversed'
  amount?: number
  currency?: string
  merchantName?: string
  merchantCategoryCode?: string | number
  merchantIcon?: string
  declinedReason?: string
  authorizedAt?: string
  postedAt?: string
  /** What is special about it; the rest is put together when somebody looks. */
  receipt?: Record<string, Json>
  /** The list shows the receipt too. */
  isReceiptListed?: boolean
}

type Collateral = {
  depositAddress?: string
  proxyAddress?: string
  applicationStatus?: string
  recommendedToken?: string
  fundableTokens?: string[]
  unfundableTokens?: string[]
}

declare module '../world' {
  interface Person {
    /** In the order on screen; canceled ones stay. */
    cards: Card[]
    /** How many may be active, or wait for their activation. */
    cardLimit: number
    /** Newest first. */
    cardTransactions: CardTransaction[]
    /** As counted so far. */
    cardBalance: { spendingPower: number; creditLimit: number }
    /** Its money is what the chain holds at its address. */
    collateral: Collateral
    hasCardAgreements: boolean
  }
}

const DAY = 86_400_000

const cardOf = ({ cards }: Person, id: string | undefined): Card => {
  const card = cards.find((one) => one.id === id)
  if (!card) throw new Refusal(404, 'There is no such card.')
  return card
}

const needOpen = (card: Card) => {
  if (card.status === 'canceled') throw new Refusal(409, 'This card is closed.')
  return card
}

const digits = (name: string, count: number) => BigInt(`0x${createHash('sha256').update(name).digest('hex')}`).toString().slice(0, count)

/** A number that card checks accept, ending in the card's last four digits. */
function numberOf({ id, last4 }: Card): string {
  const start = `4${digits(id, 10)}`
  const sum = (number: string) =>
    [...number].reverse().reduce((total, digit, place) => total + (place % 2 ? [0, 2, 4, 6, 8, 1, 3, 5, 7, 9][Number(digit)]! : Number(digit)), 0)
  return Array.from('0123456789', (digit) => start + digit + last4).find((number) => sum(number) % 10 === 0)!
}

function update({ person, params, body }: Call): Card {
  const card = needOpen(cardOf(person, params.id))
  const { status, limitAmount, limitFrequency } = body ?? {}
  if (status !== undefined) {
    if (!['locked', 'active'].includes(status) || card.status === 'notActivated') throw new Refusal(409, 'Activate this card first.')
    const others = person.cards.filter((one) => one !== card && ['active', 'notActivated'].includes(one.status))
    if (status === 'active' && others.length >= person.cardLimit) {
      throw new Refusal(409, 'You have as many cards as you can.', { reason: 'card_limit_reached', cardLimit: person.cardLimit })
    }
  }
  if (limitAmount !== undefined && !(Number.isInteger(limitAmount) && limitAmount > 0)) throw new Refusal(422, 'Enter a limit above 0.')
  if (status) card.status = status
  if (limitAmount) card.limit = { amount: limitAmount, frequency: limitFrequency ?? card.limit?.frequency ?? 'per30DayPeriod' }
  return card
}

function activate({ person, params, body }: Call): Card {
  const card = cardOf(person, params.id)
  if (card.status !== 'notActivated') throw new Refusal(422, 'This card is active already.')
  if (body?.last4 !== card.last4) throw new Refusal(422, 'These are not the last four digits of your card.')
  card.status = 'active'
  return card
}

function setPin({ person, params, body }: Call): Answer {
  needOpen(cardOf(person, params.id))
  if (!/^\d{4}$/.test(body?.pin)) throw new Refusal(422, 'A PIN has four digits.')
  if (body.pin === '1234' || /^(\d)\1{3}$/.test(body.pin)) throw new Refusal(422, 'Choose a less obvious PIN.')
  return new Answer(204)
}

function listed({ receipt, isReceiptListed, card: id, ...row }: CardTransaction, { cards }: Person) {
  const cardLast4 = cards.find((card) => card.id === id)?.last4
  return { ...row, cardLast4, ...(isReceiptListed && { receipt: fullReceipt({ ...row, receipt, card: id }, cardLast4) }) }
}

function fullReceipt(row: CardTransaction, last4?: string) {
  const { id, status, type, amount = 0, currency = 'usd', merchantName, merchantCategoryCode, authorizedAt, postedAt } = row
  const cents = Math.abs(amount)
  const events = [
    { status: 'authorized', at: authorizedAt },
    { status: 'posted', at: postedAt },
  ]
  return {
    status,
    card: { type: 'virtual', last4 },
    ...(type === 'spend' && { merchant: { name: merchantName, rawName: merchantName?.toUpperCase(), categoryCode: merchantCategoryCode }, authorizationMethod: 'Online' }),
    amount: { currency, localCurrency: currency, local: cents, authorized: cents, billed: cents },
    reference: { reference: digits(id, 6), rail: 'card' },
    events: events.filter(({ at }) => at),
    ...row.receipt,
  }
}

function list({ person, query }: Call) {
  const rows = person.cardTransactions.filter(({ card }) => !query.cardId || card === query.cardId)
  const start = query.cursor ? rows.findIndex(({ id }) => id === query.cursor) + 1 : 0
  if (query.cursor && !start) throw new Refusal(400, 'The list does not go on from there.')
  return rows.slice(start, start + (Number(query.limit) || 100)).map((row) => listed(row, person))
}

function one({ person, params }: Call) {
  const row = person.cardTransactions.find(({ id }) => id === params.id)
  if (!row) throw new Refusal(404, 'There is no such payment.')
  const shown = listed(row, person)
  return { ...shown, receipt: fullReceipt(row, shown.cardLast4) }
}

const monthOf = (time: string | number): number => new Date(time).getUTCFullYear() * 12 + new Date(time).getUTCMonth()

function statement({ world, person, params }: Call): Answer {
  const month = Number(params.year) * 12 + Number(params.month) - 1
  const first = Math.min(...person.cards.map(({ createdAt }) => monthOf(createdAt)))
  if (!/^([1-9]|1[0-2])$/.test(params.month!) || !(month >= first) || month > monthOf(world.now()) || month === first + 1) {
    throw new Refusal(404, 'There is no statement for this month.')
  }
  const rows = person.cardTransactions.flatMap(({ authorizedAt, merchantName, type, amount = 0, status }) =>
    authorizedAt && monthOf(authorizedAt) === month
      ? [`${authorizedAt.slice(0, 10)}  ${(merchantName ?? type).padEnd(24)} ${(amount / 100).toFixed(2).padStart(10)} USD  ${status}`]
      : [],
  )
  const title = `Card statement ${params.year}-${params.month!.padStart(2, '0')}`
  return new Answer(200, pdfOf([title, '', ...(rows.length ? rows : ['No payments in this month.'])]), { 'Content-Type': 'application/pdf' })
}

function collateralOf({ collateral }: Person, world: World) {
  const holdings = collateral.depositAddress ? world.chain.holdings(collateral.depositAddress) : {}
  return { ...collateral, tokens: Object.entries(holdings).map(([symbol, balance]) => ({ symbol, balance })) }
}

function setCollateral(person: Person, { tokens, ...fields }: Json, world: World): void {
  Object.assign(person.collateral, fields)
  const { depositAddress } = person.collateral
  for (const { symbol, balance } of tokens ?? []) {
    if (!depositAddress) throw new Refusal(422, 'Collateral needs a depositAddress for its tokens.')
    world.chain.setBalance(depositAddress, symbol, String(balance))
  }
}

const DOCUMENTS = [
  { code: 'esign', version: '1', text: 'I accept the Electronic Communications Notice.', links: ['Electronic Communications Notice'] },
  { code: 'card_terms', version: '3', text: 'I accept the Ulvera Card Terms and the Issuer Privacy Notice.', links: ['Ulvera Card Terms', 'Issuer Privacy Notice'] },
  { code: 'accuracy', version: '1', text: 'I confirm that what I have told about myself is correct.', links: [] },
]
const PROGRAMME = 'consumer-2025'

const agreementsOf = ({ hasCardAgreements }: Person, { addresses }: World) => ({
  programme: PROGRAMME,
  complete: hasCardAgreements,
  documents: DOCUMENTS.map(({ text, links, ...document }) => ({
    ...document,
    label: text,
    links: links.map((label) => ({ label, url: `${addresses.api}/issuer-documents/legal/${label.toLowerCase().replaceAll(' ', '-')}` })),
    accepted: hasCardAgreements,
  })),
})

function acceptAgreements({ world, person, body }: Call) {
  const accepted: Json[] = Array.isArray(body?.documents) ? body.documents : []
  const isWhole = DOCUMENTS.every(({ code, version }) => accepted.some((one) => one.code === code && one.version === version))
  if (body?.programme !== PROGRAMME || !isWhole) throw new Refusal(422, 'Accept all documents to go on.')
  person.hasCardAgreements = true
  return agreementsOf(person, world)
}

/** Somebody pays with the card in a shop; the balance follows at once. */
export function spendByCard({ world, body }: OpenCall): CardTransaction {
  const person = world.person(body?.person ?? 'ada')
  const card = person.cards.find(({ status }) => status === 'active')
  if (!card) throw new Refusal(422, 'There is no active card to pay with.')
  const { amount = 1250, merchantName = 'Cafe Luz', merchantCategoryCode = '5812', status = 'pending' } = body ?? {}
  const row: CardTransaction = { id: world.nextId('ct'), card: card.id, type: 'spend', status, amount, currency: 'usd', merchantName, merchantCategoryCode, authorizedAt: world.time() }
  person.cardTransactions.unshift(row)
  if (status === 'pending') person.cardBalance.spendingPower -= amount
  return row
}

function seedAda(person: Person, world: World): void {
  const card = (ago: number, last4: string, more: Partial<Card>): Card => {
    const createdAt = world.time(ago)
    const expirationYear = String(new Date(createdAt).getUTCFullYear() + 4)
    return { id: world.nextId('card'), type: 'virtual', status: 'active', last4, expirationMonth: '3', expirationYear, displayName: 'ADA BERG', createdAt, ...more }
  }
  const now = new Date(world.now())
  const thisMonth = world.now() - Date.UTC(now.getUTCFullYear(), now.getUTCMonth(), 1)
  const longAgo = world.now() - Date.UTC(now.getUTCFullYear(), now.getUTCMonth() - 14, 2, 9, 30)
  person.cards = [
    card(longAgo, '4821', { currency: 'usd', limit: { amount: 50_000, frequency: 'per30DayPeriod' } }),
    card(200 * DAY, '0077', { status: 'locked' }),
    card(thisMonth / 2, '5150', { status: 'notActivated', currency: 'usd' }),
    card(300 * DAY, '9034', { status: 'canceled', currency: 'usd' }),
  ]
  const [active] = person.cards
  person.cardTransactions = cardSamples().map(({ ago, merchantIcon, ...sample }) => ({
    id: world.nextId('ct'),
    card: active!.id,
    ...sample,
    merchantIcon: merchantIcon && `${world.addresses.api}/media/${merchantIcon}.png`,
    authorizedAt: ago === undefined ? undefined : world.time(ago),
    postedAt: ago !== undefined && sample.status === 'completed' ? world.time(Math.max(0, ago - DAY)) : undefined,
  }))
  person.cardLimit = 3
  const depositAddress = keyNamed('deposit/ada').address
  person.collateral = { depositAddress, proxyAddress: keyNamed('proxy/ada').address, applicationStatus: 'approved', unfundableTokens: ['SOL'] }
  world.chain.setBalance(depositAddress, 'USDC', '120.50')
  person.cardBalance = { creditLimit: 12_050, spendingPower: 10_000 }
}

export const cards: Area = {
  seed(person, name, world) {
    Object.assign(person, { cards: [], cardTransactions: [], cardLimit: 1, cardBalance: { spendingPower: 0, creditLimit: 0 }, collateral: {} })
    person.hasCardAgreements = name === 'ada' || name === 'issuer-approved'
    if (name === 'ada') seedAda(person, world)
  },
  calls: {
    'GET /cards': ({ person }) => person.cards,
    'POST /cards': laterOn('New cards cannot be issued yet.'),
    'PATCH /cards/:id': update,
    'POST /cards/:id/activate': activate,
    'POST /cards/:id/cancel': ({ person, params }) => Object.assign(needOpen(cardOf(person, params.id)), { status: 'canceled' }),
    'POST /cards/:id/secrets': ({ person, params }) => {
      const card = needOpen(cardOf(person, params.id))
      return { pan: numberOf(card), cvc: digits(`${card.id}/cvc`, 3), expirationMonth: card.expirationMonth, expirationYear: card.expirationYear }
    },
    'PUT /cards/:id/pin': setPin,
    'GET /cards/transactions': list,
    'GET /cards/transactions/:id': one,
    'GET /cards/statements/:year/:month': statement,
    'GET /cards/balance': ({ person }) => person.cardBalance,
    'GET /cards/collateral': ({ person, world }) => collateralOf(person, world),
    'POST /cards/collateral/withdraw/prepare': laterOn('Money cannot be taken off the card yet.'),
    'POST /cards/collateral/withdraw/submit': laterOn('Money cannot be taken off the card yet.'),
    'GET /cards/agreements': ({ person, world }) => agreementsOf(person, world),
    'POST /cards/agreements': acceptAgreements,
  },
  facets: {
    collateral: { read: collateralOf, write: setCollateral },
  },
  buttons: {
    title: 'Cards',
    list: [
      { label: 'ada pays 12.50 by card', call: 'POST /movements', body: { person: 'ada', type: 'spend', amount: 1250 } },
      { label: 'ada’s card is being set up', call: 'PATCH /people/ada', body: { collateral: { depositAddress: null } } },
      { label: 'ada’s card is ready for money', call: 'PATCH /people/ada', body: { collateral: { depositAddress: keyNamed('deposit/ada').address } } },
    ],
  },
}
