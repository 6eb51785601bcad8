// @vitest-environment jsdom
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { DUE_KYC_STATUS_QUERY_KEY } from '@/api'
import { backend, startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { inApp } from '@/testing/in-app'
import { pass } from '@/testing/waiting'
import { useKycGate } from './use-kyc-gate'

vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)
const router = vi.hoisted(() => ({ push: vi.fn() }))
vi.mock('expo-router', () => ({ useRouter: () => router, usePathname: () => '/send/amount' }))

const pay = vi.fn()
function Screen({ enabled }: { enabled?: boolean }) {
  const { guard, drawer } = useKycGate(enabled)
  return (
    <>
      <button onClick={() => guard(pay)}>Pay</button>
      {drawer}
    </>
  )
}

const press = async (name: string) => {
  fireEvent.click(screen.getByText(name))
  await pass(1000)
}
const question = () => screen.queryByText('KYC required for this operation')

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  queryClient.clear()
})
afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

test('who is approved pays at once, each time', async () => {
  startBackend({ 'GET /kyc/status': { status: 'approved' } })
  render(<Screen />, inApp)
  await pass(1000)
  await press('Pay')
  await press('Pay')
  expect(pay).toHaveBeenCalledTimes(2)
  expect(question()).toBeNull()
})

test('anybody else is led to the check and back here, and pays only with another press', async () => {
  startBackend({ 'GET /kyc/status': { status: 'pending' } })
  render(<Screen />, inApp)
  await press('Pay')
  await press('Close')
  expect(question()).toBeNull()
  await press('Pay')
  await press('Go to KYC')
  expect(router.push.mock.calls).toEqual([[{ pathname: '/profile/account/kyc-due', params: { returnTo: '/send/amount' } }]])
  expect(question()).toBeNull()

  act(() => void queryClient.setQueryData(DUE_KYC_STATUS_QUERY_KEY, { status: 'approved' }))
  await pass(1000)
  expect(pay).not.toHaveBeenCalled()
  await press('Pay')
  expect(pay).toHaveBeenCalledOnce()
})

test('the question leaves by itself once a late answer says approved', async () => {
  startBackend({ 'GET /kyc/status': () => new Promise((answer) => setTimeout(answer, 2500, { status: 'approved' })) })
  render(<Screen />, inApp)
  await press('Pay')
  expect(question()).not.toBeNull()
  await pass(3000)
  expect(question()).toBeNull()
  expect(pay).not.toHaveBeenCalled()
})

test('a gate that is off asks nobody', async () => {
  startBackend()
  render(<Screen enabled={false} />, inApp)
  await pass(1000)
  expect(backend.asked).toEqual([])
})
