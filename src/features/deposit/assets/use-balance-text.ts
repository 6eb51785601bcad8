import { useMemo } from 'react'
import { usePortfolio, useSupportedTokens } from '@/api'
import { depositBalanceText, resolveDepositBalances, type DepositHolding } from './deposit-holding'

/** Tells what there is of an asset; nothing until the balances are known. */
export function useBalanceText(): (holding: DepositHolding) => string | undefined {
  const { data: portfolio } = usePortfolio()
  const { data: tokens } = useSupportedTokens()
  return useMemo(() => {
    if (!portfolio) return () => undefined
    const balances = resolveDepositBalances(portfolio, tokens)
    return (holding) => depositBalanceText(holding, balances.get(holding.symbol) ?? holding.primaryAmount)
  }, [portfolio, tokens])
}
