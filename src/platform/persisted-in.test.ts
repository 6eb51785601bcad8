import { expect, test, vi } from 'vitest'
import { create } from 'zustand'
import { persist } from 'zustand/middleware'
import { persistedIn } from './persisted-in'

vi.mock('./log', () => ({ logWarning: () => {} }))

const stored = (marks: string[]) => JSON.stringify({ state: { marks }, version: 0 })

function open(record: Promise<string | null>) {
  const written: string[] = []
  const storage = { getItem: () => record, setItem: async (_: string, text: string) => void written.push(text), removeItem: async () => {} }
  const store = create<{ marks: string[] }>()(
    persist(
      () => ({ marks: [] as string[] }),
      persistedIn(storage, 'marks', { keep: ({ marks }) => ({ marks }), join: (kept, now) => ({ marks: [...(kept?.marks ?? []), ...now.marks] }) }),
    ),
  )
  return { store, written }
}

test('a mark that is set before the device has answered joins the kept ones, there too', async () => {
  let answer = (_: string) => {}
  const { store, written } = open(new Promise((resolve) => (answer = resolve)))
  store.setState({ marks: ['new'] })
  expect(written).toEqual([])
  answer(stored(['old']))
  await vi.waitFor(() => expect(store.getState().marks).toEqual(['old', 'new']))
  expect(written).toEqual([stored(['old', 'new'])])
})

test.each([
  ['refuses', () => Promise.reject(new Error('locked'))],
  ['holds something broken', async () => '{"state'],
])('a storage that %s leaves the store usable', async (_, answer) => {
  const { store, written } = open(answer())
  await vi.waitFor(() => expect(store.persist.hasHydrated()).toBe(true))
  store.setState({ marks: ['new'] })
  await vi.waitFor(() => expect(written).toEqual([stored(['new'])]))
})
