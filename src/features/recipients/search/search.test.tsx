// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import type { ContactsOverview } from '@/api'
import { backend, startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { inCache } from '@/testing/in-cache'
import { settled } from '@/testing/waiting'
import { ALL_RECIPIENT_FILTERS, getRecipientFiltersForContext } from '../filters'
import { useRecipientSearch } from './use-recipient-search'

// vi.mock is hoisted above the imports, so the fake has to be imported inside the factory.
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)

/**
 * COLD is the address of the saved wallet, FRESH is saved nowhere.
 */
const [COLD, FRESH] = ['So11111111111111111111111111111111111111112', 'TokenkegQfeZyiNwAJbNbGKPFXCWuBvf9Ss623VQ5DA']

/**
 * The name Anna is in the bank's label too, so one text can hit two kinds of contact.
 */
const saved: ContactsOverview = {
  friends: [{ id: 'f1', userId: 'u1', username: 'anna', firstName: 'Anna', lastName: 'Berg' }],
  wallets: [{ id: 'w1', label: 'Cold wallet', solanaAddress: COLD, network: 'solana' }],
  banks: [{ id: 'b1', label: 'Anna’s bank', last4: '3000', country: 'DE', schema: 'bank_sepa', hasBic: true }],
  recent: { friends: [], wallets: [] },
}

/**
 * Bears the user id of the saved friend f1, as the backend would return her.
 */
const anna = { id: 'u1', username: 'anna' }

beforeEach(() => {
  // The query client is shared between tests, so answers left in its cache would replace requests.
  queryClient.clear()
  startBackend({ 'GET /contacts': saved })
})

const search = (text: string, filters = ALL_RECIPIENT_FILTERS) =>
  renderHook(({ text }) => useRecipientSearch(text, filters), { initialProps: { text }, ...inCache }).result

/**
 * Answers each user search with the given value, whatever its parameters, and passes other calls
 * on to the former answers. Calling it again wraps the earlier proxy, and the latest value wins.
 */
const finding = (users: unknown) =>
  (backend.answers = new Proxy(backend.answers, { get: (known, call: string) => (call.startsWith('GET /users/search') ? users : known[call as never]) }))

const [crypto, fiat] = (['crypto', 'fiat'] as const).map(getRecipientFiltersForContext)

// A string as expectation names the state, an object lists the groups that are not empty. In the
// first row u1 is dropped from the people because Anna Berg already stands among the contacts,
// while u2 stays despite the same tag. In the second the text fits no contact, so u1 remains and
// carries contactId f1.
test.each([
  [
    'a matching friend stands among the contacts alone',
    'anna',
    undefined,
    [anna, { id: 'u2', username: 'anna' }],
    { contacts: ['Anna Berg', 'Anna’s bank'], people: ['@anna'] },
  ],
  ['one whom only the backend recognises is among the people, and still a contact', 'first@mail', undefined, [anna], { people: ['@anna f1'] }],
  ['whoever can get no money is nobody', 'zoe', undefined, [{ id: 'u3', firstName: 'Zoe' }], 'nothing'],
  ['an address needs nobody', ` ${FRESH}`, undefined, [], { wallets: [FRESH] }],
  ['a saved one stands once', COLD, undefined, [], { contacts: ['Cold wallet'] }],
  ['whoever sends money offers no address', FRESH, fiat, [], 'nothing'],
  ['whoever sends tokens offers no bank', 'anna', crypto, [], { contacts: ['Anna Berg'] }],
  ['a refused search is silent beside a contact', 'cold', undefined, new Error('no'), { contacts: ['Cold wallet'] }],
  ['blanks search for nobody', '  ', undefined, [anna], 'hint'],
  ['so does @, which every contact matches', '@', crypto, [anna], { contacts: ['Anna Berg', 'Cold wallet'] }],
])('%s', async (_, text, filters, users, expected) => {
  finding(users)
  const result = search(text, filters)
  await settled()
  const found = result.current
  // If a row expects groups but another state came, this comparison fails, so the early return
  // hides nothing.
  if (found.is !== 'found') return expect(found.is).toBe(expected)
  const shown = {
    contacts: found.contacts.map(({ title }) => title),
    people: found.people.map(({ title, contactId }) => [title, contactId].filter(Boolean).join(' ')),
    wallets: found.wallets.map(({ subtitle }) => subtitle),
  }
  // Groups that a row does not mention must be empty.
  expect(shown).toEqual({ contacts: [], people: [], wallets: [], ...(expected as object) })
})

test('nobody is missing before everybody has been asked, and a failed search can be made again', async () => {
  finding(new Error('cut off'))
  const { result, rerender } = renderHook(({ text }) => useRecipientSearch(text, ALL_RECIPIENT_FILTERS), { initialProps: { text: '' }, ...inCache })
  await settled()
  rerender({ text: 'zoe' })
  // Right after the change the debounced term is still the old empty one. The state must already
  // be 'searching', or "nothing" would show before the question is put.
  expect(result.current.is).toBe('searching')
  await vi.waitFor(() => expect(result.current.is).toBe('failed'))

  // Will hold the resolver of the pending request, so the test decides when the answer arrives.
  let answer = (_: unknown) => {}
  finding(() => new Promise((resolve) => (answer = resolve)))
  // The comparison narrows the union, since onRetry exists in the failed state alone.
  act(() => result.current.is === 'failed' && result.current.onRetry())
  await vi.waitFor(() => expect(result.current.is).toBe('searching'))
  answer([{ id: 'u3', username: 'zoe' }])
  await vi.waitFor(() => expect(result.current).toMatchObject({ is: 'found', people: [{ tag: '@zoe' }] }))
})

test('whoever was found for another text is nobody under the new one', async () => {
  finding([{ id: 'u4', username: 'theo' }])
  const { result, rerender } = renderHook(({ text }) => useRecipientSearch(text, ALL_RECIPIENT_FILTERS), { initialProps: { text: 'theo' }, ...inCache })
  await settled()
  // This request never ends, so whatever is shown from here on comes from the answer for "theo".
  finding(() => new Promise(() => {}))
  for (const [text, is] of [
    ['the', 'found'],
    ['nikos', 'searching'],
  ] as const) {
    rerender({ text })
    expect(result.current.is).toBe(is)
    await act(() => new Promise((pass) => setTimeout(pass, 150)))
    expect(result.current.is).toBe(is)
  }
})
