/*
 * Puts the chart above the list of kinds in a shell that can be refreshed. The data comes in as a
 * prop and is handed on unchanged; a refresh is only started here, and its result arrives through
 * that prop. Without data the chart draws its placeholder and skeleton rows stand in for the list.
 */
import { View } from 'react-native'
import { useRefreshBalances } from '@/api'
import { AppScreenShell } from '@/ui/layout'
import { PORTFOLIO_ASSET_KINDS, type PortfolioAssetKind } from '../asset-kinds'
import { PORTFOLIO_CHART_PADDING_BOTTOM } from '../chart-measures'
import { isPortfolioEmpty, type PortfolioData } from '../portfolio-repository'
import { PortfolioRowsSkeleton } from '../rows'
import type { MissingMoney } from '../use-whole-money'
import { PortfolioAssetList } from './PortfolioAssetList'
import { PortfolioChartSection } from './PortfolioChartSection'

type PortfolioScreenProps = {
  /** In the currency that is shown; absent while nobody knows it. */
  data?: PortfolioData
  missing?: MissingMoney
  onClose: () => void
  onAssetPress: (kind: PortfolioAssetKind) => void
}

/** How the person's money is spread over the four kinds. */
export function PortfolioScreen({ data, missing, onClose, onAssetPress }: PortfolioScreenProps) {
  const { refreshing, onRefresh } = useRefreshBalances()
  // The chart brings its own bottom padding, which is taken off so that padding and gap make 32
  // together. The picture for an empty portfolio has another padding and gets a plain 24.
  const gap = data && isPortfolioEmpty(data) ? 24 : 32 - PORTFOLIO_CHART_PADDING_BOTTOM
  return (
    <AppScreenShell onClose={onClose} onRefresh={onRefresh} refreshing={refreshing}>
      <View style={{ gap }}>
        <PortfolioChartSection data={data} missing={missing} />
        {data ? <PortfolioAssetList data={data} onAssetPress={onAssetPress} /> : <PortfolioRowsSkeleton count={PORTFOLIO_ASSET_KINDS.length} />}
      </View>
    </AppScreenShell>
  )
}
