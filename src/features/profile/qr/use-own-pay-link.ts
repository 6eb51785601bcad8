import { buildDepositQrLink } from '@/navigation/pay-links'
import { useAccountTexts } from '../record'

/** The person's tag as it is shown, nothing while it is unknown, and the address at which they can be paid. */
export function useOwnPayLink(): { tag?: string; paymentLink?: string } {
  const { handle } = useAccountTexts()
  return handle ? { tag: handle, paymentLink: handle.startsWith('@') ? buildDepositQrLink(handle) : undefined } : {}
}
