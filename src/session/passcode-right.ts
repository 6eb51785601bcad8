import { onAppStateChange } from '@/platform/app-state'
import { stopwatch } from '@/platform/steady-clock'
import { dynamicClient, hasTriedToSignIn } from '@/wallet'
import { AUTO_LOCK_MS } from './auto-lock-key'
import { personalStore } from './personal-store'

type Signs = {
  /** What the last sign since the sign-in says: a finished profile, or a long absence. */
  mayChoose?: boolean
  /** Set while the app is away. */
  sinceLeft?: () => number
}

const useSigns = personalStore<Signs>('passcode right', {})

const answerFrom = ({ mayChoose }: Signs) => mayChoose ?? hasTriedToSignIn()

/**
 * Whether whoever holds the phone may choose a new passcode, and with it the account. They may right after a sign-in or once
 * they have finished their profile, and no more after a new start of the app or a long absence.
 */
export const mayChoosePasscode = (): boolean => answerFrom(useSigns.getState())

export const useMayChoosePasscode = (): boolean => useSigns(answerFrom)

export const noteFinishedProfile = (): void => useSigns.setState({ mayChoose: true })

/** Nobody loses an account while they look for their code, or sign in on a provider's page. */
const sinceNoSession = () => 0

onAppStateChange((state) => {
  const { sinceLeft } = useSigns.getState()
  if (state !== 'active') return useSigns.setState({ sinceLeft: sinceLeft ?? (dynamicClient.auth.token ? stopwatch() : sinceNoSession) })
  const wasLong = sinceLeft !== undefined && sinceLeft() >= AUTO_LOCK_MS['5min']
  useSigns.setState({ sinceLeft: undefined, ...(wasLong && { mayChoose: false }) })
})
