/*
 * Checks that a sign-in waits for the service to load and yields to a session that the device had
 * kept. A call begun in the state 'loading' stays pending while the test moves the shared service
 * through its setters. The outcome and the mock behind the call must then agree: refused with
 * `socialAuthCancelled` means that nothing was sent.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { service } from './fake-wallet-service'
import { signInWithPasskey } from './passkeys'
import { connectSocial, sendEmailOtp, sendSmsOtp, verifyOtpForMethod } from './sign-in'

vi.mock('@/platform/wallet-service', () => import('./fake-wallet-service'))

const { email, sms, social, passkey } = service.auth
const ada = { userId: 'ada' }

const WAYS = [
  ['a code by e-mail', () => sendEmailOtp('bob@ulvera.example'), email.sendOTP],
  ['a code by SMS', () => sendSmsOtp({ dialCode: '44', iso2: 'gb', phone: '2079460018' }), sms.sendOTP],
  ['a code typed from a mail', () => verifyOtpForMethod('email', '123456'), email.verifyOTP],
  ['a code typed from an SMS', () => verifyOtpForMethod('phone', '123456'), sms.verifyOTP],
  ['a provider', () => connectSocial('google'), social.connect],
  ['a passkey', signInWithPasskey, passkey.signIn],
] as const

beforeEach(() => {
  vi.clearAllMocks()
  // Token and person live in module state. A token left from the test before would have the next
  // call refused.
  service.signOut()
  service.setLoadState({ status: 'loading' })
})

test.each(WAYS)('%s, begun while the service was silent, gives way to the person whose session it then brings', async (_, signIn, call) => {
  const outcome = signIn().catch((error: unknown) => error)
  service.setToken('ada’s token')
  service.setUser(ada)
  service.setLoadState({ status: 'ready' })
  expect(await outcome).toMatchObject({ code: 'socialAuthCancelled' })
  expect(call).not.toHaveBeenCalled()
})

test('a session that follows a moment after the service has loaded counts, too', async () => {
  const outcome = sendEmailOtp('bob@ulvera.example').catch((error: unknown) => error)
  service.setLoadState({ status: 'ready' })
  // One turn of the microtasks lies between ready and the token, so a check made right at ready
  // would find nobody and send the mail.
  await Promise.resolve()
  service.setToken('ada’s token')
  expect(await outcome).toMatchObject({ code: 'socialAuthCancelled' })
  expect(email.sendOTP).not.toHaveBeenCalled()
})

test('with nobody there it goes out once the service has loaded', async () => {
  const sent = sendEmailOtp('bob@ulvera.example')
  await Promise.resolve()
  expect(email.sendOTP).not.toHaveBeenCalled()
  service.setLoadState({ status: 'ready' })
  await sent
  expect(email.sendOTP).toHaveBeenCalledWith('bob@ulvera.example')
})
