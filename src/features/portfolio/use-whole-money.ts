import { usePortfolio, type CardBalance, type Portfolio } from '@/api'
import { useCardMoney } from '@/features/cards'

export type WholeMoney = { isKnown: boolean; portfolio?: Portfolio; cardBalance?: CardBalance }

/** Wallet and card together. Until both are known, so is no total. */
export function useWholeMoney(): WholeMoney {
  const { data: portfolio } = usePortfolio()
  const { isKnown, balance: cardBalance } = useCardMoney()
  return { isKnown: isKnown && portfolio !== undefined, portfolio, cardBalance }
}
