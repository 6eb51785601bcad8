import { SignedOutError } from './client/api-error'

let session = 0

/** Moves when the cache is emptied. What began under another number belongs to somebody who has signed out. */
export const currentSession = (): number => session

export const endSession = (): void => void (session += 1)

/**
 * Fails once the person who waits has signed out, whatever has come of it: what they would do next would be done as the
 * next person. Calls to the backend wait like this by themselves.
 */
export function withinSession<T>(ask: () => Promise<T>): Promise<T> {
  const began = session
  return ask().finally(() => {
    if (began !== session) throw new SignedOutError()
  })
}

/** For what lives outside the cache, and must end with the session as everything in it does. */
export function ofThisSession<T>(make: () => T): () => T {
  let kept = { session, value: make() }
  return () => {
    if (kept.session !== session) kept = { session, value: make() }
    return kept.value
  }
}
