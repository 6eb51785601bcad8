/** In the order of all lists, rings and pages made from them. */
export const PORTFOLIO_ASSET_KINDS = ['fiat', 'crypto', 'stocks', 'commodities'] as const

export type PortfolioAssetKind = (typeof PORTFOLIO_ASSET_KINDS)[number]

export const isPortfolioBreakdownKind = (value?: string): value is PortfolioAssetKind => PORTFOLIO_ASSET_KINDS.some((kind) => kind === value)

/** Where a kind stands among the categories, or would stand if none were missing. */
export function resolveCategoryIndex(categories: readonly { kind: PortfolioAssetKind }[], kind: string): number {
  const index = categories.findIndex((category) => category.kind === kind)
  return index < 0 ? PORTFOLIO_ASSET_KINDS.findIndex((known) => known === kind) : index
}
