import { useQuery } from '@tanstack/react-query'
import { useCallback } from 'react'
import { add, isPositive, money, mul, toMoney } from '@/money'
import { logLine, logWarning } from '@/platform/log'
import { getCachedEurUsdRate, useEurUsdRate, type EurUsdRate } from './eur-usd-rate'
import { readBriefly } from './client/brief-read'
import { DATA_POLL_INTERVAL_MS, queryClient } from './query-client'
import { whenOld } from './screen-focus'
import { filledEntries } from './whole-entries'

export type PortfolioBalance = {
  /** The symbol, in the backend's letter case. Empty if the backend does not tell it: such money counts, but cannot be spent. */
  token: string
  /** In base units. */
  amount: string
  decimals: number
  priceUsd?: string
  marketValueUsd?: string
  logoUrl?: string
}

export type Portfolio = {
  /** In the order in which all lists made from them show them. */
  balances: PortfolioBalance[]
  totalMarketValueUsd: string
  /** Absent until the person has a wallet. */
  solanaAddress?: string
}

export const PORTFOLIO_QUERY_KEY = ['portfolio']

const WALLET_POLL_INTERVAL_MS = 5000

export async function getPortfolio(): Promise<Portfolio> {
  const portfolio = await readBriefly<Portfolio | null>('/api/v1/portfolio')
  const balances = filledEntries('balances', portfolio?.balances, 'token')
  if (balances.some(({ amount, decimals }) => amount === undefined || decimals === undefined)) throw new Error('Nobody knows how much one of the balances is')
  return { ...portfolio!, balances }
}

async function fetchPortfolio(): Promise<Portfolio> {
  logLine(`[portfolio] fetching balances @ ${new Date().toISOString()}`)
  try {
    const portfolio = await getPortfolio()
    logLine('[portfolio] ←', JSON.stringify(portfolio))
    return portfolio
  } catch (error) {
    logWarning('[portfolio] fetch failed', error)
    throw error
  }
}

/** In whole tokens, as plain digits. */
export const tokenBalanceAmount = ({ amount, decimals }: PortfolioBalance): string => toMoney(money(amount).shiftedBy(-decimals))

/** Stablecoins are worth what they stand for, whatever the market says. */
export function priceStablecoins(portfolio: Portfolio, eurUsd?: EurUsdRate): Portfolio {
  const prices = new Map([['USDC', '1']])
  if (isPositive(eurUsd?.rate)) prices.set('EURC', toMoney(money(eurUsd?.rate)))
  const balances = portfolio.balances.map((balance) => {
    const priceUsd = prices.get(balance.token)
    return priceUsd ? { ...balance, priceUsd, marketValueUsd: toMoney(mul(tokenBalanceAmount(balance), priceUsd)) } : balance
  })
  return withBalances(portfolio, balances)
}

/** The total follows its parts. */
export function withBalances(portfolio: Portfolio, balances: PortfolioBalance[]): Portfolio {
  const total = balances.reduce((sum, { marketValueUsd }) => add(sum, marketValueUsd), money(0))
  return { ...portfolio, balances, totalMarketValueUsd: toMoney(total) }
}

/** The cache keeps the backend's answer, which is priced at the rate of the moment. */
export function getCachedPortfolio(): Portfolio | undefined {
  const portfolio = queryClient.getQueryData<Portfolio>(PORTFOLIO_QUERY_KEY)
  return portfolio && priceStablecoins(portfolio, getCachedEurUsdRate())
}

export function usePortfolio(enabled = true) {
  const { data: eurUsd } = useEurUsdRate()
  return useQuery({
    queryKey: PORTFOLIO_QUERY_KEY,
    queryFn: fetchPortfolio,
    enabled,
    select: useCallback((portfolio: Portfolio) => priceStablecoins(portfolio, eurUsd), [eurUsd]),
    refetchOnWindowFocus: whenOld,
    refetchInterval: ({ state: { data, status } }) => (status === 'success' && !data?.solanaAddress ? WALLET_POLL_INTERVAL_MS : DATA_POLL_INTERVAL_MS),
  })
}
