import { dynamicClient } from '@/wallet/client'
import { readFailedAgain } from '../query-client'

let isAwaited = false

dynamicClient.auth.on('tokenChanged', (token) => {
  if (!token || !isAwaited) return
  isAwaited = false
  void readFailedAgain()
})

/**
 * For a call that fails only because the token is late: what could not be read is read again once there is another one
 * than `triedWith`. No other token may have that effect, since each refused read brings a new one.
 */
export function readAgainWithNextToken(triedWith?: string): void {
  const hasCome = (dynamicClient.auth.token || undefined) !== triedWith
  // By then the call has failed.
  if (hasCome) setTimeout(() => void readFailedAgain())
  else isAwaited = true
}
