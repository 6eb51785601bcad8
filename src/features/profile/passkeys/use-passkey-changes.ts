import { useRef, useState } from 'react'
import { lateWrite } from '@/api/query-client'
import { confirmOwner } from '@/session'
import { canRemovePasskey, deletePasskey, getPasskeys, refreshDynamicUser, registerPasskeyWithVerification } from '@/wallet'
import { invalidatePasskeys, PASSKEYS_QUERY_KEY } from './use-passkeys'

/** What this page or another device has removed since the list was read would make the last way in look like one of several. */
async function removeUnlessLast(id: string): Promise<'removed' | 'refused'> {
  const write = lateWrite()
  const [user, passkeys] = await Promise.all([refreshDynamicUser(), getPasskeys()])
  write(PASSKEYS_QUERY_KEY, passkeys)
  const isListed = passkeys.some((passkey) => passkey.id === id)
  if (isListed && !(user && canRemovePasskey(user, passkeys.length))) return 'refused'
  await deletePasskey(id)
  return 'removed'
}

async function add(): Promise<'added'> {
  await registerPasskeyWithVerification()
  return 'added'
}

/** One change at a time. Each gives what has come of it, or nothing while another one runs, and fails as the service does. */
export function usePasskeyChanges() {
  const isRunning = useRef(false)
  const [isBusy, setBusy] = useState(false)

  async function alone<T>(change: () => Promise<T>): Promise<T | undefined> {
    if (isRunning.current) return undefined
    isRunning.current = true
    setBusy(true)
    try {
      const outcome = await change()
      await invalidatePasskeys()
      return outcome
    } catch (error) {
      // It may have been made all the same.
      void invalidatePasskeys()
      throw error
    } finally {
      isRunning.current = false
      setBusy(false)
    }
  }

  return {
    isBusy,
    /** A passkey opens the account on any phone, so it needs the owner. */
    add: async () => (confirmOwner() ? alone(add) : undefined),
    remove: (id: string) => alone(() => removeUnlessLast(id)),
  }
}
