import { useCardBalance, useCardsQuery, useEurUsdRate, usePortfolio, type CardBalance, type Portfolio } from '@/api'
import { useCardPresence } from '@/features/cards'
import { useMainCurrencyCode } from '@/money/main-currency'

/**
 * The card's part of the person's money; absent for whoever has no card. While it is read for the first time, it is
 * awaited, and so are all sums with it. Once that has failed, it is missing, and they do without.
 */
export type CardMoney = CardBalance | 'awaited' | 'missing' | undefined

/** What could not be read, for people to know: no total, or one without the card's balance. */
export type MissingMoney = 'wallet' | 'card'

export type WholeMoney = {
  /** Absent while nobody knows it. */
  portfolio?: Portfolio
  card: CardMoney
  /** False while people who see euros would see dollars first. */
  isCurrencyKnown: boolean
  /** Wallet and card together, or the wallet alone if the card's money is missing. */
  isTotalKnown: boolean
  missing?: MissingMoney
}

/** The one rule for what a total holds, and for when it shows. */
export function useWholeMoney(): WholeMoney {
  const { data: portfolio, isFetched } = usePortfolio()
  const card = useCardMoney()
  const isCurrencyKnown = useIsCurrencyKnown()
  const isTotalKnown = portfolio !== undefined && card !== 'awaited' && isCurrencyKnown
  const missing = isFetched && !portfolio ? 'wallet' : isTotalKnown && card === 'missing' ? 'card' : undefined
  return { portfolio, card, isCurrencyKnown, isTotalKnown, missing }
}

function useCardMoney(): CardMoney {
  const presence = useCardPresence()
  const { errorUpdateCount: listFailures } = useCardsQuery()
  const { data: balance, isFetched } = useCardBalance()
  if (balance) return balance
  if (presence === 'none') return undefined
  // A list that comes at last only begins the balance's own reading. Until that ends, the total stays.
  return isFetched || listFailures > 0 ? 'missing' : 'awaited'
}

/** After a failure, all is shown in dollars. */
function useIsCurrencyKnown(): boolean {
  const { isFetched } = useEurUsdRate()
  return useMainCurrencyCode() === 'USD' || isFetched
}
