import { useMemo } from 'react'
import { useSupportedTokens } from '@/api'
import type { DepositRouteKind } from '../drawer/drawer-store'
import { getDepositCryptoHoldingById, getDepositFiatOptionById, type DepositHolding } from './deposit-holding'

/** A token may still be on its way. It is missing only once the list has come without it, or cannot be read. */
export function useFoundHolding(id: string, kind: DepositRouteKind): { holding: DepositHolding | null; isMissing: boolean } {
  const { data: tokens, isPending } = useSupportedTokens()
  const holding = useMemo(() => (kind === 'fiat' ? getDepositFiatOptionById(id) : getDepositCryptoHoldingById(id, tokens)), [id, kind, tokens])
  return { holding, isMissing: !holding && !isPending }
}
