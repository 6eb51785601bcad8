// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { inApp } from '@/testing/in-app'
import { service } from '@/wallet/fake-wallet-service'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))
vi.mock('expo-router', () => ({}))
const flags = vi.hoisted(() => ({ PHONE_DISABLED: true }))
vi.mock('@/platform/feature-flags', async (original) => ({
  ...(await original<object>()),
  get PHONE_DISABLED() {
    return flags.PHONE_DISABLED
  },
}))

const { useSessionSkipStore } = await import('@/session')
const { useToastStore } = await import('@/ui/toast-store')
const { SignInScreen } = await import('./SignInScreen')

const { email, sms, social, passkey } = service.auth
const onCodeSent = vi.fn()

const open = (isSignUp = false) => render(<SignInScreen isSignUp={isSignUp} onCodeSent={onCodeSent} />, inApp)
const button = (name: string) => screen.getByRole('button', { name })
const press = (name: string) => {
  // Two presses at once would count as one.
  vi.setSystemTime(Date.now() + 1000)
  return act(async () => void fireEvent.click(button(name)))
}
const isBusy = () => button('Continue with Google').ariaDisabled === 'true'
const toast = () => useToastStore.getState().current?.message
const isSigningIn = () => useSessionSkipStore.getState().authInProgress

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'] })
  for (const call of [email.sendOTP, sms.sendOTP, social.connect, passkey.signIn]) call.mockReset().mockResolvedValue(undefined as never)
  onCodeSent.mockClear()
  flags.PHONE_DISABLED = true
  useSessionSkipStore.getState().clearSessionSkips()
})

test('a code goes to the address without the blanks around it, and only to a whole one', async () => {
  open(true)
  expect(useSessionSkipStore.getState().signUpIntent).toBe(true)
  const type = (value: string) => fireEvent.change(screen.getByPlaceholderText('name@example.com'), { target: { value } })
  type('Ada@ulvera')
  expect(button('Continue').ariaDisabled).toBe('true')
  type(' Ada@ulvera.example ')
  email.sendOTP.mockRejectedValueOnce({ status: 500 })
  await press('Continue')
  expect(toast()).toBe('Could not send the verification code. Please try again.')
  expect(onCodeSent).not.toHaveBeenCalled()
  await press('Continue')
  expect(email.sendOTP).toHaveBeenCalledWith('Ada@ulvera.example')
  expect(onCodeSent).toHaveBeenCalledWith({ identifier: 'Ada@ulvera.example', method: 'email' })
  expect(isBusy()).toBe(false)
})

test.each([
  ['Continue with Google', 'cancelled', undefined, social.connect],
  ['Continue with Google', 'refused', 'Could not sign in with this provider. Please try again.', social.connect],
  ['Continue with Passkeys', 'cancelled by the person', undefined, passkey.signIn],
  ['Continue with Passkeys', 'refused', 'Could not sign in with passkey. Please try again.', passkey.signIn],
])('%s, %s: the page is free again, and tells %s', async (name, message, told, call) => {
  let end = (_: unknown) => {}
  call.mockImplementation(() => new Promise<never>((_, reject) => (end = reject)))
  open()
  await press(name)
  await press(name)
  expect([isBusy(), isSigningIn(), call.mock.calls.length]).toEqual([true, true, 1])
  await act(async () => end({ message }))
  expect([isBusy(), isSigningIn(), toast()]).toEqual([false, false, told])
})

test("whoever leaves while the provider's page is open finds no splash, then or later", async () => {
  let end = (_: unknown) => {}
  social.connect.mockImplementation(() => new Promise<never>((_, reject) => (end = reject)))
  const { unmount } = open()
  await press('Continue with Google')
  unmount()
  expect(isSigningIn()).toBe(false)
  useSessionSkipStore.setState({ authInProgress: true })
  await act(async () => end({ message: 'cancelled' }))
  expect(isSigningIn()).toBe(false)
})

test('where phone numbers are on, the page begins with one', async () => {
  flags.PHONE_DISABLED = false
  open()
  const field = screen.getByRole('textbox')
  fireEvent.change(field, { target: { value: '202 5' } })
  await press('Continue')
  screen.getByText('Enter a valid phone number')
  fireEvent.change(field, { target: { value: '2025550143' } })
  await press('Continue')
  await vi.waitFor(() => expect(onCodeSent).toHaveBeenCalledWith({ identifier: '+1 202 555 0143', method: 'phone' }))
  expect(sms.sendOTP).toHaveBeenCalledWith({ dialCode: '1', iso2: 'us', phone: '2025550143' })
  await press('Continue with Email')
  button('Continue with Phone')
})
