// @vitest-environment jsdom
import { act, cleanup, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { inCache } from '@/testing/in-cache'
import { ApiError } from './client/api-error'
import {
  useAddFriend,
  useContactsOverview,
  useRemoveBankContact,
  useRemoveFriend,
  useRemoveWalletContact,
  useSaveBankContact,
  useSaveWalletContact,
  useUpdateBankContact,
  useUpdateWalletContactLabel,
  type ContactsOverview,
} from './contacts'
import { backend, startBackend } from './client/fake-backend'
import { WITHDRAW_QUOTE_QUERY_KEY } from './fiat'
import { queryClient } from './query-client'

// Vitest lifts this call above the imports, so the factory loads the fake module itself instead of
// relying on an import.
vi.mock('./client/http', async () => (await import('./client/fake-backend')).http)

const KEY = ['contacts']
const moment = () => act(() => new Promise((resolve) => setTimeout(resolve, 5)))

const bank = { id: 'b1', label: 'Rent', last4: '3000', country: 'DE', schema: 'bank_sepa', hasBic: false }
/**
 * The slash in f/1 shows whether ids are encoded in paths. User u9 and address B are recent
 * without being saved, so removing a friend must leave u9 alone, while saving a wallet can turn B
 * into a saved one.
 */
const contacts: ContactsOverview = {
  friends: [
    { id: 'f/1', userId: 'u1' },
    { id: 'f2', userId: 'u2' },
  ],
  wallets: [{ id: 'w1', label: 'Cold', solanaAddress: 'A', network: 'solana' }],
  banks: [bank],
  recent: {
    friends: [{ userId: 'u1', contactId: 'f/1' }, { userId: 'u9' }],
    wallets: [{ solanaAddress: 'A', label: 'Cold', contactId: 'w1' }, { solanaAddress: 'B' }],
    banks: [{ ...bank, contactId: 'b1' }],
  },
}
const shown = () => queryClient.getQueryData<ContactsOverview>(KEY)

/**
 * An input of type never lets hooks with different inputs stand in one table.
 */
type Change = () => { mutate: (input: never, options?: { onError?: () => void; onSuccess?: () => void }) => void }

/** Starts a change whose answer to `call` comes when the test says so. */
function begin(useChange: Change, input: unknown, call: string) {
  // The promise's executor runs at once, so by the time begin returns, settle is the promise's own
  // resolve and no longer this empty function.
  let settle = (_: unknown) => {}
  const answer = new Promise((resolve) => (settle = resolve))
  backend.answers[call] = () => answer
  const onError = vi.fn()
  const { result } = renderHook(useChange, inCache)
  act(() => result.current.mutate(input as never, { onError }))
  return { settle, onError }
}

const refused = new ApiError(500, '', null)

beforeEach(() => {
  queryClient.clear()
  startBackend()
})
afterEach(cleanup)

const { friends, wallets, recent } = contacts

// The fourth column is the exact request, with its body. The last holds just the parts of the
// overview that differ, so a change that touches anything else fails as well.
test.each<[string, Change, unknown, string, Partial<ContactsOverview>]>([
  [
    'a removed friend',
    useRemoveFriend,
    'f/1',
    'DELETE /contacts/friends/f%2F1',
    { friends: [friends[1]!], recent: { ...recent, friends: [{ userId: 'u1' }, { userId: 'u9' }] } },
  ],
  [
    'a saved wallet',
    useSaveWalletContact,
    { label: 'New', solanaAddress: 'B' },
    'POST /contacts/wallets {"label":"New","solanaAddress":"B"}',
    {
      wallets: [...wallets, { id: 'optimistic-B', label: 'New', solanaAddress: 'B', network: 'solana' }],
      recent: { ...recent, wallets: [recent.wallets[0]!, { solanaAddress: 'B', label: 'New', contactId: 'optimistic-B' }] },
    },
  ],
  [
    'a renamed wallet',
    useUpdateWalletContactLabel,
    { contactId: 'w1', label: 'Warm' },
    'PATCH /contacts/wallets/w1 {"label":"Warm"}',
    { wallets: [{ ...wallets[0]!, label: 'Warm' }], recent: { ...recent, wallets: [{ ...recent.wallets[0]!, label: 'Warm' }, recent.wallets[1]!] } },
  ],
  [
    'a removed wallet',
    useRemoveWalletContact,
    'w1',
    'DELETE /contacts/wallets/w1',
    { wallets: [], recent: { ...recent, wallets: [{ solanaAddress: 'A' }, { solanaAddress: 'B' }] } },
  ],
  [
    'an edited bank account',
    useUpdateBankContact,
    { contactId: 'b1', dto: { currency: 'EUR', bic: 'SANDDEFF', state: 'BE' } },
    'PATCH /contacts/banks/b1 {"currency":"EUR","bic":"SANDDEFF","state":"BE"}',
    { banks: [{ ...bank, currency: 'EUR', hasBic: true }] },
  ],
  ['a removed bank account', useRemoveBankContact, 'b1', 'DELETE /contacts/banks/b1', { banks: [] }],
])('%s shows before the answer, and comes back if the backend refuses', async (_, useChange, input, call, changed) => {
  queryClient.setQueryData(KEY, contacts)
  // Answers are set by method and path, so the body is cut off: 'PATCH /contacts/wallets/w1
  // {"label":"Warm"}' becomes 'PATCH /contacts/wallets/w1'.
  const { settle, onError } = begin(useChange, input, call.split(' ', 2).join(' '))
  await moment()
  expect(backend.asked).toEqual([call])
  // toEqual takes a field that is undefined for one that is missing, so a cleared contactId
  // matches { userId: 'u1' }.
  expect(shown()).toEqual({ ...contacts, ...changed })
  settle(refused)
  await moment()
  // No mounted hook reads the contacts here, so the invalidation after the failure fetches
  // nothing, and this is the rolled-back copy itself.
  expect(shown()).toEqual(contacts)
  expect(onError).toHaveBeenCalledTimes(1)
})

test('an account that may take another currency now has no price any more', async () => {
  // The key names the contact but not its currency, so without a reset the price in dollars would
  // be found again for an account now paid in euros.
  const price = [...WITHDRAW_QUOTE_QUERY_KEY, { amount: '100', token: 'USDC', contactId: 'b1' }]
  queryClient.setQueryData(price, { payoutCurrency: 'USD' })
  const { settle } = begin(useUpdateBankContact, { contactId: 'b1', dto: { currency: 'EUR' } }, 'PATCH /contacts/banks/b1')
  settle({})
  await moment()
  expect(queryClient.getQueryData(price)).toBeUndefined()
})

test('a change that fails after the sign-out leaves the next person’s contacts alone', async () => {
  queryClient.setQueryData(KEY, contacts)
  const { settle } = begin(useRemoveWalletContact, 'w1', 'DELETE /contacts/wallets/w1')
  await moment()
  // Plays the sign-out. The rollback still holds the old contacts, and must not write them into
  // the emptied cache.
  queryClient.clear()
  settle(refused)
  await moment()
  expect(shown()).toBeUndefined()
})

test('without contacts at hand nothing is made up', async () => {
  const { settle } = begin(useSaveWalletContact, { label: 'New', solanaAddress: 'B' }, 'POST /contacts/wallets')
  await moment()
  settle({ id: 'w2' })
  await moment()
  expect(shown()).toBeUndefined()
})

test.each<[string, Change, string]>([
  ['friend', useAddFriend, 'POST /contacts/friends'],
  ['bank account', useSaveBankContact, 'POST /contacts/banks'],
])('a new %s is done before the list with it has come, and is found there even when the answer got lost', async (_, useSave, call) => {
  backend.answers['GET /contacts'] = { ...contacts, friends: [] }
  const { result } = renderHook(() => ({ list: useContactsOverview(), save: useSave() }), inCache)
  await moment()
  // The refetch after saving now hangs for good. The onSuccess given to mutate runs after the
  // hook's own onSettled, so it would not be called if that waited for the list.
  backend.answers['GET /contacts'] = () => new Promise(() => {})
  const onSuccess = vi.fn()
  act(() => result.current.save.mutate({} as never, { onSuccess }))
  await moment()
  expect(onSuccess).toHaveBeenCalledTimes(1)

  // Invalidating again drops the hanging refetch and starts a new one, which brings this list
  // although the save itself failed.
  backend.answers['GET /contacts'] = contacts
  backend.answers[call] = new TypeError('Network request failed')
  act(() => result.current.save.mutate({} as never))
  await moment()
  expect(shown()).toEqual(contacts)
})

test('whoever comes back to pay after an hour, without a line, still finds everybody', async () => {
  backend.answers['GET /contacts'] = contacts
  const { unmount } = renderHook(useContactsOverview, inCache)
  await moment()
  // Faked before the unmount, because the countdown to dropping an unused query starts when its
  // last reader leaves.
  vi.useFakeTimers()
  unmount()
  vi.advanceTimersByTime(3_600_000)
  vi.useRealTimers()
  // With the backend refusing, the data of the very first render can come from the cache alone.
  backend.answers['GET /contacts'] = refused
  expect(renderHook(useContactsOverview, inCache).result.current.data).toEqual(contacts)
})
