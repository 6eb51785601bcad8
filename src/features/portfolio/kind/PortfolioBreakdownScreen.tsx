import { useState } from 'react'
import { View } from 'react-native'
import { useRefreshBalances } from '@/api'
import { AppHeaderCloseButton } from '@/ui/header-buttons'
import { AppScreenShell, useLayoutWidth } from '@/ui/layout'
import { PORTFOLIO_ASSET_KINDS, resolveCategoryIndex, type PortfolioAssetKind } from '../asset-kinds'
import type { PortfolioHolding } from '../holdings'
import type { PortfolioBreakdown } from '../portfolio-repository'
import { portfolioCardHeight, PortfolioRowsSkeleton } from '../rows'
import type { MissingMoney } from '../use-whole-money'
import { CrossFade } from './CrossFade'
import { PortfolioBreakdownChart } from './PortfolioBreakdownChart'
import { PortfolioHoldingsEmptyState, PortfolioHoldingsList } from './PortfolioHoldings'

type PortfolioBreakdownScreenProps = {
  /** In the currency that is shown; absent while nobody knows it. */
  data?: PortfolioBreakdown
  missing?: MissingMoney
  /** Shown first. Later the person alone chooses. */
  initialKind: string
  onBack: () => void
  onClose: () => void
}

/** Of a kind without holdings, with a text of two lines. */
const EMPTY_HEIGHT = 164

/** One kind at a time, with all that the person holds of it. */
export function PortfolioBreakdownScreen({ data, missing, initialKind, onBack, onClose }: PortfolioBreakdownScreenProps) {
  const { refreshing, onRefresh } = useRefreshBalances()
  const [chosenIndex, setChosenIndex] = useState(() => Math.max(0, resolveCategoryIndex([], initialKind)))
  const kinds = data?.categories.map(({ kind }) => kind) ?? PORTFOLIO_ASSET_KINDS
  // Metals have a page once the tokens are known.
  const activeIndex = chosenIndex < kinds.length ? chosenIndex : 0
  const { height } = useLayoutWidth()
  const longest = Math.max(0, ...(data?.categories.map((category) => category.holdings.length) ?? []))
  return (
    <AppScreenShell onBack={onBack} headerRight={<AppHeaderCloseButton onPress={onClose} />} onRefresh={onRefresh} refreshing={refreshing}>
      <View style={{ gap: 24 }}>
        <PortfolioBreakdownChart data={data} missing={missing} kinds={kinds} activeIndex={activeIndex} onActiveIndexChange={setChosenIndex} />
        {/* High enough for the longest list, or for the window: a page that was scrolled stays where it is. */}
        <View style={{ minHeight: Math.min(height, Math.max(EMPTY_HEIGHT, portfolioCardHeight(longest))) }}>
          <CrossFade of={kinds[activeIndex]!}>
            {(kind) => <Holdings kind={kind} holdings={data?.categories.find((category) => category.kind === kind)?.holdings} />}
          </CrossFade>
        </View>
      </View>
    </AppScreenShell>
  )
}

function Holdings({ kind, holdings }: { kind: PortfolioAssetKind; holdings?: PortfolioHolding[] }) {
  if (!holdings) return <PortfolioRowsSkeleton count={2} />
  return holdings.length ? <PortfolioHoldingsList holdings={holdings} /> : <PortfolioHoldingsEmptyState kind={kind} />
}
