import { resolveFiatEndorsementGate, useOpenVirtualAccount, type VirtualAccount, type VirtualAccountRequest } from '@/api'
import { useDynamicErrorToast } from '@/failures'

/** An approval without which no account of this kind is opened. */
export type NeededEndorsement = { schema: string; code: string }

type Outcome = { onOpened: (account: VirtualAccount) => void; onEndorsementNeeded: (needed: NeededEndorsement) => void }

/** Opens an account, one at a time. Any failure but a missing endorsement shows as a toast. */
export function useAccountOpening({ onOpened, onEndorsementNeeded }: Outcome) {
  const { mutate, isPending } = useOpenVirtualAccount()
  const errorToast = useDynamicErrorToast()
  const open = (request: VirtualAccountRequest) => {
    if (isPending) return
    mutate(request, {
      onSuccess: onOpened,
      onError: (error) => {
        const missing = resolveFiatEndorsementGate(error)?.find(({ approved }) => !approved)
        if (missing) onEndorsementNeeded({ schema: request.schemaIn, code: missing.code })
        else errorToast.showError(error)
      },
    })
  }
  return { open, isOpening: isPending, errorToast }
}
