import { beforeEach, expect, test, vi } from 'vitest'
import { service } from '@/wallet/fake-wallet-service'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))
const { resendOtpForIdentifier, sendOtpForMethod } = await import('.')

const { email, sms } = service.auth
const calls = () => [email.sendOTP, email.resendOTP, sms.sendOTP, sms.resendOTP].map(({ mock }) => mock.calls.flat())

beforeEach(() => {
  for (const call of [email.sendOTP, email.resendOTP, sms.sendOTP, sms.resendOTP]) call.mockClear()
})

const london = { dialCode: '44', iso2: 'gb', phone: '2079460018' }

test.each([
  ['an address', () => sendOtpForMethod('email', { email: 'a@b.example' }), [['a@b.example'], [], [], []]],
  ['the address again: a new code, not the last one', () => resendOtpForIdentifier('email', 'a@b.example'), [['a@b.example'], [], [], []]],
  ['a number with its leading zero', () => sendOtpForMethod('phone', { country: 'GB', phone: '020 7946 0018' }), [[], [], [london], []]],
  ['the number again', () => resendOtpForIdentifier('phone', '+44 20 7946 0018'), [[], [], [london], []]],
  ['a number of no country', () => resendOtpForIdentifier('phone', '+999 123'), [[], [], [], []]],
  ['a number without its country', () => sendOtpForMethod('phone', { phone: '020 7946 0018' }), [[], [], [], []]],
])('a code goes to %s', async (_, send, expected) => {
  await send()
  expect(calls()).toEqual(expected)
})

test('only what has no country is left to the service to send again', async () => {
  await resendOtpForIdentifier('phone', '+999 123')
  expect(sms.resendOTP).toHaveBeenCalledTimes(1)
})
