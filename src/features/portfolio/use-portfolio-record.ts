import { useMemo } from 'react'
import { useSupportedTokens } from '@/api'
import { useDisplayCurrency, type FiatDisplay } from '@/money/main-currency'
import { applyDisplayCurrencyToBreakdown, applyDisplayCurrencyToData } from './display-currency'
import { portfolioRepository } from './portfolio-repository'
import { useWholeMoney } from './use-whole-money'

type Build<Record> = (...from: Parameters<typeof portfolioRepository.getData>) => Record

/** In the currency that is shown; nothing until it is known. */
function usePortfolioRecord<Record>(build: Build<Record>, convert: (record: Record, display: FiatDisplay) => Record): Record | undefined {
  const { isKnown, portfolio, cardBalance } = useWholeMoney()
  // The tokens tell metals from crypto. If they cannot be read, metals stand there too.
  const { data: tokens, isFetched } = useSupportedTokens()
  const display = useDisplayCurrency()
  return useMemo(
    () => (isKnown && isFetched ? convert(build(portfolio, cardBalance, tokens), display) : undefined),
    [isKnown, isFetched, portfolio, cardBalance, tokens, display, build, convert],
  )
}

export const usePortfolioData = () => usePortfolioRecord(portfolioRepository.getData, applyDisplayCurrencyToData)

export const usePortfolioBreakdown = () => usePortfolioRecord(portfolioRepository.getBreakdown, applyDisplayCurrencyToBreakdown)
