/*
 * Tests the world in-process, without a server or ports. A small area made for the purpose joins
 * the real wallets, so that a handler can break halfway and show what is undone. The other tests
 * follow records along a frozen clock and compare two fresh worlds object by object.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { Area } from './area'
import { AREAS } from './areas'
import { wallets } from './areas/wallets'
import { Front } from './front'
import { RequestLog } from './request-log'
import { Rules } from './rules'
import { World } from './world'

declare module './world' {
  interface Person {
    notes: { text: string }[]
  }
}

const notes: Area = {
  seed(person) {
    person.notes = [{ text: 'Rent is due' }]
  },
  open: {
    'POST /break': ({ world }) => {
      // Leaves four traces before it throws: a changed record, an added one, 1000 USDC taken away
      // and a task for later.
      const ada = world.person('ada')
      ada.notes[0]!.text = 'Half done'
      ada.notes.push({ text: 'Half done' })
      world.chain.credit(ada.wallet!.address, 'USDC', '-1000')
      world.later(10, () => ada.notes.push({ text: 'Too late' }))
      throw new Error('The handler broke')
    },
  },
}

const world = new World([wallets, notes], { api: '', rpc: '', control: '', web: '' })
beforeEach(() => world.reset())

test('a handler that throws answers 500, tells the cause, and leaves everything as it was', async () => {
  const told = vi.spyOn(console, 'error').mockImplementation(() => {})
  const ada = world.person('ada')
  const [first] = ada.notes
  const front = new Front(world, new Rules(), new RequestLog())
  const reply = await front.pass({ system: 'open', method: 'POST', path: '/break', fullPath: '/break', query: {}, headers: {}, body: undefined })

  expect(reply).toMatchObject({ status: 500 })
  expect(told.mock.calls[0]).toContainEqual(new Error('The handler broke'))
  // Goes well past the 10 ms of the handler's task, which would add its note now if it had
  // survived.
  world.clock.set({ advanceMs: 1000 })
  expect(ada.notes).toEqual([{ text: 'Rent is due' }])
  // The same object, not an equal copy: references taken before the failure stay valid.
  expect(ada.notes[0]).toBe(first)
  expect(world.chain.holdings(ada.wallet!.address).USDC).toBe('1250.5')
})

test('a record goes through its usual states, or through those of a script', () => {
  world.clock.set({ frozen: true })
  const ada = world.person('ada')
  const start = world.now()
  const seen: unknown[] = []
  const follow = () =>
    world.follow('transfer', ada, [{ status: 'pending' }, { status: 'completed', afterMs: 2000 }], ({ status }) => seen.push([status, world.now() - start]))

  // A script serves one record: the first follow takes it and ends as failed after 500 + 500 ms,
  // the second goes the usual way to completed at 2000.
  world.common.scripts.push({
    kind: 'transfer',
    person: ada.id,
    steps: [{ status: 'pending' }, { status: 'processing', afterMs: 500 }, { status: 'failed', afterMs: 500 }],
  })
  follow()
  follow()
  world.clock.set({ advanceMs: 60_000 })
  expect(seen).toEqual([
    ['pending', 0],
    ['pending', 0],
    ['processing', 500],
    ['failed', 1000],
    ['completed', 2000],
  ])
})

test('two worlds have no record in common', () => {
  // Collects every object reachable from a value; those already found are not entered again, which
  // also ends cycles.
  const recordsOf = (value: unknown, found = new Set<unknown>()): Set<unknown> => {
    if (typeof value !== 'object' || value === null || found.has(value)) return found
    found.add(value)
    Object.values(value).forEach((field) => recordsOf(field, found))
    return found
  }
  const [one, other] = [1, 2].map(() => {
    const fresh = new World(AREAS, { api: '', rpc: '', control: '', web: '' })
    fresh.reset()
    return recordsOf([fresh.people, fresh.common, fresh.chain.records])
  })
  expect([...one!].filter((record) => other!.has(record))).toEqual([])
})
