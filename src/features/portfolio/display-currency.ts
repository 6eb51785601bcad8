import { money, toMoney } from '@/money'
import type { FiatDisplay } from '@/money/main-currency'
import type { PortfolioHolding } from './holdings'
import type { PortfolioBreakdown, PortfolioData, PortfolioMoney } from './portfolio-repository'

const convert = (usd: string | null | undefined, { usdToDisplay }: FiatDisplay) => usd && toMoney(money(usdToDisplay(usd)))

const convertMoney = <Money extends PortfolioMoney>(value: Money, display: FiatDisplay): Money =>
  value.currency === 'USD' ? { ...value, amount: convert(value.amount, display), currency: display.code } : value

const convertHolding = (holding: PortfolioHolding, display: FiatDisplay): PortfolioHolding =>
  holding.secondaryAmount !== undefined && holding.secondaryCurrency === 'USD'
    ? { ...holding, secondaryAmount: convert(holding.secondaryAmount, display), secondaryCurrency: display.code }
    : holding

export const applyDisplayCurrencyToData = (data: PortfolioData, display: FiatDisplay): PortfolioData =>
  display.code === 'USD' ? data : { total: convertMoney(data.total, display), assets: data.assets.map((asset) => convertMoney(asset, display)) }

export const applyDisplayCurrencyToBreakdown = (breakdown: PortfolioBreakdown, display: FiatDisplay): PortfolioBreakdown =>
  display.code === 'USD'
    ? breakdown
    : {
        portfolioTotal: convertMoney(breakdown.portfolioTotal, display),
        categories: breakdown.categories.map((category) => ({
          ...category,
          total: convertMoney(category.total, display),
          holdings: category.holdings.map((holding) => convertHolding(holding, display)),
        })),
      }
