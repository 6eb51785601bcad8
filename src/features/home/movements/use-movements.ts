import { useMemo } from 'react'
import type { TransactionRowModel } from '@/features/movements'
import { useAllMovements } from '@/features/activity'
import { newest } from './newest'

export type LatestMovements = { is: 'loading' } | { is: 'loaded'; rows: TransactionRowModel[] }

export function useMovements() {
  const { isLoading, movements, ...opening } = useAllMovements()
  const rows = useMemo(() => newest(movements).map(({ toRow }) => toRow()), [movements])
  const latest: LatestMovements = isLoading ? { is: 'loading' } : { is: 'loaded', rows }
  return { latest, ...opening }
}
