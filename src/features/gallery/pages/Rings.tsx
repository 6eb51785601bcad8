/*
 * Shows the analytics rings with few and with many categories, then portfolio holdings and the
 * portfolio with parts of its data absent. Amounts given as strings are turned into full
 * summaries, and Filled shows one pair of them, with a carousel and a list that share one mode. It
 * scrolls by itself and pads only top and bottom, so the holdings bring their own side padding.
 */
import { useState } from 'react'
import { ScrollView, View } from 'react-native'
import { AnalyticsCategoryList, AnalyticsModeCarousel, type AnalyticsCategory, type AnalyticsMode, type AnalyticsSummary } from '@/features/analytics'
import { getPortfolioData, PortfolioHoldingIcon } from '@/features/portfolio'
import { PortfolioAssetList, PortfolioChartSection } from '@/features/portfolio/screens'
import { Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'
import { Sample, SideBySide } from '../Samples'

/**
 * Names, colors and icon kinds are picked by index with a remainder, so they start over when there
 * are more categories than entries. With five names, the sixth category is called like the first.
 */
const COLORS = Object.values(colors.accent)
const NAMES = ['Restaurants and everything that belongs to a long evening', 'Transfers', 'Groceries', 'Travel', 'Health']

/**
 * Shares are taken from absolute amounts, so spending, which is negative, still gives positive
 * percentages: '30' and '10' add up to 40 and yield 75 and 25. At least one amount must differ
 * from zero, or the division has no meaningful result. Ids are the index, and so stay unique where
 * names repeat.
 */
const categories = (amounts: string[]): AnalyticsCategory[] => {
  const total = amounts.reduce((sum, amount) => sum + Math.abs(Number(amount)), 0)
  return amounts.map((amount, index) => ({
    id: String(index),
    name: NAMES[index % NAMES.length]!,
    color: COLORS[index % COLORS.length]!,
    iconKind: ['none', 'transfer', 'deposit'][index % 3]!,
    transactionCount: index + 1,
    amount,
    currency: 'USD',
    sharePercent: (100 * Math.abs(Number(amount))) / total,
  }))
}

/**
 * totalAmount is passed on as given and needn't match the amounts: '-1234567.89' stands above
 * categories that add up to -1384.01.
 */
const summary = (mode: AnalyticsMode, totalAmount: string, amounts: string[]): AnalyticsSummary => ({
  mode,
  totalAmount,
  currency: 'USD',
  transactionCount: amounts.length,
  categories: categories(amounts),
})

/**
 * Amounts are in the smallest unit: 200000000 with 6 decimals is 200 EURC, 2000000000 with 9 is 2
 * SOL. The total is written out by hand, 216 + 300 = 516, so change it along with the balances.
 */
const wallet = {
  balances: [
    { token: 'EURC', amount: '200000000', decimals: 6, marketValueUsd: '216' },
    { token: 'SOL', amount: '2000000000', decimals: 9, marketValueUsd: '300' },
  ],
  totalMarketValueUsd: '516',
}

export default function Rings() {
  return (
    <ScrollView contentContainerStyle={{ paddingVertical: 16, gap: 24 }}>
      <Filled title="One category, and two" spending={summary('spending', '-40', ['-40'])} income={summary('income', '40', ['30', '10'])} />
      <Filled
        title="Many, and more than the ring can hold"
        spending={summary('spending', '-1234567.89', ['-900', '-300', '-120', '-60', '-4', '-0.01'])}
        income={summary(
          'income',
          '26',
          Array.from({ length: 26 }, () => '1'),
        )}
      />
      <View style={{ paddingHorizontal: 16 }}>
        <Sample title="Holdings: a stock, metal as an investment, a currency, a coin">
          <SideBySide>
            {[24, 40, 56].map((size) => (
              <SideBySide key={size}>
                <PortfolioHoldingIcon size={size} holding={{ symbol: 'ABC', holdingFormat: 'stock' }} />
                <PortfolioHoldingIcon size={size} holding={{ symbol: 'GOLD', holdingFormat: 'commodity' }} />
                <PortfolioHoldingIcon size={size} holding={{ symbol: 'EUR', countryCode: 'EU' }} />
                <PortfolioHoldingIcon size={size} holding={{ symbol: 'USDC' }} coin />
              </SideBySide>
            ))}
          </SideBySide>
        </Sample>
      </View>
      <Sample title="Portfolio: its card awaited, missing, and the wallet missing">
        <PortfolioChartSection data={getPortfolioData(wallet, 'awaited', [])} />
        <PortfolioAssetList data={getPortfolioData(wallet, 'awaited', [])} />
        <PortfolioChartSection data={getPortfolioData(wallet, 'missing', [])} missing="card" />
        <PortfolioAssetList data={getPortfolioData(wallet, 'missing', [])} />
        <PortfolioChartSection missing="wallet" />
      </Sample>
      <View style={{ height: 400 }} />
    </ScrollView>
  )
}

/**
 * The carousel reports a swipe through onModeChange, and mode then selects the summary whose first
 * six categories are listed.
 */
function Filled({ title, spending, income }: { title: string; spending: AnalyticsSummary; income: AnalyticsSummary }) {
  const [mode, setMode] = useState<AnalyticsMode>('spending')
  // Isn't cleared when the mode changes, so the caption keeps the last press. Both modes number
  // their categories from '0', so an id alone doesn't tell which list was pressed.
  const [pressed, setPressed] = useState('none')
  const shown = mode === 'spending' ? spending : income
  return (
    <View style={{ gap: 8 }}>
      <Text {...typographyStyles.caption1Regular} color="$textTertiary" paddingHorizontal={16}>
        {`${title} (${mode}, pressed ${pressed})`}
      </Text>
      <AnalyticsModeCarousel spendingSummary={spending} incomeSummary={income} initialMode={mode} onModeChange={setMode} />
      <AnalyticsCategoryList categories={shown.categories.slice(0, 6)} mode={mode} onCategoryPress={setPressed} />
    </View>
  )
}
