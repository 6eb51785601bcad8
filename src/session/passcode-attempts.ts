import { logWarning } from '@/platform/log'
import { deleteItem, ONLY_WHILE_UNLOCKED, readItem, writeItem } from '@/platform/secure-storage'

const ATTEMPTS = 'auth-passcode-attempts'

/** Wrong passcodes in a row. Neither a restart nor a sign-out forgets them. */
export async function getFailedPasscodeAttempts(): Promise<number> {
  try {
    const count = parseInt((await readItem(ATTEMPTS, ONLY_WHILE_UNLOCKED)) ?? '', 10)
    return count > 0 ? count : 0
  } catch (error) {
    logWarning('[passcode] attempt read failed', error)
    return 0
  }
}

/** Gives the new count, which holds for this once even if it cannot be kept. */
export async function registerFailedPasscodeAttempt(): Promise<number> {
  const count = (await getFailedPasscodeAttempts()) + 1
  await writeItem(ATTEMPTS, String(count), ONLY_WHILE_UNLOCKED).catch((error) => logWarning('[passcode] attempt write failed', error))
  return count
}

export const clearFailedPasscodeAttempts = (): Promise<void> =>
  deleteItem(ATTEMPTS, ONLY_WHILE_UNLOCKED).catch((error) => logWarning('[passcode] attempt clear failed', error))
