import { useState } from 'react'
import type { useDynamicErrorToast } from '@/failures'
import { confirmOwner } from '@/session'
import { dynamicClient, refreshUntilShown, type AuthenticatedUser } from '@/wallet'

type ContactChange = {
  /** The new address or number. */
  identifier: string
  /** Tells whether the service has sent a code there, without which nothing changes. */
  request: () => Promise<boolean>
}

export type ChangeResult = 'otp' | 'complete'

/** Codes that fail are told by their form. */
export type ErrorToast = Pick<ReturnType<typeof useDynamicErrorToast>, 'showMessage' | 'showError'>

type ContactChangeOptions = {
  verify: (code: string) => Promise<unknown>
  /** What the service shows of somebody, written as identifiers are. */
  contactOf: (user: AuthenticatedUser) => string | null
  /** The service shows the new one. */
  onShown?: () => unknown
  toast: ErrorToast
}

/** What changing an address and changing a number have in common: a request, and mostly a code. */
export function useContactChange({ verify, contactOf, onShown, toast }: ContactChangeOptions) {
  const [waiting, setWaiting] = useState<ContactChange | null>(null)
  const [isSubmitting, setSubmitting] = useState(false)

  /** The change holds already, so nobody waits for this. */
  const follow = async (identifier: string) => {
    const isShown = (user: AuthenticatedUser | null) => user !== null && contactOf(user) === identifier
    if (!isShown(dynamicClient.auth.authenticatedUser)) await refreshUntilShown(isShown).catch(() => {})
    onShown?.()
  }
  const request = async (change: ContactChange): Promise<ChangeResult> => {
    if (await change.request()) return 'otp'
    void follow(change.identifier)
    return 'complete'
  }

  return {
    /** Set while the code for it is awaited. */
    identifier: waiting?.identifier,
    isSubmitting,
    /** Whoever signs in with the new one has the account, so it needs the owner. */
    async send(change: ContactChange): Promise<ChangeResult | 'error' | 'not unlocked'> {
      if (!confirmOwner()) return 'not unlocked'
      setSubmitting(true)
      try {
        const result = await request(change)
        if (result === 'otp') setWaiting(change)
        return result
      } catch (failure) {
        toast.showError(failure)
        return 'error'
      } finally {
        setSubmitting(false)
      }
    },
    async verifyOtp(code: string): Promise<void> {
      await verify(code)
      if (waiting) void follow(waiting.identifier)
    },
    /** Asks for the change anew. The service may want no code any more. */
    resendOtp: async (): Promise<ChangeResult> => (waiting ? request(waiting) : 'otp'),
    reset: () => setWaiting(null),
  }
}
