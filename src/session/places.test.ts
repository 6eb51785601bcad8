// @vitest-environment jsdom
import { expect, test, vi } from 'vitest'
import type { UserMe } from '@/api'
import { getPasscodeAttemptBackoffMs, getPasscodeStep, type PasscodeStep, type WalletPasswordFacts } from './passcode-policy'
import type { PasscodeRouteContext } from './passcode-route'
import { getNextOnboardingRoute, isOnboardingComplete, mayOpen, placeFor, type Facts, type OnboardingRoute, type Place } from './places'
import { getSessionSkips, type SessionSkips } from './session-skips'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))
vi.mock('@/platform/log', () => ({ logLine: () => {}, logWarning: () => {} }))

const wallet = (isPasswordEncrypted: boolean | null, hasManagedWalletPassword = false): WalletPasswordFacts => ({ isPasswordEncrypted, hasManagedWalletPassword })

test.each<[PasscodeStep, string, WalletPasswordFacts, boolean, boolean]>([
  ['enter-existing', 'a wallet locked with the passcode', wallet(true), false, false],
  ['none', 'the same with a passcode here', wallet(true), true, false],
  ['create', 'a wallet with a password of its own', wallet(true, true), false, true],
  ['create', 'a wallet without a password', wallet(false), false, true],
  ['enter-existing', 'an unknown wallet, and a passcode of an earlier version', wallet(null), false, true],
  ['create', 'an unknown wallet', wallet(null), false, false],
])('%s: %s', (step, _, facts, hasLocalPasscode, hasProfileVerifier) => {
  expect(getPasscodeStep({ wallet: facts, hasLocalPasscode, hasProfileVerifier, passcodeSavedThisSession: false })).toBe(step)
  expect(getPasscodeStep({ wallet: facts, hasLocalPasscode, hasProfileVerifier, passcodeSavedThisSession: true })).toBe('none')
})

test('the keypad rests longer with each wrong passcode from the third on', () => {
  expect([0, 2, 3, 4, 5, 6, 50].map(getPasscodeAttemptBackoffMs)).toEqual([0, 0, 5000, 15000, 30000, 60000, 60000])
})

const ada = { userId: 'ada' }
const through: UserMe = { firstName: 'Ada', username: 'ada', referralCodeApplied: true }
const newcomer: UserMe = { referralCodeApplied: false }
const signsUp = { signUpIntent: true }
const noPasscode = { localPasscodePresent: false }

test.each<[OnboardingRoute, string, UserMe | null, Partial<SessionSkips>, PasscodeRouteContext | undefined]>([
  ['/referral-code', 'a newcomer', newcomer, signsUp, noPasscode],
  ['/create-profile', 'an accepted code that the record does not show yet', newcomer, { ...signsUp, referralCodeBound: true }, noPasscode],
  ['/create-profile', 'blank names', { ...through, firstName: ' ', lastName: '' }, {}, undefined],
  ['/create-profile', 'no tag', { ...through, username: '' }, {}, undefined],
  ['/passcode', 'a profile, and no passcode here', through, signsUp, noPasscode],
  ['/passcode-restore', 'a wallet locked with the passcode', through, {}, { ...noPasscode, wallet: { ...wallet(true), userId: 'ada' } }],
  ['/passcode', 'facts about the last person’s wallet', through, {}, { ...noPasscode, wallet: { ...wallet(true), userId: 'bob' } }],
  ['/add-passkey', 'only the passkey left', through, signsUp, undefined],
  [null, 'a passkey that somebody would add without the passcode', through, signsUp, { isUnlocked: false }],
  [null, 'a skipped passkey', through, { ...signsUp, passkey: true }, undefined],
  [null, 'somebody who comes back', { ...through, firstName: undefined, lastName: 'Berg', referralCodeApplied: undefined }, {}, undefined],
  [null, 'no record to be had', null, {}, undefined],
  [null, 'a passcode nobody could look up', through, {}, { localPasscodePresent: null }],
])('%s comes next: %s', (route, _, me, skips, context) => {
  const situation = [ada, me, { ...getSessionSkips(), ...skips }, context] as const
  expect([getNextOnboardingRoute(...situation), isOnboardingComplete(...situation)]).toEqual([route, route === null])
})

/** Ada logs in on a new phone. */
const logsIn: Facts = { user: ada, me: through, skips: getSessionSkips(), passcode: noPasscode, mayChoosePasscode: true }
const hasPasscode = { localPasscodePresent: true }
const oldWallet = { ...noPasscode, wallet: wallet(true) }

test.each<[Place, string, Partial<Facts> | null]>([
  ['log in', 'nobody is there', null],
  ['/passcode', 'somebody has just logged in', {}],
  ['log in', 'somebody else may hold the phone by now', { mayChoosePasscode: false }],
  ['/passcode-restore', 'the same, where only the owner’s earlier passcode helps', { mayChoosePasscode: false, passcode: oldWallet }],
  ['/referral-code', 'somebody has waited for their access code since', { mayChoosePasscode: false, me: newcomer }],
  ['unknown', 'our service tells nothing', { me: undefined }],
  ['unknown', 'our service tells nothing, and the wallet is an old one', { me: undefined, passcode: oldWallet }],
  ['home', 'our service tells nothing of somebody with a passcode here', { me: undefined, mayChoosePasscode: false, passcode: hasPasscode }],
  ['home', 'everything is done', { mayChoosePasscode: false, passcode: hasPasscode }],
])('the place is %s: %s', (place, _, facts) => {
  expect(placeFor(facts && { ...logsIn, ...facts })).toBe(place)
})

const pages = ['/plans', '/sign-in', '/verify-code', '/passcode', '/passcode-restore', '/add-passkey', '/home-address', '/kyc/[step]', '/link-email', '/phone-number']
const withAddress = { ...ada, verifiedCredentials: [{ id: 'c', format: 'email', email: 'ada@ulvera.example' }] } as const

test.each<[string, Partial<Facts> | null, string[]]>([
  ['nobody', null, ['/plans', '/sign-in', '/verify-code']],
  ['somebody who is through', { passcode: hasPasscode }, ['/plans']],
  ['somebody of whom our service tells nothing', { me: undefined }, ['/plans']],
  ['whoever has just logged in by a passkey', {}, ['/plans', '/passcode', '/home-address', '/kyc/[step]', '/link-email', '/phone-number']],
  ['whoever has a confirmed address', { user: withAddress as never }, ['/plans', '/passcode', '/home-address', '/kyc/[step]']],
  ['whoever may hold the phone by now', { mayChoosePasscode: false }, ['/plans']],
  ['whoever may hold the phone of somebody with an old wallet', { mayChoosePasscode: false, passcode: oldWallet }, ['/plans', '/passcode-restore']],
])('the pages that open for %s', (_, facts, open) => {
  expect(pages.filter((page) => mayOpen(page, facts && { ...logsIn, ...facts }))).toEqual(open)
})
