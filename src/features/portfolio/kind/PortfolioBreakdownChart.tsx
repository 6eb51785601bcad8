import { useMemo } from 'react'
import { View } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import { PaginationPill } from '@/ui/PaginationPill'
import { useLayoutWidth } from '@/ui/layout'
import type { PortfolioAssetKind } from '../asset-kinds'
import { PORTFOLIO_CHART_HORIZONTAL_INSET, PORTFOLIO_CHART_PADDING_BOTTOM, PORTFOLIO_CHART_PADDING_TOP } from '../chart-measures'
import type { PortfolioBreakdown } from '../portfolio-repository'
import type { MissingMoney } from '../use-whole-money'
import { PortfolioCategoryDonutChart } from './PortfolioCategoryDonutChart'
import { swipedBy } from './swipe'

type PortfolioBreakdownChartProps = {
  data?: PortfolioBreakdown
  missing?: MissingMoney
  kinds: readonly PortfolioAssetKind[]
  activeIndex: number
  onActiveIndexChange: (index: number) => void
}

const BELOW_DONUT = 16

/** The ring and the dots. A swipe, a tap and a dot all ask for another kind. */
export function PortfolioBreakdownChart({ data, missing, kinds, activeIndex, onActiveIndexChange }: PortfolioBreakdownChartProps) {
  const { width } = useLayoutWidth()
  const count = kinds.length
  const swipe = useMemo(
    () =>
      Gesture.Pan()
        .activeOffsetX([-12, 12])
        .failOffsetY([-24, 24])
        .runOnJS(true)
        .onEnd((release, finished) => {
          const next = activeIndex + swipedBy(release)
          if (finished && next !== activeIndex && next >= 0 && next < count) onActiveIndexChange(next)
        }),
    [count, activeIndex, onActiveIndexChange],
  )
  const donut = width - 2 * PORTFOLIO_CHART_HORIZONTAL_INSET
  return (
    <View style={{ alignItems: 'center' }}>
      <GestureDetector gesture={swipe} touchAction="pan-y">
        <View
          style={{
            width,
            maxWidth: '100%',
            // From the first frame on, so that the list below never moves.
            height: PORTFOLIO_CHART_PADDING_TOP + donut + BELOW_DONUT + PORTFOLIO_CHART_PADDING_BOTTOM,
            paddingHorizontal: PORTFOLIO_CHART_HORIZONTAL_INSET,
            paddingTop: PORTFOLIO_CHART_PADDING_TOP,
          }}
        >
          <PortfolioCategoryDonutChart
            kind={kinds[activeIndex]!}
            categories={data?.categories}
            missing={missing}
            onSegmentPress={(meant) => onActiveIndexChange(kinds.indexOf(meant))}
          />
        </View>
      </GestureDetector>
      <PaginationPill count={count} activeIndex={activeIndex} onIndexPress={onActiveIndexChange} />
    </View>
  )
}
