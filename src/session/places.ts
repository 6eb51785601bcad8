import type { UserMe } from '@/api'
import { REFERRAL_DISABLED } from '@/platform/feature-flags'
import { hasPasskeyCredential, isPasskeySupported, type AuthenticatedUser } from '@/wallet'
import { getPasscodeOnboardingRoute, type PasscodeRouteContext } from './passcode-route'
import { getSessionSkips, type SessionSkips } from './session-skips'
import { hasVerifiedEmail, hasVerifiedPhone } from './verified-credentials'

/** Who may be where, until home opens: the whole rule. `facts.ts` tells where its facts come from. */

const STEPS = ['/referral-code', '/create-profile', '/passcode', '/passcode-restore', '/add-passkey'] as const

type Step = (typeof STEPS)[number]

/** The next step after a sign-in; null when the person is through. */
export type OnboardingRoute = Step | null

export type Facts = {
  user: AuthenticatedUser
  /** What our service has told of them, if it has. */
  me?: UserMe | null
  skips: SessionSkips
  passcode: PasscodeRouteContext
  /** Not once somebody else may hold the phone: they could take the account with a passcode of their own. */
  mayChoosePasscode: boolean
}

/** 'log in': nobody is signed in, or their session has to end first. */
export type Place = Step | 'home' | 'log in' | 'unknown'

export const isStep = (place: string): place is Step => STEPS.includes(place as Step)

export function placeFor(facts: Facts | null): Place {
  if (!facts) return 'log in'
  const { user, me, skips, passcode, mayChoosePasscode } = facts
  // Only our service knows what they still lack. Whoever has a passcode here has been through all of it.
  if (!me && passcode.localPasscodePresent === false && !passcode.passcodeSaved) return 'unknown'
  const step = getNextOnboardingRoute(user, me, skips, passcode)
  if (step === '/passcode' && !mayChoosePasscode) return 'log in'
  return step ?? 'home'
}

const FOR_EVERYBODY = ['/index', '/plans']
/** They do nothing for whoever is signed in already, and would keep them from their step. */
const SIGN_IN = ['/sign-in', '/verify-code']
/** What is confirmed here opens the account on any phone. */
const NEW_LOGINS = ['/link-email', '/phone-number']

/** Whether a page of the signed-out side opens. No step leads to the other pages, which show and change what is the owner's. */
export function mayOpen(page: string, facts: Facts | null): boolean {
  if (FOR_EVERYBODY.includes(page)) return true
  if (SIGN_IN.includes(page)) return !facts
  const place = placeFor(facts)
  if (isStep(page)) return page === place
  if (!facts?.mayChoosePasscode || !isStep(place)) return false
  return !(NEW_LOGINS.includes(page) && (hasVerifiedEmail(facts.user) || hasVerifiedPhone(facts.user)))
}

/** Without a user there is no step left: callers look for the user first. */
export function getNextOnboardingRoute(
  user: AuthenticatedUser | null | undefined,
  me: UserMe | null | undefined,
  skips: SessionSkips = getSessionSkips(),
  context: PasscodeRouteContext = {},
): OnboardingRoute {
  if (!user) return null
  if (!REFERRAL_DISABLED && me?.referralCodeApplied === false && !skips.referralCodeBound) return '/referral-code'
  if (me && !hasProfile(me)) return '/create-profile'
  const passcodeRoute = getPasscodeOnboardingRoute(user, context)
  if (passcodeRoute) return passcodeRoute
  // A passkey opens the account from anywhere, so nobody else who holds the phone may add one.
  const mayAddPasskey = context.isUnlocked !== false && skips.signUpIntent && !skips.passkey
  if (mayAddPasskey && !hasPasskeyCredential(user) && isPasskeySupported()) return '/add-passkey'
  return null
}

export const isOnboardingComplete = (...situation: Parameters<typeof getNextOnboardingRoute>): boolean => getNextOnboardingRoute(...situation) === null

const hasProfile = ({ firstName, lastName, username }: UserMe) => Boolean((firstName?.trim() || lastName?.trim()) && username)
