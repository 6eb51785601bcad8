/*
 * Cuts the person's movements down to the newest few and turns them into rows for home, as one
 * state that is either loading or loaded.
 */
import type { MissingMovements, TransactionRowModel } from '@/features/movements'
import { useAllMovements } from '@/features/activity'
import { newest } from './newest'

export type LatestMovements = { is: 'loading' } | { is: 'loaded'; rows: TransactionRowModel[]; missing?: MissingMovements }

export function useMovements() {
  const { isLoading, movements, missing, ...opening } = useAllMovements()
  const rows = newest(movements).map(({ toRow }) => toRow())
  // `rows` and `missing` exist only once loaded, so nobody can take a list that is still loading
  // for an empty one.
  const latest: LatestMovements = isLoading ? { is: 'loading' } : { is: 'loaded', rows, missing }
  return { latest, ...opening }
}
