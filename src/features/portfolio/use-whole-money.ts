import { useState } from 'react'
import { useCardBalance, useCardsQuery, useEurUsdRate, usePortfolio, type CardBalance, type Portfolio } from '@/api'
import { useCardPresence } from '@/features/cards'
import { useMainCurrencyCode } from '@/money/main-currency'
import { useLatch } from '@/ui/hooks'
import { useLastPrices } from './last-prices'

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
  const { data, isFetched } = usePortfolio()
  const portfolio = useLastPrices(data)
  const hasWallet = portfolio !== undefined
  const card = useCardMoney(hasWallet)
  const isCurrencyKnown = useIsCurrencyKnown(hasWallet)
  const isTotalKnown = hasWallet && card !== 'awaited' && isCurrencyKnown
  const missing = isFetched && !hasWallet ? 'wallet' : isTotalKnown && card === 'missing' ? 'card' : undefined
  return { portfolio, card, isCurrencyKnown, isTotalKnown, missing }
}

function useCardMoney(hasWallet: boolean): CardMoney {
  const presence = useCardPresence()
  const list = useCardsQuery()
  const { data: balance, isLoading, isFetched } = useCardBalance()
  const isAwaited = useIsAwaited(hasWallet, list.isLoading || isLoading, isFetched || list.errorUpdateCount > 0)
  if (balance) return balance
  if (presence === 'none') return undefined
  return isAwaited ? 'awaited' : 'missing'
}

/** After a failure, all is shown in dollars. */
function useIsCurrencyKnown(hasWallet: boolean): boolean {
  const { isLoading, isFetched } = useEurUsdRate()
  const isAwaited = useIsAwaited(hasWallet, isLoading, isFetched)
  return useMainCurrencyCode() === 'USD' || !isAwaited
}

/**
 * Whether the total waits for this part. When the line returns, all that has failed is read again and comes one by one,
 * so a wallet that comes first waits for the rest once more. A total that shows stays, and pages that open later have it at once.
 */
function useIsAwaited(hasWallet: boolean, isLoading: boolean, wasTried: boolean): boolean {
  const [isLater] = useState(hasWallet)
  const isOver = useLatch(hasWallet && (isLater ? wasTried : !isLoading))
  return hasWallet ? !isOver : !wasTried
}
