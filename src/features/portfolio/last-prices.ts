import { tokenBalanceAmount, withBalances, type Portfolio } from '@/api'
import { mul, toMoney } from '@/money'
import { lastAnswer } from '@/session'

type Price = [token: string, usd: string]

const pricesIn = (text: string) => new Map(JSON.parse(text) as Price[])

const isText = (kept: unknown): kept is string => typeof kept === 'string'

const useKnownPrices = lastAnswer('token-prices', isText, (last, news) => JSON.stringify([...new Map([...pricesIn(last), ...pricesIn(news)])]))

/**
 * What has no price at the moment is worth what it was worth last. That is for people to read: nobody may pay at an old
 * price, so the cache knows nothing of it.
 */
export function useLastPrices(portfolio: Portfolio | undefined): Portfolio | undefined {
  const told = portfolio?.balances.flatMap(({ token, priceUsd }): Price[] => (token && priceUsd ? [[token, priceUsd]] : []))
  const known = useKnownPrices(told && JSON.stringify(told))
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
