import { TransactionsSection } from './TransactionsSection'
import { useMovements } from './use-movements'

/** The latest movements; a press tells more of one. */
export function MovementsSection({ onSeeAll }: { onSeeAll: () => void }) {
  const { latest, onOpen } = useMovements()
  return <TransactionsSection movements={latest} onSeeAll={onSeeAll} onTransactionPress={onOpen} />
}
