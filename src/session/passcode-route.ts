import { logLine } from '@/platform/log'
import type { AuthenticatedUser } from '@/wallet'
import { hasPasscodeInProfile } from './passcode-check'
import { getPasscodeBinding, getPasscodeStep, UNRESOLVED_WALLET_FACTS, type WalletPasswordFacts } from './passcode-policy'

/** What is not known counts as present. */
export type PasscodeRouteContext = {
  localPasscodePresent?: boolean | null
  passcodeSaved?: boolean
  wallet?: WalletPasswordFacts
  /** Whether the passcode has been chosen or given since the app was opened. */
  isUnlocked?: boolean
}

const PASSCODE_ROUTES = { create: '/passcode', 'enter-existing': '/passcode-restore', none: null } as const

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
