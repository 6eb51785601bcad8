let session = 0

/** Moves when the cache is emptied. What began under another number belongs to somebody who has signed out. */
export const currentSession = (): number => session

export const endSession = (): void => void (session += 1)
