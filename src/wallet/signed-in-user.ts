import { nextAuthEvent } from './auth-event'
import { callDynamic } from './call-dynamic'
import { dynamicClient, type AuthenticatedUser } from './client'

const TRIES = 5
const FIRST_WAIT_MS = 200
const LONGEST_EVENT_MS = 500

export const refreshDynamicUser = (): Promise<AuthenticatedUser | null> => callDynamic('refreshUser', () => dynamicClient.auth.refreshUser())

const READS = 5
const READ_EVERY_MS = 250

/** The service takes a moment to show what a code has just confirmed. Null: it has not shown it. */
export async function refreshUntilShown(isShown: (user: AuthenticatedUser | null) => boolean): Promise<AuthenticatedUser | null> {
  for (let read = 0; read < READS; read += 1) {
    const user = await refreshDynamicUser()
    if (isShown(user)) return user
    await new Promise((resolve) => setTimeout(resolve, READ_EVERY_MS))
  }
  return null
}

/** The token comes first, the person a little later. Gives whoever is there once the tries are used up. */
export async function resolveAuthenticatedUser(user?: AuthenticatedUser | null): Promise<AuthenticatedUser | null> {
  if (user) return user
  // Mostly they come without being asked for, and asking renews the session.
  if (dynamicClient.auth.token && !dynamicClient.auth.authenticatedUser) await nextAuthEvent('authenticatedUserChanged', FIRST_WAIT_MS)
  if (dynamicClient.auth.authenticatedUser) return dynamicClient.auth.authenticatedUser
  for (let attempt = 0; attempt < TRIES; attempt += 1) {
    try {
      const refreshed = await refreshDynamicUser()
      if (refreshed) return refreshed
    } catch (error) {
      if (attempt === TRIES - 1) throw error
    }
    if (!dynamicClient.auth.token) break
    await nextAuthEvent('authenticatedUserChanged', FIRST_WAIT_MS * 2 ** attempt)
    if (dynamicClient.auth.authenticatedUser) break
  }
  return dynamicClient.auth.authenticatedUser
}

/** The last step of a sign-in that the app waits for: whoever goes on earlier finds nobody. */
export async function completeSignIn(): Promise<AuthenticatedUser | null> {
  const user = await resolveAuthenticatedUser(dynamicClient.auth.authenticatedUser)
  if (user && !dynamicClient.auth.authenticatedUser) await nextAuthEvent('authenticatedUserChanged', LONGEST_EVENT_MS)
  void hideScreensAskingForMore()
  return user
}

/** The service would like to ask for a profile of its own. */
export async function hideScreensAskingForMore(): Promise<void> {
  if (!dynamicClient.auth.token) return
  const { auth, userProfile } = dynamicClient.ui
  await Promise.allSettled([auth, userProfile].map(async (screen) => screen.hide()))
}
