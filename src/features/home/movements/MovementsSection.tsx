import { MovementDetails } from '@/features/activity'
import { TransactionsSection } from './TransactionsSection'
import { useMovements } from './use-movements'

/** The latest movements; a press tells more of one. */
export function MovementsSection({ onSeeAll }: { onSeeAll: () => void }) {
  const { latest, opened, onOpen, onClose } = useMovements()
  return (
    <>
      <TransactionsSection movements={latest} onSeeAll={onSeeAll} onTransactionPress={onOpen} />
      <MovementDetails opened={opened} onClose={onClose} />
    </>
  )
}
