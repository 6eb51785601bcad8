import { useGoBack, useOnceInFront, useRouteParams } from '@/navigation'
import type { DepositHolding } from '../assets/deposit-holding'
import { useFoundHolding } from '../assets/use-found-holding'
import type { DepositRouteKind } from '../drawer/drawer-store'

/** The asset that the page's address names. The page closes if there is none. */
export function useDepositHolding(kind: DepositRouteKind): DepositHolding | null {
  const { id = '' } = useRouteParams()
  const { holding, isMissing } = useFoundHolding(id, kind)
  useOnceInFront(isMissing, useGoBack())
  return holding
}
