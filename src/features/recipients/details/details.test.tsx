// @vitest-environment jsdom
import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { useState } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ApiError } from '@/api'
import { backend, startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { connectMainCurrency, useMainCurrencyStore } from '@/money/main-currency'
import { inApp } from '@/testing/in-app'
import { settled } from '@/testing/waiting'
import { createEmptyAddBankRecipientDraft, draftToRecipientFromAddBank } from '../bank'
import type { SendRecipient } from '../recipient'
import { cryptoWalletRecipientFromAddress } from '../wallet-address'
import { RecipientDetailsDrawer } from './RecipientDetailsDrawer'
import { statsQueryOf } from './use-recipient-details-stats'

// vi.mock is hoisted above the imports, so the factory has to import the fake backend itself. From
// then on, whatever imports this http module talks to the fake one.
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)

const ADDRESS = 'So11111111111111111111111111111111111111112'
/**
 * Nobody is saved to begin with. Tests spread this and replace a single list.
 */
const contacts = { friends: [], wallets: [], banks: [], recent: { friends: [], wallets: [] } }
/**
 * An error without a status: the caller cannot tell whether the request reached the backend before
 * the connection failed.
 */
const refused = new TypeError('Network request failed')

const otto: SendRecipient = { id: 'u1', kind: 'friend', title: 'Otto Lind', subtitle: '@otto', channel: 'crypto', initials: 'OL', tag: '@otto', userId: 'u1' }
const wallet = cryptoWalletRecipientFromAddress(ADDRESS, 'So11…1112')
/**
 * Typed in but not saved, so it has no contactId and the drawer offers to save it.
 */
const account = draftToRecipientFromAddBank({
  ...createEmptyAddBankRecipientDraft(),
  countryCode: 'DE',
  iban: 'DE89370400440532013000',
  firstName: 'Lena',
  lastName: 'Hoffmann',
})

beforeEach(() => {
  // The query client is shared across the tests. Contacts and totals cached by one would otherwise
  // answer the next.
  queryClient.clear()
  // SOL has a price and USDC has none, which the test of the totals relies on.
  startBackend({
    'GET /contacts': contacts,
    'GET /portfolio': {
      balances: [
        { token: 'SOL', amount: '1', decimals: 9, priceUsd: '150' },
        { token: 'USDC', amount: '1', decimals: 6 },
      ],
      totalMarketValueUsd: '0',
      solanaAddress: 'K',
    },
  })
})
afterEach(() => {
  cleanup()
  // This store lives outside React, so unmounting alone would leave the euro selected for the next
  // test.
  useMainCurrencyStore.setState({ selected: null })
})

/**
 * Lets a test read from outside which recipient the host has. Host writes it on each render, so
 * read it after the change has been rendered.
 */
const held: { current?: SendRecipient } = {}

/** As each host does it: a change counts only for whom it still has. */
function Host({ first, then }: { first: SendRecipient; then?: SendRecipient }) {
  const [recipient, setRecipient] = useState<SendRecipient | undefined>(first)
  held.current = recipient
  // Needs a state of its own: the drawer asks to be closed before it calls onDelete, so the
  // recipient is gone by the time this is set.
  const [deleted, setDeleted] = useState(false)
  return (
    <>
      <button onClick={() => setRecipient(then)}>Another</button>
      {deleted && <p>Gone</p>}
      <RecipientDetailsDrawer
        recipient={recipient}
        open={recipient !== undefined}
        onOpenChange={() => setRecipient(undefined)}
        onRecipientChange={(changed) => setRecipient((current) => (current?.id === changed.id ? changed : current))}
        onDelete={() => setDeleted(true)}
        onEditBankDetails={() => {}}
      />
    </>
  )
}

async function open(first: SendRecipient, then?: SendRecipient) {
  render(<Host {...{ first, then }} />, inApp)
  await screen.findByText('Total sent')
  await settled()
}

const press = (name: string) => {
  // Presses too close to each other count as one.
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 1000)
  // The last match counts. With the delete question open, "Delete recipient" names both the panel
  // in the drawer and the button that confirms.
  return act(async () => void fireEvent.click(screen.getAllByRole('button', { name }).at(-1)!))
}
const nameIt = async (name: string) => {
  fireEvent.change(await screen.findByRole('textbox', { name: 'Name' }), { target: { value: name } })
  await press('Save')
}
/**
 * Leaves out the reads, so a test can compare the whole list of changes in order. An entry is the
 * method, the path and any body, as in 'PATCH /contacts/wallets/w1 {"label":"Other"}'.
 */
const writes = () => backend.asked.filter((call) => !call.startsWith('GET'))

// A friend goes by user id, without one by the tag minus its "@", and with neither by address. An
// undefined query means that there is nothing to ask the backend for, as with an account that has
// no contactId.
test.each<[string, Partial<SendRecipient>, object | undefined]>([
  ['a friend', otto, { userId: 'u1' }],
  ['a friend without an id', { ...otto, userId: undefined }, { username: 'otto' }],
  ['a friend known by the address alone', { ...otto, userId: undefined, tag: undefined, address: ADDRESS }, { address: ADDRESS }],
  ['a wallet', wallet, { address: ADDRESS }],
  ['a saved account', { ...account, contactId: 'b1' }, { contactId: 'b1' }],
  ['an account typed in', account, undefined],
  ['a card', { kind: 'card' }, undefined],
])('the backend knows %s by one thing', (_, recipient, query) => expect(statsQueryOf(recipient as SendRecipient)).toEqual(query))

test('totals are worth what prices say, in the currency that is shown, and unknown ones are no zero', async () => {
  backend.answers['GET /transfers/recipient-stats?userId=u1'] = refused
  await open(otto)
  // The request failed, so both totals are still unknown. No currency sign may appear, not even
  // with a zero.
  expect(screen.queryByText(/[$€]/)).toBeNull()

  backend.answers['GET /transfers/recipient-stats?userId=u1'] = {
    sent: [
      { token: 'SOL', amount: '0.1' },
      { token: 'USDC', amount: '10.25' },
      { token: 'PEBBLE', amount: '9' },
    ],
    received: [],
  }
  await act(() => queryClient.refetchQueries({ queryKey: ['recipient-stats'] }))
  // 0.1 SOL at 150 is 15, and 10.25 USDC, which has no price, counts one to one. PEBBLE is not in
  // the portfolio and adds nothing, which leaves 25.25.
  expect(await screen.findByText('$25.25')).toBeTruthy()
  // An empty list is a real answer, so the total received is a known zero, unlike after the failed
  // request.
  expect(screen.getByText('$0')).toBeTruthy()

  cleanup()
  // A euro costs 1.25 dollars, so the same 25.25 becomes 20.20.
  const rate = { rate: 1.25 }
  const disconnect = connectMainCurrency({ useMe: () => ({}), useEurUsdRate: () => ({ data: rate }), readMe: () => null, readEurUsdRate: () => rate })
  useMainCurrencyStore.setState({ selected: 'EUR' })
  await open(otto)
  // \s also matches a non-breaking space, which number formats commonly put before the euro sign.
  expect(screen.getByText(/^20,20\s€$/)).toBeTruthy()
  disconnect()
})

test('a friend is saved once, and found among the contacts when the answer gets lost', async () => {
  await open(otto)
  // Plays a save that worked but whose answer got lost: the contacts gain f1 before the call
  // fails. The friend then has to be found by userId instead of being sent a second time.
  backend.answers['POST /contacts/friends'] = () => {
    backend.answers['GET /contacts'] = { ...contacts, friends: [{ id: 'f1', userId: 'u1', username: 'otto' }] }
    return refused
  }
  await press('Save to contacts')
  await settled()
  expect(writes()).toEqual(['POST /contacts/friends {"userId":"u1"}'])
  expect(screen.queryByText('Save to contacts')).toBeNull()
  await press('Delete recipient')
  await screen.findByText('Are you sure?')
  await press('Delete recipient')
  // f1 appears nowhere but in the contacts read after the failure, so this shows that the friend
  // was found there.
  expect(writes()[1]).toBe('DELETE /contacts/friends/f1')
  expect(screen.getByText('Gone')).toBeTruthy()
})

test('an answer that comes late changes nobody else, and opens nothing again', async () => {
  // Replaced by the promise's own resolve once the request is made, so the test decides when the
  // answer arrives.
  let answer = (_: unknown) => {}
  await open(otto, wallet)
  backend.answers['POST /contacts/friends'] = () => new Promise((resolve) => (answer = resolve))
  await press('Save to contacts')
  // The host moves on to the wallet while the friend's save is still waiting. The late answer
  // belongs to "u1", which no longer matches the host's id, so the host must keep the wallet as it
  // was.
  fireEvent.click(screen.getByText('Another'))
  await act(async () => answer({ id: 'f1' }))
  expect(held.current).toEqual(wallet)
})

test('a new name shows at once, and goes back if the backend refuses it', async () => {
  let answer = (_: unknown) => {}
  await open(wallet)
  backend.answers['POST /contacts/wallets'] = () => new Promise((resolve) => (answer = resolve))
  await press('Save to contacts')
  await nameIt(' Savings ')
  // The backend has not answered yet. The name is already trimmed and shown, and toEqual would
  // fail on a contactId, so the host must not have been given one this early.
  expect(held.current).toEqual({ ...wallet, title: 'Savings', customName: 'Savings' })
  // Until the backend has answered there is nothing to rename or delete.
  expect(screen.getByRole('button', { name: 'Change name' }).getAttribute('aria-disabled')).toBe('true')
  await act(async () => answer({ id: 'w1', label: 'Savings', solanaAddress: ADDRESS }))
  await waitFor(() => expect(held.current).toMatchObject({ title: 'Savings', contactId: 'w1' }))

  backend.answers['PATCH /contacts/wallets/w1'] = refused
  await press('Change name')
  await nameIt('Other')
  await settled()
  // "Other" was shown and has to give way to the last name that the backend accepted, while the
  // contactId stays.
  expect(held.current).toMatchObject({ title: 'Savings', contactId: 'w1' })
  // One entry for each change: the refused rename is not sent again.
  expect(writes()).toEqual([`POST /contacts/wallets {"label":"Savings","solanaAddress":"${ADDRESS}"}`, 'PATCH /contacts/wallets/w1 {"label":"Other"}'])
})

test('a saved bank account knows its last digits from the answer', async () => {
  await open(account)
  backend.answers['POST /contacts/banks'] = { id: 'b1', label: 'Rent', last4: '3000', country: 'DE', schema: 'bank_sepa', currency: 'EUR', hasBic: false }
  await press('Save to contacts')
  await nameIt('Rent')
  await settled()
  // id stays the one from before the save, and the backend's goes into contactId. The host
  // compares id, so a new one would make it drop the change.
  expect(held.current).toMatchObject({ id: account.id, contactId: 'b1', title: 'Rent', last4: '3000', bankSchema: 'bank_sepa', currency: 'EUR', hasBic: false })
  expect(screen.getByText('•••• 3000')).toBeTruthy()
})

/**
 * Matches the account in country and in the last four digits of its IBAN, 3000, which is what
 * savedAnyway compares.
 */
const rent = { id: 'b1', label: 'Rent', last4: '3000', country: 'DE', schema: 'bank_sepa', hasBic: false }
/**
 * Differs from rent in nothing but id, so the contacts cannot tell which of the two belongs to the
 * account.
 */
const twin = { ...rent, id: 'b2' }
/**
 * Status 409 says that the contact existed before, so a match from the earlier list may count.
 * After a lost answer only a contact that was not there before does.
 */
const conflict = new ApiError(409, 'This contact is already saved.', null)

// Each row gives the failure, the contacts before and after it, and the contactId that the host
// should end up with.
test.each([
  ['that came through all the same', refused, [], [rent], 'b1'],
  ['that never arrived', refused, [rent], [rent], undefined],
  ['that had been done before', conflict, [rent], [rent], 'b1'],
  ['that had been done for one of two alike', conflict, [rent, twin], [rent, twin], undefined],
])('a save of a bank account %s', async (_, failure, before, after, contactId) => {
  // Has to be set before the drawer opens and reads the contacts. Even with rent in the list the
  // account still counts as unsaved, because withContact finds a bank only by contactId.
  backend.answers['GET /contacts'] = { ...contacts, banks: before }
  await open(account)
  // The contacts change before the failure is returned, so a read that follows the failure gets
  // the new list.
  backend.answers['POST /contacts/banks'] = () => {
    backend.answers['GET /contacts'] = { ...contacts, banks: after }
    return failure
  }
  await press('Save to contacts')
  await nameIt('Rent')
  await settled()
  expect(held.current?.contactId).toBe(contactId)
  // "Save to contacts" has to go exactly when a contactId was found. In the other cases it stays,
  // so the person can try again.
  expect(screen.queryByText('Save to contacts') === null).toBe(contactId !== undefined)
})
