/*
 * Keeps a person's card transactions and serves them as a paged list, as one payment with its
 * receipt, and as a monthly PDF statement. Rows store little: the card's last four digits and the
 * receipt are put together on each read, from the row and the person's cards. `spendByCard` adds a
 * row at the front, so the newest-first order that paging relies on holds. Seeding reads the
 * person's first card, so the cards have to be there before.
 */
import { Answer, Refusal, type Area, type Call, type Json, type OpenCall } from '../area'
import { digitsNamed } from '../keys'
import { pdfOf } from '../pdf'
import { cardSamples } from '../sample-card-transactions'
import type { Person, World } from '../world'

export type CardTransaction = {
  id: string
  /** The card's id. */
  card: string
  /**
   * Decides which time a row carries: the seed gives a spend `authorizedAt` and the other types
   * `occurredAt`, and the statement reads whichever is there.
   */
  type: 'spend' | 'payment' | 'fee' | 'transfer' | 'collateral'
  status: 'pending' | 'completed' | 'declined' | 'reversed'
  /**
   * In cents, and read as 0 where it is missing.
   */
  amount?: number
  currency?: string
  merchantName?: string
  merchantCategoryCode?: string | number
  merchantIcon?: string
  declinedReason?: string
  authorizedAt?: string
  occurredAt?: string
  postedAt?: string
  /** What is special about it; the rest is put together when somebody looks. */
  receipt?: Record<string, Json>
  /** The list shows the receipt too. */
  isReceiptListed?: boolean
}

declare module '../world' {
  interface Person {
    /** Newest first. */
    cardTransactions: CardTransaction[]
  }
}

const DAY = 86_400_000

/**
 * Takes `card`, `receipt` and the flag off the row, so none of them reaches the answer as stored.
 * `cardLast4` stays undefined when the person has no card with that id.
 */
function listed({ receipt, isReceiptListed, card: id, ...row }: CardTransaction, { cards }: Person) {
  const cardLast4 = cards.find((card) => card.id === id)?.last4
  // The receipt needs the fields that were just taken off, so they are put back for it. Without
  // the flag the spread adds nothing, and the answer has no `receipt` key.
  return { ...row, cardLast4, ...(isReceiptListed && { receipt: fullReceipt({ ...row, receipt, card: id }, cardLast4) }) }
}

function fullReceipt(row: CardTransaction, last4?: string) {
  const { id, status, type, amount = 0, currency = 'usd', merchantName, merchantCategoryCode, authorizedAt, postedAt } = row
  // A receipt shows sizes without a sign: -500 and 500 both give 500.
  const cents = Math.abs(amount)
  // An event without a time is dropped, so a payment that is not posted yet shows its
  // authorisation alone. With no event left, `events` becomes undefined rather than an empty list.
  const events = [
    { status: 'authorized', at: authorizedAt },
    { status: 'posted', at: postedAt },
  ].filter(({ at }) => at)
  // The row's own receipt fields are spread last and win over the derived ones. They replace whole
  // values: a stored `amount` takes the place of the complete amount object, not of single numbers
  // in it.
  return {
    status,
    card: { type: 'virtual', last4 },
    ...(type === 'spend' && {
      merchant: { name: merchantName, rawName: merchantName?.toUpperCase(), categoryCode: merchantCategoryCode },
      authorizationMethod: 'Online',
    }),
    amount: { currency, localCurrency: currency, local: cents, authorized: cents, billed: cents },
    reference: { reference: digitsNamed(id, 6), rail: 'card' },
    events: events.length ? events : undefined,
    ...row.receipt,
  }
}

function list({ person, query }: Call) {
  const rows = person.cardTransactions.filter(({ card }) => !query.cardId || card === query.cardId)
  // The cursor is the id of the last row already received, and the page starts behind it. An
  // unknown id gives -1 + 1 = 0, which the next line tells from a real start. The search runs
  // after the card filter, so a cursor from another card's rows is refused too.
  const start = query.cursor ? rows.findIndex(({ id }) => id === query.cursor) + 1 : 0
  if (query.cursor && !start) throw new Refusal(400, 'The list does not go on from there.')
  // A limit that is missing, 0 or not a number becomes 100.
  return rows.slice(start, start + (Number(query.limit) || 100)).map((row) => listed(row, person))
}

function one({ person, params }: Call) {
  const row = person.cardTransactions.find(({ id }) => id === params.id)
  if (!row) throw new Refusal(404, 'There is no such payment.')
  const shown = listed(row, person)
  return { ...shown, receipt: fullReceipt(row, shown.cardLast4) }
}

/**
 * Numbers months in one row across the years, in UTC: March 2025 is 2025 * 12 + 2 = 24302, and
 * December is followed directly by January.
 */
const monthOf = (time: string | number): number => new Date(time).getUTCFullYear() * 12 + new Date(time).getUTCMonth()

function statement({ world, person, params }: Call): Answer {
  // The path counts months from 1 and `monthOf` from 0, so 2025/3 gives 24302 as well.
  const month = Number(params.year) * 12 + Number(params.month) - 1
  // For a person without cards this is Infinity, so no month passes the check below.
  const first = Math.min(...person.cards.map(({ createdAt }) => monthOf(createdAt)))
  // Months come without a leading zero. `!(month >= first)` also catches a year that is not a
  // number, which `month < first` would let through. The month right after the first card's own is
  // refused as well: with a first card in March, April has no statement.
  if (!/^([1-9]|1[0-2])$/.test(params.month!) || !(month >= first) || month > monthOf(world.now()) || month === first + 1) {
    throw new Refusal(404, 'There is no statement for this month.')
  }
  const rows = person.cardTransactions.flatMap(({ authorizedAt, occurredAt, merchantName, type, amount = 0, status }) => {
    const at = authorizedAt ?? occurredAt
    // An empty array makes `flatMap` leave the row out; a row with neither time is in no
    // statement.
    if (!at || monthOf(at) !== month) return []
    return [`${at.slice(0, 10)}  ${(merchantName ?? type).padEnd(24)} ${(amount / 100).toFixed(2).padStart(10)} USD  ${status}`]
  })
  const title = `Card statement ${params.year}-${params.month!.padStart(2, '0')}`
  return new Answer(200, pdfOf([title, '', ...(rows.length ? rows : ['No payments in this month.'])]), { 'Content-Type': 'application/pdf' })
}

/** Somebody pays with the card in a shop; the balance follows at once. */
export function spendByCard({ world, body }: OpenCall): CardTransaction {
  const person = world.person(body?.person ?? 'ada')
  // The first active card in the stored order pays.
  const card = person.cards.find(({ status }) => status === 'active')
  if (!card) throw new Refusal(422, 'There is no active card to pay with.')
  const { amount = 1250, merchantName = 'Cafe Luz', merchantCategoryCode = '5812', status = 'pending' } = body ?? {}
  const row: CardTransaction = {
    id: world.nextId('ct'),
    card: card.id,
    type: 'spend',
    status,
    amount,
    currency: 'usd',
    merchantName,
    merchantCategoryCode,
    authorizedAt: world.time(),
  }
  person.cardTransactions.unshift(row)
  // Only a pending payment takes from the spending power here; one created with another status
  // leaves it as it is.
  if (status === 'pending') person.cardBalance.spendingPower -= amount
  return row
}

function seedAda(person: Person, world: World): void {
  const card = person.cards[0]!.id
  // Posting is set a day after the payment but not in the future: a completed sample from three
  // days ago was posted two days ago, one from five hours ago is posted now. Samples without `ago`
  // get no times, and other statuses get no posting time.
  person.cardTransactions = cardSamples().map(({ ago, merchantIcon, ...sample }) => ({
    id: world.nextId('ct'),
    card,
    ...sample,
    merchantIcon: merchantIcon && `${world.addresses.api}/media/${merchantIcon}.png`,
    // Only a merchant asks for an authorisation.
    [sample.type === 'spend' ? 'authorizedAt' : 'occurredAt']: ago === undefined ? undefined : world.time(ago),
    postedAt: ago !== undefined && sample.status === 'completed' ? world.time(Math.max(0, ago - DAY)) : undefined,
  }))
}

export const cardTransactions: Area = {
  seed(person, name, world) {
    person.cardTransactions = []
    if (name === 'ada') seedAda(person, world)
  },
  calls: {
    'GET /cards/transactions': list,
    'GET /cards/transactions/:id': one,
    'GET /cards/statements/:year/:month': statement,
  },
  personal: ({ name, cards }) =>
    cards.some(({ status }) => status === 'active') ? [{ label: 'Pay 12.50 by card', call: 'POST /movements', body: { person: name, type: 'spend', amount: 1250 } }] : [],
}
