import { useLocalSearchParams } from 'expo-router'
import { normalizeRouteParam, useGoBack, useOnceInFront } from '@/navigation'
import type { DepositHolding } from '../assets/deposit-holding'
import { useFoundHolding } from '../assets/use-found-holding'
import type { DepositRouteKind } from '../drawer/drawer-store'

/** The asset that the page's address names. The page closes if there is none. */
export function useDepositHolding(kind: DepositRouteKind): DepositHolding | null {
  const id = normalizeRouteParam(useLocalSearchParams<{ id: string }>().id) ?? ''
  const { holding, isMissing } = useFoundHolding(id, kind)
  useOnceInFront(isMissing, useGoBack())
  return holding
}
