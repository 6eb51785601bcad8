import { useQuery } from '@tanstack/react-query'
import { getCardTransaction, type CardReceipt, type CardTransaction } from '@/api'

/** Also the issuer may need a while for it, so what is older than a minute is read again. */
const FRESH_MS = 60_000

export const hasReceipt = ({ type, status }: CardTransaction): boolean => type !== 'collateral' && status !== 'declined' && status !== 'reversed'

/** Of a purchase it is read once its details are open, unless the list has brought it along. */
export function useCardReceipt(transaction: CardTransaction, isOpen: boolean): CardReceipt | undefined {
  const { id, type, receipt } = transaction
  const { data } = useQuery({
    queryKey: ['cards', 'transaction', id],
    queryFn: () => getCardTransaction(id),
    enabled: isOpen && type === 'spend' && !receipt && hasReceipt(transaction),
    staleTime: FRESH_MS,
  })
  return receipt ?? data?.receipt
}
