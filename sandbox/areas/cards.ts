/*
 * Holds a person's cards and answers the calls that issue, change, activate, cancel and reveal
 * them. Calls on one card find it through `cardOf` and change the stored object in place;
 * `needOpen` keeps canceled cards out of most of them. Issuing passes its checks first and takes
 * an id only then, so a refused order leaves nothing behind. The full number and the security code
 * are not stored but worked out from the card's id when asked for.
 */
import { Answer, Refusal, type Area, type Call } from '../area'
import { digitsNamed } from '../keys'
import type { Person, World } from '../world'
import { openAgreements } from './card-agreements'
import { openCollateral } from './card-money'

export type Card = {
  id: string
  type: string
  /**
   * `notActivated` becomes `active` through `activate` alone, `update` moves between `active` and
   * `locked`, and no call leads out of `canceled`.
   */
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

declare module '../world' {
  interface Person {
    /** In the order on screen; canceled ones stay. */
    cards: Card[]
    /** How many may be active, or wait for their activation. */
    cardLimit: number
  }
}

const DAY = 86_400_000

const cardOf = ({ cards }: Person, id: string | undefined): Card => {
  const card = cards.find((one) => one.id === id)
  if (!card) throw new Refusal(404, 'There is no such card.')
  return card
}

/**
 * Hands the card back so that it can be wrapped around `cardOf`.
 */
const needOpen = (card: Card) => {
  if (card.status === 'canceled') throw new Refusal(409, 'This card is closed.')
  return card
}

/** A number that card checks accept, ending in the card's last four digits. */
function numberOf({ id, last4 }: Card): string {
  // A 4, ten digits, one check digit and the last four make 16.
  const start = `4${digitsNamed(id, 10)}`
  // The Luhn sum: from the right, every second digit is doubled and the digits of the result
  // added, which the table holds ready. A 7 becomes 14 and so counts 5.
  const sum = (number: string) =>
    [...number].reverse().reduce((total, digit, place) => total + (place % 2 ? [0, 2, 4, 6, 8, 1, 3, 5, 7, 9][Number(digit)]! : Number(digit)), 0)
  // The last four are fixed, so the check digit sits in front of them. That place is not doubled,
  // so exactly one of the ten digits brings the sum to a multiple of 10: if the others add up to
  // 63, it is 7.
  return Array.from('0123456789', (digit) => start + digit + last4).find((number) => sum(number) % 10 === 0)!
}

/** Locked and canceled cards take no room. */
function needRoomForCard({ cards, cardLimit }: Person): void {
  // A card waiting for activation holds its place already, which is why `activate` does not check
  // for room again.
  const counted = cards.filter(({ status }) => status === 'active' || status === 'notActivated')
  if (counted.length >= cardLimit) throw new Refusal(409, 'You have as many cards as you can.', { reason: 'card_limit_reached', cardLimit })
}

const ISSUED_IN_A_DAY = 5

/** Closed ones count, too, or people could order without end. */
function needPatience({ cards }: Person, world: World): void {
  // The window is the last 24 hours, not the calendar day.
  const issuedAt = cards.map(({ createdAt }) => Date.parse(createdAt)).filter((at) => at > world.now() - DAY)
  // With the newest first, this is the fifth newest card of the window, and undefined when there
  // are fewer. Once it is a day old, only four are left and another may be ordered. With cards
  // issued 1, 2, 3, 4 and 20 hours ago it is the last one, and the wait is 4 hours, or 14400
  // seconds.
  const next = issuedAt.sort((a, b) => b - a)[ISSUED_IN_A_DAY - 1]
  if (next === undefined) return
  const retryAfterSeconds = Math.ceil((next + DAY - world.now()) / 1000)
  throw new Refusal(409, 'Too many cards were issued today.', { reason: 'card_issue_rate_limited', retryAfterSeconds })
}

function issue({ person, world, body }: Call): Card {
  const { issuer, hasCardAgreements, cards } = person
  if (issuer.status !== 'approved') throw new Refusal(409, 'Verify your identity first.', { applicationStatus: issuer.applicationStatus ?? 'needsVerification' })
  if (!hasCardAgreements) throw new Refusal(409, 'Accept the card agreements first.', { missingAgreements: openAgreements(person) })
  needRoomForCard(person)
  needPatience(person, world)
  const id = world.nextId('card')
  const now = new Date(world.now())
  const card: Card = {
    id,
    type: body?.type ?? 'virtual',
    status: 'active',
    last4: digitsNamed(id, 4),
    expirationMonth: String(now.getUTCMonth() + 1),
    expirationYear: String(now.getUTCFullYear() + 4),
    currency: 'usd',
    ...(body?.displayName && { displayName: body.displayName }),
    createdAt: world.time(),
  }
  // Has to come before the push, since the list is empty only for the very first card. Canceled
  // cards stay in it, so ordering a new one after closing all does not open the collateral again.
  if (!cards.length) openCollateral(person, world)
  cards.push(card)
  return card
}

function update({ person, params, body }: Call): Card {
  const card = needOpen(cardOf(person, params.id))
  // Fields left out take the card's present values, so a change of the limit alone leaves the
  // status as it is.
  const { status = card.status, limitAmount = card.limit?.amount, limitFrequency = card.limit?.frequency } = body ?? {}
  // The same status again skips these checks, so a card that waits for activation can still get a
  // limit.
  if (status !== card.status) {
    if (!['locked', 'active'].includes(status)) throw new Refusal(400, 'A card can be locked or active.')
    if (card.status === 'notActivated') throw new Refusal(409, 'Activate this card first.')
    // A locked card is not counted, so unlocking it needs a free place like a new card does.
    if (status === 'active') needRoomForCard(person)
  }
  // The last check before the first write: a refused change has changed nothing, not even the
  // status. 0, 12.5 and a number sent as text are all refused.
  if (limitAmount !== undefined && !(Number.isInteger(limitAmount) && limitAmount > 0)) throw new Refusal(422, 'Enter a limit above 0.')
  card.status = status
  // A frequency without any limit, new or old, has no effect.
  if (limitAmount) card.limit = { amount: limitAmount, frequency: limitFrequency ?? 'per30DayPeriod' }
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
  // A missing PIN is tested as the text "undefined" and fails here, so the next line can read
  // `body.pin`.
  if (!/^\d{4}$/.test(body?.pin)) throw new Refusal(422, 'A PIN has four digits.')
  if (body.pin === '1234' || /^(\d)\1{3}$/.test(body.pin)) throw new Refusal(422, 'Choose a less obvious PIN.')
  // The PIN is checked and then dropped; the card keeps nothing of it.
  return new Answer(204)
}

function seedAda(person: Person, world: World): void {
  // `more` is spread last, so it can replace any of the defaults, the status above all.
  const card = (ago: number, last4: string, more: Partial<Card>): Card => {
    const createdAt = world.time(ago)
    const expirationYear = String(new Date(createdAt).getUTCFullYear() + 4)
    return { id: world.nextId('card'), type: 'virtual', status: 'active', last4, expirationMonth: '3', expirationYear, displayName: 'ADA BERG', createdAt, ...more }
  }
  const now = new Date(world.now())
  // The milliseconds since this month began; half of them ago is within this month on every day.
  const thisMonth = world.now() - Date.UTC(now.getUTCFullYear(), now.getUTCMonth(), 1)
  // `Date.UTC` carries a negative month into earlier years: from March 2025, 2 - 14 = -12 is
  // January 2024. The 2nd exists in each month, so the date does not spill over.
  const longAgo = world.now() - Date.UTC(now.getUTCFullYear(), now.getUTCMonth() - 14, 2, 9, 30)
  // The order counts: the transactions are seeded onto the first card. As the oldest one it also
  // sets the first month that has a statement.
  person.cards = [
    card(longAgo, '4821', { currency: 'usd', limit: { amount: 50_000, frequency: 'per30DayPeriod' } }),
    card(200 * DAY, '0077', { status: 'locked' }),
    card(thisMonth / 2, '5150', { status: 'notActivated', currency: 'usd' }),
    card(300 * DAY, '9034', { status: 'canceled', currency: 'usd' }),
  ]
  // The active card and the waiting one take two places, so one is left for a new card or for
  // unlocking '0077'.
  person.cardLimit = 3
}

export const cards: Area = {
  seed(person, name, world) {
    Object.assign(person, { cards: [], cardLimit: 1 })
    if (name === 'ada') seedAda(person, world)
  },
  calls: {
    'GET /cards': ({ person }) => person.cards,
    'POST /cards': issue,
    'PATCH /cards/:id': update,
    'POST /cards/:id/activate': activate,
    'POST /cards/:id/cancel': ({ person, params }) => Object.assign(needOpen(cardOf(person, params.id)), { status: 'canceled' }),
    'POST /cards/:id/secrets': ({ person, params }) => {
      // A locked card still shows its number; a canceled one does not.
      const card = needOpen(cardOf(person, params.id))
      return { pan: numberOf(card), cvc: digitsNamed(`${card.id}/cvc`, 3), expirationMonth: card.expirationMonth, expirationYear: card.expirationYear }
    },
    'PUT /cards/:id/pin': setPin,
  },
  brief: ({ cards }) => [cards.length > 0 && (cards.length === 1 ? '1 card' : `${cards.length} cards`)],
}
