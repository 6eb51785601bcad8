import { tokenBalanceAmount, withBalances, type Portfolio } from '@/api'
import { mul, toMoney } from '@/money'
import { lastAnswer } from '@/session'

/** A line for each token: whatever the device has kept, it can be read. */
const pricesIn = (text: string) => new Map(text.split('\n').map((line) => line.split('\t') as [token: string, usd: string]))

const isText = (kept: unknown): kept is string => typeof kept === 'string'

const useKnownPrices = lastAnswer('token-prices', isText, (last, news) =>
  Array.from(new Map([...pricesIn(last), ...pricesIn(news)]), (price) => price.join('\t')).join('\n'),
)

/**
 * What has no price at the moment is worth what it was worth last. That is for people to read: nobody may pay at an old
 * price, so the cache knows nothing of it.
 */
export function useLastPrices(portfolio: Portfolio | undefined): Portfolio | undefined {
  const told = portfolio?.balances.flatMap(({ token, priceUsd }) => (token && priceUsd ? `${token}\t${priceUsd}` : []))
  const known = useKnownPrices(told?.join('\n') || undefined)
  if (!portfolio || !known) return portfolio

  const prices = pricesIn(known)
  return withBalances(
    portfolio,
    portfolio.balances.map((balance) => {
      const price = prices.get(balance.token)
      return balance.marketValueUsd || !price ? balance : { ...balance, marketValueUsd: toMoney(mul(tokenBalanceAmount(balance), price)) }
    }),
  )
}
