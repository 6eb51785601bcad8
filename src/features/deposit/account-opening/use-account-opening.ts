import { use, useEffect, useEffectEvent } from 'react'
import { resolveFiatEndorsementGate, type VirtualAccount, type VirtualAccountRequest } from '@/api'
import { useDynamicErrorToast } from '@/failures'
import { useAppLockStore } from '@/session'
import { PageInFront } from '@/ui'
import { OpeningContext } from './AccountOpening'

/** An approval without which no account of this kind is opened. */
export type NeededEndorsement = { schema: string; code: string }

type Outcome = { onOpened: (account: VirtualAccount) => void; onEndorsementNeeded: (needed: NeededEndorsement) => void }

/** Opens an account, one at a time. Its end waits until it can be seen. Any failure but a missing endorsement shows as a toast. */
export function useAccountOpening({ onOpened, onEndorsementNeeded }: Outcome) {
  const { mutate, isIdle, isPending, data, error, variables, reset } = use(OpeningContext)!
  const errorToast = useDynamicErrorToast()
  const isLocked = useAppLockStore((lock) => lock.isLocked)
  const isSeen = use(PageInFront) && !isLocked

  const end = useEffectEvent(() => {
    reset()
    if (data) return onOpened(data)
    const missing = resolveFiatEndorsementGate(error)?.find(({ approved }) => !approved)
    if (missing && variables) onEndorsementNeeded({ schema: variables.schemaIn, code: missing.code })
    else errorToast.showError(error)
  })
  const hasEnded = !isIdle && !isPending
  useEffect(() => {
    if (hasEnded && isSeen) end()
  }, [hasEnded, isSeen])

  const open = (request: VirtualAccountRequest) => {
    if (isIdle) mutate(request)
  }
  return { open, isOpening: !isIdle, errorToast }
}
