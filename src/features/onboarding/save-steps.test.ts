// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest'
import { ApiError, USER_ME_QUERY_KEY, type UserMe } from '@/api'
import { backend, startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { service } from '@/wallet/fake-wallet-service'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)

const { mayChoosePasscode, noteFinishedProfile } = await import('@/session')
const { savePhoneNumberStep, saveEmailStep } = await import('./contact-steps')
const { saveCountryStep, saveDateOfBirthStep, saveHomeAddressStep, savePasscodeStep, saveProfileStep } = await import('./save-steps')

const PATCH = 'PATCH /users/me'
const CLAIM = 'POST /usernames'
const ada = { userId: 'ada' }
const knownMe = () => queryClient.getQueryData<UserMe>(USER_ME_QUERY_KEY) ?? null

beforeEach(() => {
  queryClient.clear()
  startBackend({
    [PATCH]: ({ body }: { body: string }) => ({ ...knownMe(), ...JSON.parse(body) }),
    [CLAIM]: ({ body }: { body: string }) => ({ ...JSON.parse(body), solanaAddress: 'K1' }),
  })
  service.signOut()
  service.setToken('token')
  service.setUser(ada)
  service.setWallets([])
  service.wallets.embedded.createWallet.mockImplementation(async () => void backend.asked.push('create wallet') as never)
  service.auth.updateUser.mockReset().mockResolvedValue({} as never)
})

test.each([
  ['who is new', { referralCodeApplied: true }, true],
  ['who has had a tag for long', { referralCodeApplied: true, username: 'ada_b' }, false],
  ['whom the backend does not tell of', new ApiError(500, 'No answer', null), false],
])('whether a profile that is finished after a new start lets somebody choose a passcode %s', async (_, record, may) => {
  backend.answers['GET /users/me'] = record
  backend.answers[CLAIM] = new TypeError('Network request failed')
  await expect(saveProfileStep('Ada', 'Berg', 'ada_new', { referralCodeApplied: true }, ada)).rejects.toThrow()
  expect(mayChoosePasscode()).toBe(may)
})

test('a refused tag leaves the names saved, and the next try sends only the tag', async () => {
  noteFinishedProfile()
  queryClient.setQueryData(USER_ME_QUERY_KEY, { referralCodeApplied: true })
  const claim = backend.answers[CLAIM]
  backend.answers[CLAIM] = new ApiError(409, 'Taken', null)
  await expect(saveProfileStep(' Ada ', 'Berg', 'Ada_B', knownMe(), ada)).rejects.toThrow('Taken')
  const names = `${PATCH} {"firstName":"Ada","lastName":"Berg","locale":"en"}`
  // The tag pays to the wallet, which therefore comes first.
  expect(backend.asked).toEqual([names, 'create wallet', `${CLAIM} {"username":"ada_b"}`])

  backend.answers[CLAIM] = claim
  await saveProfileStep('Ada', 'Berg', 'ada_berg', knownMe(), ada)
  expect(backend.asked.slice(3)).toEqual([`${CLAIM} {"username":"ada_berg"}`])
  expect(knownMe()).toMatchObject({ firstName: 'Ada', username: 'ada_berg', solanaAddress: 'K1', referralCodeApplied: true })
  await saveProfileStep('Ada', 'Berg ', 'ADA_berg', knownMe(), ada)
  expect(backend.asked).toHaveLength(4)
})

test('nobody claims a tag for the person who signed in while the wallet was made', async () => {
  service.wallets.embedded.createWallet.mockImplementation(async () => queryClient.clear() as never)
  await expect(saveProfileStep('Ada', 'Berg', 'ada_b', null, ada)).rejects.toThrow('has signed out')
  expect(backend.asked.filter((call) => call.startsWith(CLAIM))).toEqual([])
})

test.each([
  ['a country', () => saveCountryStep('gr', ada), { country: 'GR', locale: 'en' }],
  ['a date of birth', () => saveDateOfBirthStep('01.03.1990', ada), { dateOfBirth: '1990-03-01' }],
  [
    'an address',
    () => saveHomeAddressStep({ street: ' Via 1 ', city: 'Rome', zip: '00100 ', apartment: ' ' }, ada),
    { address: 'Via 1', city: 'Rome', zipCode: '00100' },
  ],
])('%s is sent tidied up and kept in the record', async (_, save, sent) => {
  expect(await save()).toBe(ada)
  expect(JSON.parse(backend.asked[0]!.replace(PATCH, ''))).toEqual(sent)
  expect(knownMe()).toEqual(sent)
})

test('what cannot be right is sent nowhere', async () => {
  service.auth.updateUser.mockClear()
  await expect(saveDateOfBirthStep('31.02.1990', ada)).rejects.toThrow('Invalid birth date')
  await expect(savePhoneNumberStep('phone', ada)).rejects.toThrow('Invalid phone number')
  await expect(saveEmailStep(' ', ada)).rejects.toThrow('Invalid email')
  service.setUser(null)
  await expect(savePasscodeStep('123456')).rejects.toThrow('missing_authenticated_user')
  expect(backend.asked).toEqual([])
  expect(service.auth.updateUser).not.toHaveBeenCalled()
})

const phone = { format: 'phoneNumber', id: 'c1', phoneNumber: '2079460018' }
const mail = { format: 'email', id: 'c2', email: 'ada@old.example' }

test.each([
  ['the same number in other words', () => savePhoneNumberStep('+44 20 7946 0018', { ...ada, phoneNumber: '+442079460018' }), phone, undefined],
  ['the number as the service keeps it', () => savePhoneNumberStep('+44 20 7946 0018', { ...ada, phoneNumber: '2079460018', country: 'gb' }), phone, undefined],
  ['another number', () => savePhoneNumberStep('+442079460018', { ...ada, phoneNumber: '+12025550143' }), phone, { phoneNumber: '2079460018', country: 'GB' }],
  ['a first address', () => saveEmailStep(' Ada@New.example ', ada), mail, { email: 'ada@new.example' }],
  ['a second address', () => saveEmailStep('ada@new.example', { ...ada, verifiedCredentials: [mail] }), mail, undefined],
])('%s: the service is told only what it does not know, then asked until it has confirmed', async (_, save, credential, sent) => {
  vi.useFakeTimers()
  const confirmed = { ...ada, verifiedCredentials: [credential] }
  service.auth.refreshUser.mockReset().mockResolvedValueOnce(ada).mockResolvedValue(confirmed)
  const saving = save()
  await vi.advanceTimersByTimeAsync(1000)
  expect(await saving).toEqual(confirmed)
  expect(service.auth.updateUser.mock.calls).toEqual(sent ? [[sent]] : [])

  service.auth.refreshUser.mockReset().mockResolvedValue(ada)
  const hanging = expect(save()).rejects.toThrow('verification_pending')
  await vi.advanceTimersByTimeAsync(2000)
  await hanging
  expect(service.auth.refreshUser).toHaveBeenCalledTimes(5)
  vi.useRealTimers()
})
