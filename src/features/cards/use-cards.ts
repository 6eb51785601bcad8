import { useMemo } from 'react'
import { useCardsQuery } from '@/api'
import { cardFromApi, type CardModel } from './card-model'

/** Without the canceled ones, in the backend's order; none while the list is unknown. */
export function useCards(): CardModel[] {
  const { data } = useCardsQuery()
  return useMemo(() => (data ?? []).filter(({ status }) => status !== 'canceled').map(cardFromApi), [data])
}
