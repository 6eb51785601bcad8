// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { startBackend } from '@/api/client/fake-backend'
import { noteFinishedProfile } from '@/session'
import { emptyStorage } from '@/testing/phone'
import { inApp } from '@/testing/in-app'
import { service } from '@/wallet/fake-wallet-service'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)
const opened = vi.hoisted(() => [] as string[])
vi.mock('expo-router', () => {
  const router = { push: (route: string) => void opened.push(route) }
  return { useRouter: () => router, usePathname: () => '/phone-number', useSegments: () => ['(auth)'] }
})

const { PhoneNumberScreen } = await import('./PhoneNumberScreen')

const { updateUser, verifyUserUpdateOtp, refreshUser } = service.auth
const ada = { userId: 'ada' }
const withPhone = { ...ada, phoneNumber: '2079460018', country: 'gb', verifiedCredentials: [{ id: 'c1', format: 'phoneNumber' as const, phoneNumber: '2079460018' }] }

const press = (name: string) => act(async () => void fireEvent.click(screen.getByRole('button', { name })))
const needsCode = (isSmsVerificationRequired: boolean) => updateUser.mockResolvedValue({ isSmsVerificationRequired, isEmailVerificationRequired: false } as never)

beforeEach(() => {
  emptyStorage()
  startBackend({ 'GET /users/me': { firstName: 'Ada', username: 'ada', referralCodeApplied: true } })
  opened.length = 0
  service.setToken('token')
  service.setUser(ada)
  noteFinishedProfile()
  for (const call of [updateUser, verifyUserUpdateOtp]) call.mockReset().mockResolvedValue(undefined as never)
  refreshUser.mockReset().mockResolvedValue(withPhone)
})

async function enterNumber() {
  render(<PhoneNumberScreen />, inApp)
  fireEvent.change(screen.getByRole('textbox'), { target: { value: '+44 20 7946 0018' } })
  await press('Continue')
}

const enterCode = async () => {
  const code = await screen.findByLabelText('One-time code')
  await act(async () => void fireEvent.change(code, { target: { value: '123456' } }))
}

test.each([
  ['that waits for a code', true],
  ['that needs none', false],
])('a number %s is told to the service once', async (_, wantsCode) => {
  needsCode(wantsCode)
  await enterNumber()
  if (wantsCode) await enterCode()
  await vi.waitFor(() => expect(opened).toEqual(['/passcode']))
  expect(updateUser.mock.calls).toEqual([[{ phoneNumber: '2079460018', country: 'GB' }]])
  expect(verifyUserUpdateOtp).toHaveBeenCalledTimes(wantsCode ? 1 : 0)
})

test('a refused number stays in its field, with the reason above the buttons', async () => {
  updateUser.mockRejectedValue({ status: 409, code: 'custom_field_not_unique' })
  await enterNumber()
  expect((await screen.findByRole('alert')).textContent).toBe('This phone number belongs to another account.')
  expect(screen.getByRole<HTMLInputElement>('textbox').value).toContain('20 7946 0018')
  expect(opened).toEqual([])
})

test('a confirmed number that the service does not show yet is told as pending, and the code is not asked for anew', async () => {
  needsCode(true)
  await enterNumber()
  refreshUser.mockResolvedValue({ ...withPhone, verifiedCredentials: [] })
  await enterCode()
  await screen.findByText('Verification is still pending. Please try again in a moment.')
  await screen.findByText('Incorrect code')
  expect(updateUser).toHaveBeenCalledTimes(1)
  expect(opened).toEqual([])
})
