import { lostAfter, REQUEST_LOST_AFTER_MS } from '@/platform/http'
import { nextWalletList } from './auth-event'
import { callDynamic } from './call-dynamic'
import { dynamicClient } from './client'
import { getSolWallet, type Wallet } from './wallet-unlock'

/** For the person's record and the list that follows it. */
const LONGEST_SEARCH_MS = 10_000

/**
 * One lost answer at the start leaves the list of wallets empty. So before anybody says that there is none, the service
 * loads it once more, as it does whenever it reads the person's record. Fails where it cannot tell.
 */
export async function findWalletForPayment(): Promise<Wallet | undefined> {
  const known = getSolWallet()
  if (known) return known
  const { auth } = dynamicClient
  const owner = auth.authenticatedUser?.userId
  await callDynamic('findWallet', () => {
    const listed = nextWalletList(REQUEST_LOST_AFTER_MS)
    return lostAfter(LONGEST_SEARCH_MS, Promise.race([listed, auth.refreshUser().then(() => listed)]))
  })
  // It may be the next person's by now.
  return auth.authenticatedUser?.userId === owner ? getSolWallet() : undefined
}
