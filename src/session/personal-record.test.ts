// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest'
import { create } from 'zustand'
import { persist } from 'zustand/middleware'
import { secureStorage } from '@/platform/secure-texts'
import { emptyStorage, phone } from '@/testing/phone'
import { service } from '@/wallet/fake-wallet-service'
import { personalRecord } from './personal-record'
import { onSessionEnd } from './session-end'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))

type Marks = { marks: string[] }

const stored = (marks: string[]) => JSON.stringify({ state: { marks }, version: 0 })

function open() {
  const store = create<Marks>()(
    persist(
      (): Marks => ({ marks: [] }),
      personalRecord('marks', { keep: ({ marks }) => ({ marks }), join: (kept, now) => ({ marks: [...(kept?.marks ?? []), ...now.marks] }) }),
    ),
  )
  onSessionEnd('marks', () => store.setState({ marks: [] }))
  return store
}

beforeEach(async () => {
  emptyStorage()
  await secureStorage.setItem('marks', stored(['ada’s']))
  service.setToken('ada’s token')
  service.setUser({ userId: 'ada' })
  return () => void (phone().secureStorage.refuses = '')
})

const addMark = (store: ReturnType<typeof open>) => store.setState({ marks: ['new'] })

test.each([
  ['is found while she is signed in', [addMark], ['ada’s', 'new']],
  ['is gone once her session has ended', [service.signOut], []],
  ['is gone then, and what is marked after it is kept', [service.signOut, addMark], ['new']],
])('what the device does not give out at first %s', async (_, events, marks) => {
  phone().secureStorage.refuses = 'marks'
  const store = open()
  events.forEach((happen) => happen(store))
  phone().secureStorage.refuses = ''
  await vi.waitFor(async () => expect(await secureStorage.getItem('marks')).toBe(stored(marks)), { timeout: 10_000 })
  expect(store.getState().marks).toEqual(marks)
})
