// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest'
import { phone } from '@/testing/phone'
import { service } from '@/wallet/fake-wallet-service'
import { isBiometricEnabledLocally } from './biometric-choice'
import * as passcode from './device-passcode'
import { useOnboardingStore } from './onboarding-store'
import { getFailedPasscodeAttempts, registerFailedPasscodeAttempt } from './passcode-attempts'
import { buildPasscodeProfileValue, verifyPasscodeForUnlock } from './passcode-check'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))

const { secureStorage: storage, documents } = phone()

type Items = { passcode?: string; present?: string; owner?: string; biometric?: string }
const KEYS = { passcode: 'auth-passcode', present: 'auth-passcode-present', owner: 'auth-passcode-owner', biometric: 'auth-biometric-enabled' }
const kept = (key: string) => JSON.parse(localStorage.getItem(`secure/${key}`) ?? 'null') as { value: string; options: object | null } | null

function keep(items: Items): void {
  for (const [name, value] of Object.entries(items)) localStorage.setItem(`secure/${KEYS[name as keyof Items]}`, JSON.stringify({ value, options: null }))
}

const items = (): Items => Object.fromEntries(Object.entries(KEYS).flatMap(([name, key]) => (kept(key) ? [[name, kept(key)!.value]] : [])))

const ADAS = { passcode: '111111', present: '2', owner: 'ada' }

beforeEach(() => {
  storage.refuses = storage.hangs = ''
  Object.keys(localStorage)
    .filter((key) => key.startsWith('secure/'))
    .forEach((key) => localStorage.removeItem(key))
  service.setUser({ userId: 'ada' })
})

// First: a process looks for a fresh install once.
test('after a reinstall the first look wipes what the device has kept, and no later one does', async () => {
  keep({ ...ADAS, biometric: 'true' })
  await registerFailedPasscodeAttempt()
  const looks = [passcode.hasLocalPasscode('ada'), passcode.hasLocalPasscode(), passcode.reconcilePasscodeOwner('ada')]
  expect((await Promise.all(looks)).slice(0, 2)).toEqual([false, false])
  expect(items()).toEqual({})
  expect(await getFailedPasscodeAttempts()).toBe(0)
  keep(ADAS)
  localStorage.removeItem('documents/install-marker')
  expect(await passcode.hasLocalPasscode('ada')).toBe(true)
})

test('nothing is wiped where the marker file cannot be made', async () => {
  documents.refuses = true
  const wipe = vi.fn()
  const { wipePasscodeOnFreshInstall } = (await import(/* @vite-ignore */ `./fresh-install?${'again'}`)) as typeof import('./fresh-install')
  await wipePasscodeOnFreshInstall(wipe)
  documents.refuses = false
  await wipePasscodeOnFreshInstall(wipe)
  expect(wipe).not.toHaveBeenCalled()
})

test.each<[string, Items, string, string, boolean, Items]>([
  ['one’s own', ADAS, 'ada', 'ada', true, ADAS],
  ['somebody else’s goes, with the biometric choice', { ...ADAS, biometric: 'true' }, 'bob', 'bob', false, {}],
  ['asked late for somebody who has gone', ADAS, 'ada', 'bob', true, ADAS],
  ['nobody’s', { passcode: '1', present: '2' }, 'ada', 'ada', true, { passcode: '1', present: '2' }],
  ['without a marker', { passcode: '1' }, 'ada', 'ada', true, { passcode: '1', present: '1' }],
  ['none', {}, 'ada', 'ada', false, {}],
])('a passcode on the device: %s', async (_, before, live, asked, isPresent, after) => {
  service.setUser({ userId: live })
  keep(before)
  expect(await passcode.hasLocalPasscode(asked)).toBe(isPresent)
  expect(items()).toEqual(after)
})

test.each<[string, Items, string, string, string, Items]>([
  ['keeps one’s own', ADAS, 'ada', 'ada', '', ADAS],
  ['wipes somebody else’s', { ...ADAS, biometric: 'true' }, 'bob', 'bob', '', {}],
  ['gives nobody’s to whoever is there', { passcode: '1', present: '2' }, 'ada', 'ada', '', { passcode: '1', present: '2', owner: 'ada' }],
  ['leaves the next person’s alone', { ...ADAS, owner: 'bob' }, 'bob', 'ada', '', { ...ADAS, owner: 'bob' }],
  ['does not take one whose owner cannot be read', ADAS, 'bob', 'bob', KEYS.owner, ADAS],
])('the look for the owner %s', async (_, before, live, asked, refuses, after) => {
  service.setUser({ userId: live })
  keep(before)
  storage.refuses = refuses
  await passcode.reconcilePasscodeOwner(asked)
  expect(items()).toEqual(after)
})

test('a look that fails counts as present and leaves no marker', async () => {
  keep({ passcode: '1' })
  storage.refuses = KEYS.passcode
  expect(await passcode.hasLocalPasscode()).toBe(true)
  expect(items()).toEqual({ passcode: '1' })
})

test('an item whose reading may open a prompt is read by nobody until the passcode has been typed', async () => {
  keep({ passcode: '1', biometric: 'true' })
  storage.hangs = KEYS.passcode
  expect(await passcode.hasLocalPasscode('ada')).toBe(true)
  expect(await passcode.getPasscodeForBoot('ada')).toBeNull()
  storage.hangs = ''
  await passcode.persistVerifiedPasscode('1', { userId: 'ada' })
  expect(await passcode.getPasscodeForBoot('ada')).toBe('1')
})

test.each([KEYS.passcode, KEYS.present, KEYS.biometric, '*'])('the wallet’s start gets an answer when %s cannot be read', async (refuses) => {
  keep(ADAS)
  storage.refuses = refuses
  expect(await passcode.getPasscodeForBoot('ada')).toBeNull()
})

test.each([
  [KEYS.passcode, false, {}],
  [KEYS.present, false, { passcode: '1' }],
  [KEYS.owner, true, { passcode: '1', present: '2' }],
])('a save while %s is refused', async (refuses, isSaved, after) => {
  const { passcodeVersion } = useOnboardingStore.getState()
  storage.refuses = refuses
  await (isSaved ? passcode.savePasscodeLocally('1', 'ada') : expect(passcode.savePasscodeLocally('1', 'ada')).rejects.toThrow())
  expect(items()).toEqual(after)
  expect(useOnboardingStore.getState().passcodeVersion).toBe(passcodeVersion + Number(isSaved))
})

test('only the biometric choice may leave the device', async () => {
  await passcode.savePasscodeLocally('1', 'ada')
  await registerFailedPasscodeAttempt()
  const onlyHere = { keychainAccessible: 6 }
  expect(['passcode', 'passcode-present', 'passcode-owner', 'passcode-attempts'].map((key) => kept(`auth-${key}`)?.options)).toEqual(Array(4).fill(onlyHere))
})

test.each(Object.values(KEYS))('a wipe cut off at %s leaves no lock that nothing opens', async (refuses) => {
  keep({ ...ADAS, biometric: 'true' })
  storage.refuses = refuses
  await expect(passcode.forgetPasscode()).rejects.toThrow()
  storage.refuses = ''
  expect(await passcode.hasLocalPasscode('ada')).toBe((await passcode.getPasscodeLocally()) !== null)
  service.setUser({ userId: 'bob' })
  await passcode.reconcilePasscodeOwner('bob')
  expect(await isBiometricEnabledLocally()).toBe(false)
})

test('the last person’s passcode, still there because the storage refused at the sign-in, does not open the next one’s app', async () => {
  keep(ADAS)
  service.setUser({ userId: 'bob' })
  expect(await verifyPasscodeForUnlock('111111', { userId: 'bob' })).toBe(false)
})

test('what an earlier version left in the profile lets its passcode in, and no other', async () => {
  const verifier = '0xc3a80755d218732984bea6639e885ddb080992d976b00d678688001333717691'
  expect(buildPasscodeProfileValue('123456', 'ada')).toBe(verifier)
  const user = { userId: 'ada', metadata: { passcode: verifier } }
  expect(await verifyPasscodeForUnlock('123456', user)).toBe(true)
  expect(await verifyPasscodeForUnlock('123457', user)).toBe(false)
  expect(await verifyPasscodeForUnlock('123456')).toBe(false)
  expect(await verifyPasscodeForUnlock('', { userId: 'ada' })).toBe(false)
})
