// @vitest-environment jsdom
import { cleanup, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ApiError } from '@/api/client/api-error'
import { backend, startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { inApp } from '@/testing/in-app'
import { pass } from '@/testing/waiting'
import { AccountOpening } from '../account-opening/AccountOpening'
import { ActivateAccountSheet } from './activate/ActivateAccountSheet'
import { ChooseAccountSheet } from './choose/ChooseAccountSheet'
import { accounts, channels } from './fake-bank'

// Vitest lifts this above the imports, so the sheets load with the fake http. The factory imports
// for itself, as it can't count on the imports of this file.
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)

const served = { 'GET /fiat/channels': channels('EUR bank_sepa') }
const failed = new ApiError(500, '', null)
const leave = vi.fn()

/**
 * Both sheets get the same idle callbacks. Time stands still under the fake timers, so it is moved
 * on by 500 ms to let the first answers arrive before a test looks.
 */
const open = async (Sheet: 'choice' | 'activation') => {
  const ways = { onBack: leave, onClose: leave, onActivate: leave, onVerifyIdentity: leave, onStartEndorsement: leave }
  const sheet = Sheet === 'choice' ? <ChooseAccountSheet initialCurrency="EUR" {...ways} /> : <ActivateAccountSheet currency="EUR" {...ways} />
  render(<AccountOpening>{sheet}</AccountOpening>, inApp)
  await pass(500)
}
const button = (name: string) => screen.queryByRole('button', { name })

// The query client is shared by the tests; without clearing it, one test would see answers cached
// by another.
beforeEach(() => {
  vi.useFakeTimers()
  queryClient.clear()
})
// Unmounts while the timers are still fake, so that whatever is cancelled then belongs to the same
// clock.
afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

test('nobody is sent to the identity check before it is known whether they have passed it', async () => {
  // Answers 2500 ms from here. `open` uses up 500 of them, so the first look falls before the
  // answer, and the later `pass(2500)` ends at 3000, after it.
  const status = new Promise((answer) => setTimeout(answer, 2500, { status: 'approved' }))
  startBackend({ ...served, 'GET /fiat/virtual-accounts': [], 'GET /kyc/status': () => status })
  await open('choice')
  expect(button('Verify identity & activate')).toBeNull()
  expect(button('Activate EUR Account')?.ariaBusy).toBe('true')
  await pass(2500)
  expect(button('Activate EUR Account')?.ariaBusy).toBe('false')
})

test('no account is offered to somebody who may have it, and what they have is read again by itself', async () => {
  // The list fails with a 500, which leaves open whether there is an account. So a retry has to be
  // offered and no activation.
  startBackend({ ...served, 'GET /fiat/virtual-accounts': failed })
  await open('activation')
  expect(button('Activate SEPA account')).toBeNull()
  expect(button('Try again')).not.toBeNull()
  // Nothing is pressed after this: the button can change only through a reading that starts by
  // itself within the ten seconds.
  backend.answers['GET /fiat/virtual-accounts'] = accounts('EUR bank_sepa')
  await pass(10_000)
  expect(button('Activated')?.ariaDisabled).toBe('true')
})

test.each([
  ['a fault of the bank side', 503, 'Try again in a moment.'],
  ['a refusal that asks for the check', 403, "your identity check isn't complete"],
])('%s is told as what it is', async (_, status, words) => {
  startBackend({ 'GET /fiat/channels': new ApiError(status, '', null), 'GET /fiat/virtual-accounts': new ApiError(status, '', null) })
  await open('choice')
  expect(screen.getByText(new RegExp(words))).toBeTruthy()
})

test('whoever is refused the list has no account yet', async () => {
  // Unlike the 500 above, a 403 counts as an empty list, so the activation is offered.
  startBackend({ ...served, 'GET /fiat/virtual-accounts': new ApiError(403, '', null) })
  await open('activation')
  expect(button('Activate SEPA account')).not.toBeNull()
})
