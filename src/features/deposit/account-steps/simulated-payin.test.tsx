// @vitest-environment jsdom
import { fireEvent, render, screen } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { VIRTUAL_ACCOUNTS_QUERY_KEY } from '@/api'
import { startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { inApp } from '@/testing/in-app'
import { answerDialog, systemDialog } from '@/testing/phone'
import { settled } from '@/testing/waiting'
import { AccountOpening } from '../account-opening/AccountOpening'
import { accounts } from '../virtual-account/fake-bank'
import { DepositAccountDetailsStep } from './DepositAccountDetailsStep'

// Switches on this one flag and keeps the others as they are.
vi.mock('@/platform/feature-flags', async (original) => ({ ...(await original<object>()), FIAT_SIMULATE_PAYIN_ENABLED: true }))
// The module is imported inside the factory because `vi.mock` is hoisted above the imports at the
// top.
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)
vi.mock('@/navigation', () => ({ useLeaveFlow: () => vi.fn() }))
vi.mock('expo-router', () => ({ useRouter: () => ({}) }))

/**
 * A pending account has no share button, but the simulated pay-in must still be there.
 */
const [pending] = accounts('EUR bank_sepa EURC').map((account) => ({ ...account, pending: true }))

/**
 * `answer` is what the pay-in request gets: a body, or an `Error` that makes it fail. Returns the
 * text of the notice that follows.
 */
async function open(answer: unknown) {
  startBackend({ 'GET /fiat/channels': [], 'GET /fiat/virtual-accounts': [pending], 'POST /fiat/dev/simulate-payin': answer })
  // With the account already in the cache and no channels served, the step's only tab comes from
  // this account.
  queryClient.setQueryData(VIRTUAL_ACCOUNTS_QUERY_KEY, [pending])
  render(
    <AccountOpening>
      <DepositAccountDetailsStep fiatId="eur" accountId={pending!.id} />
    </AccountOpening>,
    inApp,
  )
  await settled()
  fireEvent.click(screen.getByRole('button', { name: 'Simulate pay-in 100.00 EUR' }))
  await settled()
  return systemDialog()?.textContent
}

// The client is shared by both tests, so cached lists would otherwise carry over.
beforeEach(() => queryClient.clear())

test('where it is built in, money can be played even into an account that is still being prepared', async () => {
  // `textContent` joins title and message without a space between them.
  expect(await open({ amount: '100.00', currency: 'EUR', token: 'EURC', status: 'completed' })).toContain('Simulated pay-in100.00 EUR → EURC (completed)')
  await answerDialog('Okay')
})

test('a failure says why', async () => {
  expect(await open(new Error('No such account.'))).toContain('Simulate pay-in failedNo such account.')
})
