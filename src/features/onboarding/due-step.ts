import { onSessionEnd, type OnboardingRoute } from '@/session'
import { dynamicClient, resolveAuthenticatedUser } from '@/wallet'
import { findNextStep } from './next-step'

const STEPS = ['/referral-code', '/create-profile', '/passcode', '/passcode-restore', '/add-passkey']

/** What the app has just found out, for the page that it opens with it. It counts once. */
let found: { userId: string; step: OnboardingRoute } | null = null
onSessionEnd('due step', () => void (found = null))

/** The step that is due for a person, whose page may then open without another look. */
export async function findDueStep(user: Parameters<typeof findNextStep>[0]): Promise<OnboardingRoute> {
  const step = await findNextStep(user)
  found = { userId: user.userId, step }
  return step
}

const fits = (path: string, step: OnboardingRoute) => step !== null && (step === path || !STEPS.includes(path))

export function isJustFound(path: string): boolean {
  const mayOpen = found !== null && found.userId === dynamicClient.auth.authenticatedUser?.userId && fits(path, found.step)
  if (mayOpen) found = null
  return mayOpen
}

/** A step is for whom it is due, any other page for whoever has a step left. Nobody else may change anything there. */
export async function mayOpen(path: string): Promise<boolean> {
  if (!dynamicClient.auth.token) return false
  const user = await resolveAuthenticatedUser(dynamicClient.auth.authenticatedUser)
  return user ? fits(path, await findNextStep(user)) : false
}
