/*
 * Answers what a person sees of past money, and lets the controls add or change it. All of it
 * works on one array, `world.common.movements`, which holds everybody's rows, so the personal
 * calls filter by owner. Samples enter through `keepAll` and `keep` with dates spread into the
 * past; a single new movement goes through `addMovement` or `spendByCard`, and a later change
 * through `enterState`.
 */
import { Refusal, type Area, type Json, type OpenCall } from '../area'
import { samplesFor, type Sample } from '../sample-movements'
import { addMovement, enterState } from '../settling'
import type { Person, World } from '../world'
import { openWithdrawal } from './card-money'
import { spendByCard } from './card-transactions'
import type { Movement } from './movements'

const DAY = 86_400_000

/**
 * The sample names its counterparty, the row holds that person's id. A swap order becomes a row of
 * its own that points back by `transactionId`, unless it `isUnlinked`.
 */
function keep(world: World, person: Person, { order, counterparty, ...sample }: Sample, ago: number): void {
  const id = world.nextId('mv')
  const other = counterparty && world.person(counterparty).id
  world.common.movements.push({ ...sample, id, person: person.id, counterparty: other, createdAt: world.time(ago) })
  if (!order) return
  const { isUnlinked, ...fields } = order
  world.common.swapOrders.push({ ...fields, orderId: world.nextId('ord'), person: person.id, transactionId: isUnlinked ? undefined : id })
}

/** Spreads them over the days up to now; the newest comes first in `samples`. */
function keepAll(world: World, person: Person, samples: Sample[], days: number): void {
  // With 4 samples over 60 days, the first lies 0.1 / 4 × 60 = 1.5 days back and the last 3.1 / 4
  // × 60 = 46.5. The 0.1 keeps the newest one before now.
  samples.forEach((sample, place) => keep(world, person, sample, ((place + 0.1) / samples.length) * days * DAY))
  // Samples come newest first, but the shared array is kept newest last, so it is sorted again
  // with other people's rows in it.
  world.common.movements.sort((a, b) => (a.createdAt < b.createdAt ? -1 : 1))
}

/**
 * Drops the owner, the error and the internal flags, and turns the counterparty's id into names.
 * If no user is behind it, names stored in the movement itself stay in the row.
 */
function rowFor(world: World, { person: _, counterparty, error: _error, isKnownToBankAlone, isLive, ...row }: Movement) {
  const other = world.people.find(({ id }) => id === counterparty)?.me
  if (!other) return row
  const { firstName, lastName, username, avatarUrl } = other
  return { ...row, counterpartyFirstName: firstName, counterpartyLastName: lastName, counterpartyUsername: username, counterpartyAvatarUrl: avatarUrl }
}

const isOverBank = ({ type }: Movement) => type === 'on_ramp' || type === 'off_ramp'

const fiatRow = ({ id, type, status, amount, token, createdAt, receipt }: Movement) => ({ id, type, status, amount, token, createdAt, receipt })

/** "Everyone" if nobody is named. */
const meant = ({ world, body }: OpenCall): Person[] => (body?.person ? [world.person(body.person)] : world.people)

function add(call: OpenCall) {
  const { world, body } = call
  if (body?.type === 'spend') return [spendByCard(call)]
  return meant(call).map((person) => {
    const given: Json = { type: 'deposit', status: 'completed', amount: '10', token: 'USDC', ...body }
    // `person` comes last because the body holds a name there and the row needs an id. The body
    // may override the rest, even `id` and `createdAt`.
    return addMovement(world, { id: world.nextId('mv'), createdAt: world.time(), ...given, person: person.id })
  })
}

function change({ world, params, body }: OpenCall): Movement[] {
  // Both sides of a transfer share one id, so this may find several rows, and they enter the new
  // state together.
  const rows = world.common.movements.filter(({ id }) => id === params.id)
  if (!rows.length) throw new Refusal(404, 'There is no such movement.')
  enterState(world, rows, body ?? {})
  return rows
}

/** A long life: the samples over and over, each time with other amounts. No money moves. */
function addMany(call: OpenCall) {
  const count = Math.min(Number(call.body?.count ?? 10_000), 100_000)
  for (const person of meant(call)) {
    const samples = samplesFor(person.name)
    // 37 and 9000 share no factor, so 9,000 different amounts pass before one repeats: n = 1 gives
    // 1.37, n = 243 gives 90.91, and n = 244 wraps round to 1.28.
    const many = Array.from({ length: count }, (_, n): Sample => ({ ...samples[n % samples.length]!, amount: (((n * 37) % 9000) / 100 + 1).toFixed(2) }))
    keepAll(call.world, person, many, Number(call.body?.days ?? 3 * 365))
  }
  return { count }
}

/** The lists that show people how their money moved. */
export const history: Area = {
  seed(person, name, world) {
    if (name === 'ada') keepAll(world, person, samplesFor(name), 60)
  },
  calls: {
    'GET /portfolio/history': ({ world, person }) => {
      openWithdrawal(world, person)
      return world.common.movements.filter((movement) => movement.person === person.id && !movement.isKnownToBankAlone).map((movement) => rowFor(world, movement))
    },
    'GET /fiat/transactions': ({ world, person }) => world.common.movements.filter((movement) => movement.person === person.id && isOverBank(movement)).map(fiatRow),
  },
  controls: {
    'GET /movements': ({ world, query }) => world.common.movements.filter(({ person }) => !query.person || person === world.person(query.person).id),
    'POST /movements': add,
    'POST /movements/many': addMany,
    'PATCH /movements/:id': change,
  },
  personal: ({ name, wallet }) =>
    wallet
      ? [
          { label: 'Receive 100 USDC', call: 'POST /movements', body: { person: name, type: 'deposit', amount: '100', token: 'USDC' } },
          {
            label: 'A payment of 50 EUR is on its way',
            call: 'POST /movements',
            body: { person: name, type: 'on_ramp', status: 'pending', amount: '54', token: 'USDC', receipt: { currencyIn: 'EUR', sourceAmount: '50' } },
          },
          { label: 'Add 10,000 movements', call: 'POST /movements/many', body: { person: name } },
        ]
      : [],
}
