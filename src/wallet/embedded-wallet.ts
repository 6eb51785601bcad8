import { logLine } from '@/platform/log'
import { dynamicClient } from './client'
import { waitForDynamicSdkReady } from './sdk-ready'
import { refreshDynamicUser } from './signed-in-user'
import { getSolWallet, unlockSolEmbeddedWallet } from './wallet-unlock'

/** "exists" says that the wallet was found and opened once, not that it is open now: whoever signs unlocks first. */
export type EnsureWalletResult = 'skipped_no_auth' | 'exists' | 'created' | 'unlock_failed'

type Memory = {
  foundFor?: string
  running?: { userId: string; run: Promise<EnsureWalletResult> }
  /** The token with which the last creation was refused. */
  refusedToken?: string | null
}

const LOOK_EVERY_MS = 50

/** Begins anew with each session. A run from before ends into the old one, where it misleads nobody. */
let memory: Memory = {}
const forget = () => void (memory = {})

dynamicClient.auth.on('loggedOut', forget)
dynamicClient.sdk.on('loadedChanged', (loaded) => {
  if (!loaded) forget()
})

/** Finds, opens or creates the person's one wallet. Whoever asks for the same person meanwhile shares the run. */
export async function ensureEmbeddedWallet(password?: string | null, userId?: string | null): Promise<EnsureWalletResult> {
  await waitForDynamicSdkReady()
  const person = userId || dynamicClient.auth.authenticatedUser?.userId
  if (!person) return 'skipped_no_auth'
  if (person === memory.foundFor) return 'exists'
  if (person === memory.running?.userId) return memory.running.run

  const mine = memory
  const running = { userId: person, run: findOrCreate(password) }
  mine.running = running
  try {
    const result = await running.run
    if (result !== 'unlock_failed') mine.foundFor = person
    return result
  } catch (error) {
    mine.refusedToken = dynamicClient.auth.token
    throw error
  } finally {
    if (mine.running === running) mine.running = undefined
  }
}

/** A refused creation renews the token itself. That one is no reason to try again, or the tries would never end. */
export const wasWalletRefusedWith = (token: string): boolean => token === memory.refusedToken

/** Resolves once nobody is looking for the wallet. A run that the service took with it counts as ended. */
export async function embeddedWalletSettled(): Promise<void> {
  while (memory.running) await new Promise((resolve) => setTimeout(resolve, LOOK_EVERY_MS))
}

async function isThere(): Promise<boolean> {
  const { embedded } = dynamicClient.wallets
  if (embedded.hasWallet || getSolWallet()) return true
  return Boolean(await embedded.getWallet().catch(() => null))
}

const unlocked = async (password?: string | null) => ((await unlockSolEmbeddedWallet(password)) === 'ok' ? 'exists' : 'unlock_failed')

async function findOrCreate(password?: string | null): Promise<EnsureWalletResult> {
  if (await isThere()) return unlocked(password)
  try {
    await dynamicClient.wallets.embedded.createWallet({ chain: 'Sol' })
  } catch (refusal) {
    await refreshDynamicUser()
    if (!(await isThere())) throw refusal
    // Another device of the person was faster.
    logLine('[wallet] createWallet raced an existing wallet → exists')
    return unlocked(password)
  }
  await refreshDynamicUser()
  return 'created'
}
