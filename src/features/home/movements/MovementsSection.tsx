import { MovementDetails } from '@/features/activity'
import { TransactionsSection } from './TransactionsSection'
import { useMovements } from './use-movements'

const LOADING = { is: 'loading' } as const

type MovementsSectionProps = {
  /** They load, but do not show yet. */
  isHeld: boolean
  onSeeAll: () => void
}

/** The latest movements; a press tells more of one. */
export function MovementsSection({ isHeld, onSeeAll }: MovementsSectionProps) {
  const { latest, opened, onOpen, onClose } = useMovements()
  return (
    <>
      <TransactionsSection movements={isHeld ? LOADING : latest} onSeeAll={onSeeAll} onTransactionPress={onOpen} />
      <MovementDetails opened={opened} onClose={onClose} />
    </>
  )
}
