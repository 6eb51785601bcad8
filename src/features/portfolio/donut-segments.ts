import { add, isZero, money, type MoneyInput } from '@/money'
import { layDonutArcs, type DonutArc } from '@/ui/donut'
import { PORTFOLIO_ASSET_KINDS, type PortfolioAssetKind } from './asset-kinds'
import { getPortfolioKindColor } from './kind-looks'
import type { PortfolioAsset } from './portfolio-repository'

export type PortfolioDonutSegment = DonutArc & { kind: PortfolioAssetKind; color: string }

/** An arc for each kind that has something, in the order of the kinds. */
function segmentsOf(amountOf: (kind: PortfolioAssetKind) => MoneyInput, centerX: number, centerY: number, radius: number): PortfolioDonutSegment[] {
  const parts = PORTFOLIO_ASSET_KINDS.map((kind) => ({ kind, color: getPortfolioKindColor(kind), amount: amountOf(kind) }))
  return layDonutArcs(parts, centerX, centerY, radius)
}

/** Holdings without any value count by their number. */
export function buildPortfolioAssetDonutSegments(assets: readonly PortfolioAsset[], centerX: number, centerY: number, radius: number) {
  const sumOf = (read: (asset: PortfolioAsset) => MoneyInput) => (kind: PortfolioAssetKind) =>
    assets.filter((asset) => asset.kind === kind).reduce((sum, asset) => add(sum, read(asset)), money(0))
  const hasValue = assets.some(({ amount }) => !isZero(amount))
  return segmentsOf(
    sumOf(({ amount, count }) => (hasValue ? amount : count)),
    centerX,
    centerY,
    radius,
  )
}

export const buildPortfolioShareDonutSegments = (shares: Record<PortfolioAssetKind, number>, centerX: number, centerY: number, radius: number) =>
  segmentsOf((kind) => shares[kind], centerX, centerY, radius)
