import { useMemo } from 'react'
import { resolveTokenOptions, usePortfolio, useSupportedTokens, type TokenOption } from '@/api'
import type { SendFlow, SendRecipient } from '@/features/recipients'
import { useSolanaBalance } from '@/wallet'
import { resolveSendCurrencies } from '../session'

/** What the person can send there; nothing until it is known what they hold. */
export function useSendCurrencies(recipient: SendRecipient, flow: SendFlow): TokenOption[] | undefined {
  const { data: portfolio } = usePortfolio()
  const { data: tokens } = useSupportedTokens()
  const sol = useSolanaBalance()
  const { kind } = recipient
  const collateralBalance = recipient.kind === 'card' ? recipient.collateralBalance : undefined

  return useMemo(() => {
    if (!portfolio) return undefined
    const currencies = resolveSendCurrencies({ flow, recipientKind: kind, collateralBalance }, resolveTokenOptions(portfolio, tokens))
    // The chain decides how much SOL may go, and knows it to the last digit.
    return currencies.map((currency) => (currency.id === 'sol' && sol !== null ? { ...currency, balance: sol } : currency))
  }, [portfolio, tokens, sol, flow, kind, collateralBalance])
}
