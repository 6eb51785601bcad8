// @vitest-environment jsdom
import { cleanup, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { inApp } from '@/testing/in-app'
import { pass } from '@/testing/waiting'
import { DynamicRequestError, type DynamicErrorCode } from '@/wallet/dynamic-error'
import type { VerifyCodeFormProps } from './VerifyCodeForm'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))
const { VerifyCodeForm } = await import('./VerifyCodeForm')

const onVerify = vi.fn<(code: string) => Promise<void>>()
const onResend = vi.fn<() => Promise<void>>()

const form = (props: Partial<VerifyCodeFormProps> = {}) => (
  <VerifyCodeForm identifier="ada@ulvera.example" method="email" onVerify={onVerify} onResend={onResend} {...props} />
)

/** A dialog opens some drawings later. */
const settle = async () => {
  await pass(20)
  await pass(20)
}
const field = () => screen.getByLabelText<HTMLInputElement>('One-time code')
const type = async (value: string) => {
  fireEvent.change(field(), { target: { value } })
  await settle()
}
const press = async (name: string) => {
  fireEvent.click(screen.getByRole('button', { name }))
  await settle()
}
const refused = (code: DynamicErrorCode) => new DynamicRequestError({ code, operation: 'verifyEmailOtp', message: code })

beforeEach(() => {
  vi.useFakeTimers()
  onVerify.mockReset().mockResolvedValue()
  onResend.mockReset().mockResolvedValue()
})

afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

test.each([
  ['12345', []],
  ['123456', ['123456']],
  ['123 456', ['123456']],
  ['12345678', ['123456']],
])('%j is sent as %j', async (text, sent) => {
  render(form(), inApp)
  await type(text)
  expect(onVerify.mock.calls.flat()).toEqual(sent)
})

test('while somebody is busy, a code that is completed stays there unsent, and no other can be asked for', async () => {
  const { rerender } = render(form({ isSubmitting: true }), inApp)
  await type('123456')
  await pass(60_000)
  await press('Resend code')
  expect(onResend).not.toHaveBeenCalled()
  rerender(form())
  await pass(1000)
  expect(field().value).toBe('123456')
  expect(onVerify).not.toHaveBeenCalled()
})

test('a wrong code empties the boxes, tells why, and the keyboard comes back for the next one', async () => {
  onVerify.mockRejectedValue(refused('invalidOtp'))
  render(form(), inApp)
  await type('123456')
  expect(field().value).toBe('')
  screen.getByText('Incorrect code')
  await press('Okay')
  // The dialog's window goes first.
  for (let step = 0; step < 3; step += 1) await pass(1000)
  expect(document.activeElement).toBe(field())
})

test('another code can be asked for after 59 seconds, and later still after too many tries', async () => {
  render(form(), inApp)
  await pass(58_000)
  onVerify.mockRejectedValue(refused('rateLimited'))
  await type('123456')
  screen.getByText('Too many requests. Please wait a moment and try again.')
  expect(screen.getByRole('button', { name: 'Resend code in 59 seconds' }).ariaDisabled).toBe('true')
  await press('Okay')
  await pass(59_000)

  onResend.mockRejectedValueOnce(refused('networkError'))
  await press('Resend code')
  screen.getByText("Couldn't resend the code")
  await press('Okay')
  await pass(1000)
  await type('12')
  screen.getByRole('button', { name: 'Resend code' }).focus()
  await press('Resend code')
  expect(onResend).toHaveBeenCalledTimes(2)
  expect(document.activeElement, 'the keyboard is there for the new code').toBe(field())
  expect(field().value).toBe('')
  expect(screen.queryByRole('button', { name: 'Resend code' })).toBeNull()
})
