/*
 * Holds the state of the analytics page and hands it down: one scroll position, the chosen mode
 * and the ticked assets. The scroll value goes to the scrolling screen, the large title and the
 * compact header, so that they move together. The carousel reports a mode, the mode picks one of
 * two summaries, and that summary decides between a category list and an empty section.
 */
import { useMemo, useState } from 'react'
import { View } from 'react-native'
import { useSharedValue } from 'react-native-reanimated'
import { useMainCurrencyCode } from '@/money/main-currency'
import { ScrollingScreen } from '@/ui/layout'
import { colors } from '@/ui/tokens'
import { getDefaultAnalyticsAssetIds, type AnalyticsAsset } from './assets/analytics-assets'
import { AnalyticsAssetFilter } from './assets/AnalyticsAssetFilter'
import { AnalyticsHero, AnalyticsStickyHeader } from './header/AnalyticsHeader'
import { AnalyticsCategoryList, AnalyticsEmptySection } from './summary/AnalyticsCategoryList'
import { AnalyticsModeCarousel } from './summary/AnalyticsModeCarousel'
import { isAnalyticsEmpty, type AnalyticsMode, type AnalyticsSummary } from './summary/summary'

const DATES = 'thisWeek'

/** Spending and income by category. Nothing counts them yet, so both are empty. */
export function AnalyticsScreen({ assets, onClose }: { assets: readonly AnalyticsAsset[]; onClose: () => void }) {
  const scrollY = useSharedValue(0)
  const [mode, setMode] = useState<AnalyticsMode>('spending')
  // Read once, when the screen is first drawn, so assets that arrive later do not join the
  // selection. An empty selection still reads as all.
  const [selectedAssetIds, setSelectedAssetIds] = useState(() => getDefaultAnalyticsAssetIds(assets))
  const currency = useMainCurrencyCode()
  // Made anew only for another currency, so a change of mode keeps the same two objects.
  const summaries = useMemo(() => ({ spending: nothingOf('spending', currency), income: nothingOf('income', currency) }), [currency])
  const current = summaries[mode]
  return (
    <ScrollingScreen
      background={colors.surface.primary}
      backdrop="plain"
      scrollY={scrollY}
      header={<AnalyticsStickyHeader scrollY={scrollY} datePreset={DATES} onClose={onClose} />}
    >
      <AnalyticsHero scrollY={scrollY} datePreset={DATES} />
      <AnalyticsAssetFilter assets={assets} selectedAssetIds={selectedAssetIds} onSelectedAssetIdsChange={setSelectedAssetIds} />
      <View style={{ paddingTop: 24 }}>
        <AnalyticsModeCarousel spendingSummary={summaries.spending} incomeSummary={summaries.income} initialMode={mode} onModeChange={setMode} />
      </View>
      {isAnalyticsEmpty(current) ? <AnalyticsEmptySection /> : <AnalyticsCategoryList categories={current.categories} mode={mode} />}
    </ScrollingScreen>
  )
}

/**
 * A count of zero and an empty list would each be enough to bring up the empty section.
 */
const nothingOf = (mode: AnalyticsMode, currency: string): AnalyticsSummary => ({
  mode,
  totalAmount: '0',
  currency,
  transactionCount: 0,
  categories: [],
})
