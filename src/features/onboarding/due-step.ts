import { mayChoosePasscode, onSessionEnd, type OnboardingRoute } from '@/session'
import { dynamicClient, resolveAuthenticatedUser, type AuthenticatedUser } from '@/wallet'
import { findStepOrEndSession } from './next-step'
import { hasVerifiedEmail, hasVerifiedPhone } from './verified-credentials'

const STEPS = ['/referral-code', '/create-profile', '/passcode', '/passcode-restore', '/add-passkey']

/** What is confirmed on these pages opens the account on any phone, so they are for somebody who has just come in and has neither. */
const NEW_LOGINS = ['/link-email', '/phone-number']

/** These close once nobody may choose a passcode any more. */
export const needsPasscodeRight = (path: string): boolean => path === '/passcode' || NEW_LOGINS.includes(path)

const isBarred = (path: string, user: AuthenticatedUser | null) => NEW_LOGINS.includes(path) && (!mayChoosePasscode() || hasVerifiedEmail(user) || hasVerifiedPhone(user))

/** What the app has just found out, for the page that it opens with it. It counts once. */
let found: { userId: string; step: OnboardingRoute } | null = null
/** Pages that share one route file are steps of one flow, which asks once and not at each step. */
let entered: { userId: string; path: string } | null = null

const forget = () => void (found = entered = null)
onSessionEnd('due step', forget)

/** The step that is due for a person, whose page may then open without another look. */
export async function findDueStepOrEndSession(user: Parameters<typeof findStepOrEndSession>[0]): Promise<OnboardingRoute> {
  const step = await findStepOrEndSession(user)
  forget()
  found = { userId: user.userId, step }
  return step
}

const fits = (path: string, step: OnboardingRoute) => step !== null && (step === path || !STEPS.includes(path))

export function isJustFound(path: string): boolean {
  const user = dynamicClient.auth.authenticatedUser
  if (isBarred(path, user)) return false
  const userId = user?.userId
  if (entered?.userId === userId && entered?.path === path) return true
  // After a long absence the session is about to end, and a page found before it would still change the account.
  const isStillDue = found?.step !== '/passcode' || mayChoosePasscode()
  const mayOpen = found !== null && found.userId === userId && isStillDue && fits(path, found.step)
  if (mayOpen) found = null
  return mayOpen
}

/** A step is for whom it is due, any other page for whoever has a step left. Nobody else may change anything there. */
export async function mayOpen(path: string): Promise<boolean> {
  if (!dynamicClient.auth.token) return false
  const user = await resolveAuthenticatedUser(dynamicClient.auth.authenticatedUser)
  const may = user !== null && !isBarred(path, user) && fits(path, await findStepOrEndSession(user))
  if (may && path.endsWith('/[step]')) entered = { userId: user.userId, path }
  return may
}
