// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest'

vi.mock('@/platform/log', () => ({ logWarning: () => {} }))

/**
 * In these tests the secure storage ends up in `localStorage`, under `secure/` and the store's own
 * name.
 */
const KEY = 'secure/main-currency-storage'

/** The app's start: a store that knows nothing but what the device kept. */
async function start() {
  // Without the reset a second `start` would get the module already loaded, with its state still
  // in memory, and a restart would prove nothing.
  vi.resetModules()
  const { useMainCurrencyStore: store } = await import('./store')
  // `read` is handed over, not awaited, so that a test can act before the kept state has arrived.
  return { store, read: () => vi.waitFor(() => expect(store.persist.hasHydrated()).toBe(true)) }
}

/**
 * The JSON is nested twice: the storage's own record outside, the persisted state as a text in its
 * `value`.
 */
const keep = (selected: unknown) => localStorage.setItem(KEY, JSON.stringify({ value: JSON.stringify({ state: { selected }, version: 0 }), options: null }))

beforeEach(() => localStorage.clear())

test('a choice survives a restart, and so does the currency of whoever has chosen none', async () => {
  const before = await start()
  await before.read()
  before.store.getState().setSelected('EUR')
  before.store.setState({ fromRecord: 'USD' })
  // Writing is not immediate, so the test waits; the pattern relies on `selected` being written
  // before `fromRecord`.
  await vi.waitFor(() => expect(localStorage.getItem(KEY)).toMatch(/EUR.*USD/))
  const after = await start()
  await after.read()
  expect(after.store.getState()).toMatchObject({ selected: 'EUR', fromRecord: 'USD' })
})

test('a choice made before the kept one arrives is newer, and stays', async () => {
  keep('EUR')
  const { store, read } = await start()
  store.getState().setSelected('USD')
  await read()
  expect(store.getState().selected).toBe('USD')
  await vi.waitFor(() => expect(localStorage.getItem(KEY)).toContain('USD'))
})

test.each([
  ['an unknown currency', () => keep('GBP')],
  ['a broken record', () => localStorage.setItem(KEY, JSON.stringify({ value: '{"state', options: null }))],
  [
    'a storage that refuses',
    () => {
      keep('EUR')
      localStorage.setItem('device', JSON.stringify({ secureStorage: { refuses: '*', hangs: '' } }))
    },
  ],
])('with %s the choice stays automatic, and a new one holds', async (_, prepare) => {
  prepare()
  const { store } = await start()
  // A fixed pause instead of `read`, so that these cases do not depend on hydration being reported
  // as done.
  await new Promise((resolve) => setTimeout(resolve, 20))
  expect(store.getState().selected).toBeNull()
  store.getState().setSelected('EUR')
  await new Promise((resolve) => setTimeout(resolve, 20))
  expect(store.getState().selected).toBe('EUR')
})
