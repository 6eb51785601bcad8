import type { UserMe } from '@/api'
import { REFERRAL_DISABLED } from '@/platform/feature-flags'
import { logLine } from '@/platform/log'
import { hasPasskeyCredential, isPasskeySupported, type AuthenticatedUser } from '@/wallet'
import { hasPasscodeInProfile } from './passcode-check'
import { getPasscodeBinding, getPasscodeStep, UNRESOLVED_WALLET_FACTS, type WalletPasswordFacts } from './passcode-policy'
import { getSessionSkips, type SessionSkips } from './session-skips'

/** The next step after a sign-in; null when the person is through. */
export type OnboardingRoute = '/referral-code' | '/create-profile' | '/passcode' | '/passcode-restore' | '/add-passkey' | null

/** What is not known counts as present. */
export type PasscodeRouteContext = {
  localPasscodePresent?: boolean | null
  passcodeSaved?: boolean
  wallet?: WalletPasswordFacts
  /** Whether the passcode has been chosen or given since the app was opened. */
  isUnlocked?: boolean
}

const PASSCODE_ROUTES = { create: '/passcode', 'enter-existing': '/passcode-restore', none: null } as const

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

let lastLogged = ''

export function getPasscodeOnboardingRoute(user: AuthenticatedUser, context: PasscodeRouteContext = {}): '/passcode' | '/passcode-restore' | null {
  const { localPasscodePresent = null, passcodeSaved = false } = context
  const wallet = factsAbout(user, context.wallet)
  const hasProfileVerifier = hasPasscodeInProfile(user)
  const step = getPasscodeStep({ passcodeSavedThisSession: passcodeSaved, wallet, hasLocalPasscode: localPasscodePresent !== false, hasProfileVerifier })
  const route = PASSCODE_ROUTES[step]
  const record = { route, hasProfilePasscode: hasProfileVerifier, localPasscodePresent, passcodeSaved, binding: getPasscodeBinding(wallet) }
  const text = JSON.stringify(record)
  if (text !== lastLogged) logLine('[onb] passcode route', record)
  lastLogged = text
  return route
}

/** The facts outlive a sign-out, and the next person's wallet may be another kind. */
const factsAbout = ({ userId }: AuthenticatedUser, facts = UNRESOLVED_WALLET_FACTS) => (facts.userId && facts.userId !== userId ? UNRESOLVED_WALLET_FACTS : facts)
