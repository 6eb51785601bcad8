import type { AuthenticatedUser } from './wallet-service-surface'

/** Who is signed in in this browser. Whoever stores one before the app starts is signed in when it opens. */
export type KeptSession = { token: string; user: AuthenticatedUser }

export const SESSION_KEY = 'wallet-service-session'

export function readKeptSession(): KeptSession | null {
  try {
    const session = JSON.parse(localStorage.getItem(SESSION_KEY) ?? 'null') as KeptSession | null
    return session?.token && session.user?.userId ? session : null
  } catch {
    return null
  }
}

export function keepSession(session: KeptSession | null): void {
  if (session) localStorage.setItem(SESSION_KEY, JSON.stringify(session))
  else localStorage.removeItem(SESSION_KEY)
}
