import { lostAfter } from '@/platform/http'
import { logWarning } from '@/platform/log'
import { deleteItem, ONLY_WHILE_UNLOCKED, readItem, writeItem } from '@/platform/secure-storage'

const ATTEMPTS = 'auth-passcode-attempts'

const ANSWERS_WITHIN_MS = 2000

/** From there on the keypad rests the longest. */
const UNCOUNTED = 6

/** What the storage may not have kept, or may not tell. */
let remembered = 0

/** A storage that says nothing is like one that refuses. */
const inTime = <T>(answer: Promise<T>): Promise<T> => lostAfter(ANSWERS_WITHIN_MS, answer)

/** Wrong passcodes in a row. Neither a restart nor a sign-out forgets them. */
export async function getFailedPasscodeAttempts(): Promise<number> {
  try {
    const kept = parseInt((await inTime(readItem(ATTEMPTS, ONLY_WHILE_UNLOCKED))) ?? '', 10)
    return Math.max(remembered, kept || 0)
  } catch (error) {
    // A phone that is just being locked refuses it, too.
    logWarning('[passcode] attempt read failed', error)
    return remembered
  }
}

/** Gives the new count. Where it cannot be kept, a restart would spare the wait, so it is the longest. */
export async function registerFailedPasscodeAttempt(): Promise<number> {
  remembered = (await getFailedPasscodeAttempts()) + 1
  try {
    await inTime(writeItem(ATTEMPTS, String(remembered), ONLY_WHILE_UNLOCKED))
  } catch (error) {
    logWarning('[passcode] attempt write failed', error)
    remembered = Math.max(remembered, UNCOUNTED)
  }
  return remembered
}

export async function clearFailedPasscodeAttempts(): Promise<void> {
  remembered = 0
  await inTime(deleteItem(ATTEMPTS, ONLY_WHILE_UNLOCKED)).catch((error) => logWarning('[passcode] attempt clear failed', error))
}
