import { useMemo } from 'react'
import { useSupportedTokens } from '@/api'
import { useDisplayCurrency, type FiatDisplay } from '@/money/main-currency'
import { applyDisplayCurrencyToBreakdown, applyDisplayCurrencyToData } from './display-currency'
import { portfolioRepository } from './portfolio-repository'
import { useWholeMoney, type MissingMoney } from './use-whole-money'

type Build<Record> = (...from: Parameters<typeof portfolioRepository.getData>) => Record

/** In the currency that is shown; nothing until it is known. Sums that wait for the card's money alone are null. */
function usePortfolioRecord<Record>(build: Build<Record>, convert: (record: Record, display: FiatDisplay) => Record): { data?: Record; missing?: MissingMoney } {
  const { portfolio, card, isCurrencyKnown, missing } = useWholeMoney()
  // The tokens tell metals from crypto. If they cannot be read, metals stand there too.
  const { data: tokens, isFetched } = useSupportedTokens()
  const display = useDisplayCurrency()
  const isKnown = portfolio !== undefined && isCurrencyKnown && isFetched
  const data = useMemo(() => (isKnown ? convert(build(portfolio, card, tokens), display) : undefined), [isKnown, portfolio, card, tokens, display, build, convert])
  return { data, missing }
}

export const usePortfolioData = () => usePortfolioRecord(portfolioRepository.getData, applyDisplayCurrencyToData)

export const usePortfolioBreakdown = () => usePortfolioRecord(portfolioRepository.getBreakdown, applyDisplayCurrencyToBreakdown)
