import { getMe, USER_ME_QUERY_KEY, type UserMe } from '@/api'
import { lateWrite } from '@/api/query-client'
import { endsWithin } from '@/platform/ends-within'
import {
  endKeptSession,
  factsNow,
  getPasscodeBinding,
  isStep,
  lookForPasscode,
  placeFor,
  readWalletPasswordFacts,
  useOnboardingStore,
  type OnboardingRoute,
  type Place,
  type WalletPasswordFacts,
} from '@/session'
import { embeddedWalletSettled, ensureEmbeddedWallet, getManagedWalletPassword, refusesPasswords, type AuthenticatedUser } from '@/wallet'
import { DynamicRequestError } from '@/wallet/dynamic-error'

const TRIES = 5
const RETRY_AFTER_MS = 200
/** A backend that is silent for that long has had its chance. */
const TRIES_END_MS = 5000

/** The backend's record as it is now; null if the backend does not answer. Never fails. */
export async function fetchOnboardingMe(): Promise<UserMe | null> {
  const write = lateWrite()
  const start = Date.now()
  for (let attempt = 0; attempt < TRIES && Date.now() - start < TRIES_END_MS; attempt += 1) {
    try {
      const me = await getMe()
      write(USER_ME_QUERY_KEY, me)
      return me
    } catch {
      await new Promise((resolve) => setTimeout(resolve, RETRY_AFTER_MS))
    }
  }
  return null
}

const WALLET_TAKES_MS = 5000
/** A few slow answers fit in. What the wallet has not said by then stays unknown, and holds nobody up. */
const ANSWERS_END_MS = 10_000

const answerOr = async <T>(unknown: T, answer: Promise<T>): Promise<T> => ((await endsWithin(ANSWERS_END_MS, answer)) ? answer : unknown)

const isTelling = (facts: WalletPasswordFacts) => getPasscodeBinding(facts) !== 'unknown'

/** Right after a sign-in the wallet is still being looked for. */
async function findWalletFacts(user: AuthenticatedUser): Promise<WalletPasswordFacts> {
  const kept = useOnboardingStore.getState().walletPasswordFacts
  if (kept.userId === user.userId && isTelling(kept)) return kept
  const known = { userId: user.userId, isPasswordEncrypted: null, hasManagedWalletPassword: getManagedWalletPassword(user) !== null }
  if (isTelling(known)) return known
  const facts = await answerOr<WalletPasswordFacts>(known, readWalletPasswordFacts(user))
  if (isTelling(facts)) return facts
  await endsWithin(WALLET_TAKES_MS, ensureEmbeddedWallet(null, user.userId)).catch(() => {})
  return answerOr<WalletPasswordFacts>(known, readWalletPasswordFacts(user))
}

/** A password may have been stored that the wallet never took. It counts once the wallet has opened with it. */
async function refusesStoredPassword(user: AuthenticatedUser): Promise<boolean> {
  const stored = getManagedWalletPassword(user)
  if (!stored) return false
  await endsWithin(WALLET_TAKES_MS, embeddedWalletSettled())
  return (await answerOr(null, refusesPasswords([stored]))) === true
}

/** From everything as it is at this moment: a save may have changed any of it. */
async function findPlace(user: AuthenticatedUser): Promise<Place> {
  await lookForPasscode(user.userId)
  // Without an answer the last record counts.
  await fetchOnboardingMe()
  const place = placeFor(factsNow(user))
  if (place !== '/passcode' && place !== 'log in') return place
  // Whoever chose a new passcode for a wallet that opens with their old one could not use it here.
  const facts = await findWalletFacts(user)
  useOnboardingStore.getState().setWalletPasswordFacts({ ...facts, refusesPasscode: await refusesStoredPassword(user) })
  return placeFor(factsNow(user))
}

/** null: home, or the session has ended, since its owner has to log in again. Fails while nobody can tell. */
export async function findStepOrEndSession(user: AuthenticatedUser): Promise<OnboardingRoute> {
  const place = await findPlace(user)
  if (place === 'unknown') throw new DynamicRequestError({ code: 'refreshUserFailed', operation: 'refreshUser', message: 'Our service tells nothing of this person' })
  if (place === 'log in') await endKeptSession()
  return isStep(place) ? place : null
}
