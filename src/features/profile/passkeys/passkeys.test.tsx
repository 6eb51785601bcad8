// @vitest-environment jsdom
import { cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { queryClient } from '@/api/query-client'
import { inApp } from '@/testing/in-app'
import { service } from '@/wallet/fake-wallet-service'
import { ProfileBackupAccessScreen } from './ProfileBackupAccessScreen'
import { addingRule } from './use-can-add-passkey'
import { passkeyListItem } from './use-passkeys'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))

// Blanks alone are no name: the alias ' ' trims to nothing, so the title falls back to the
// storage's name, ' Keys ' trimmed to 'Keys', and with neither to the fixed word.
test.each([
  ['its alias', { alias: ' Work laptop ', storage: { name: 'Keys' } }, 'Work laptop'],
  ['where it is kept', { alias: ' ', storage: { name: ' Keys ' } }, 'Keys'],
  ['what it is', { storage: {} }, 'Passkey'],
])('a passkey is called by %s', (_, entry, title) => {
  expect(passkeyListItem({ id: '1', ...entry }, 'en')).toEqual({ id: '1', title, addedAt: undefined })
})

test('its date is written as the language has it', () => {
  const entry = { id: '1', createdAt: '2025-01-15T12:00:00.000Z' }
  expect(['en', 'el'].map((language) => passkeyListItem(entry, language).addedAt)).toEqual(['Jan 15, 2025', '15 Ιαν 2025'])
})

/**
 * NO has no blockedBy: the answer is still open, so no reason is given for it.
 */
const [NO, YES] = [{ canAdd: false }, { canAdd: true }]
test.each([
  ['an empty list, whatever the device remembers', { isSupported: true, count: 0, isHolder: true }, YES],
  ['a list that is unknown', { isSupported: true, isHolder: false }, NO],
  ['a device that has not answered yet', { isSupported: true, count: 2 }, NO],
  ['a device without one', { isSupported: true, count: 1, isHolder: false }, YES],
  ['a device with one', { isSupported: true, count: 1, isHolder: true }, { canAdd: false, blockedBy: 'profile.backupAccess.addBlockedThisDevice' }],
  ['a device that knows no passkeys', { isSupported: false, count: 0 }, { canAdd: false, blockedBy: 'profile.backupAccess.addBlockedUnsupported' }],
])('adding with %s', (_, facts, rule) => expect(addingRule(facts)).toEqual(rule))

/**
 * Sets what later readings give, until it is called again. A second call within a test plays a
 * change made elsewhere. The id doubles as the alias, and so becomes the title of the row.
 */
const list = (...ids: string[]) => service.passkeys.get.mockResolvedValue(ids.map((id) => ({ id, alias: id })) as never)
const press = async (name: string | RegExp) => fireEvent.click(await screen.findByRole('button', { name }))

beforeEach(() => {
  // The cache is shared by the tests here, so a list left by one would show up in the next.
  queryClient.clear()
  // Forgets earlier calls, on which the check that nothing was deleted rests.
  vi.clearAllMocks()
  service.setToken('token')
  service.setUser({ userId: 'iris', verifiedCredentials: [{ id: 'Phone', format: 'passkey' }] })
})
afterEach(cleanup)

test('a passkey that has become the last way in since the list was read stays', async () => {
  list('Phone', 'Laptop')
  render(<ProfileBackupAccessScreen onBack={vi.fn()} />, inApp)
  await press('Phone')
  // The press above saw two passkeys, so the question is open. From here on the service gives one,
  // and the removal, which reads the list again, must refuse.
  list('Phone')
  await press('Remove passkey')
  expect(await screen.findByText('Cannot remove passkey')).toBeTruthy()
  expect(service.passkeys.delete).not.toHaveBeenCalled()
  // The removal writes the list it has read into the cache even when it refuses, so the row that
  // is gone leaves the screen.
  await waitFor(() => expect(screen.queryByText('Laptop')).toBeNull())
})

test('a list that could not be read is not empty', async () => {
  service.passkeys.get.mockRejectedValue(new Error('odd'))
  render(<ProfileBackupAccessScreen onBack={vi.fn()} />, inApp)
  // Waits for the failure itself. Earlier, the text for an empty list would be absent merely
  // because the reading was still under way.
  await waitFor(() => expect(queryClient.getQueryState(['dynamic', 'passkeys'])?.status).toBe('error'))
  expect(screen.queryByText('No passkeys yet')).toBeNull()
  expect(screen.getByRole('button', { name: 'Add Passkey' }).getAttribute('aria-disabled')).toBe('true')

  list('Phone')
  await press(/^Your passkeys can't be shown right now/)
  expect(await screen.findByText('Phone')).toBeTruthy()
  expect(screen.queryByText(/can't be shown/)).toBeNull()
})
