import type { TranslateFn } from '@/i18n'
import { isZero } from '@/money'
import { PORTFOLIO_ASSET_KINDS, type PortfolioAssetKind } from '../asset-kinds'
import { isPortfolioEmpty, type PortfolioData } from '../portfolio-repository'

export type PortfolioAssetRowModel = {
  kind: PortfolioAssetKind
  title: string
  subtitle: string
  /** Null: not known yet, as the share. Absent: held, but nothing of it has a price. */
  amount?: string | null
  currency: string
  sharePercent?: number | null
  /** Nothing is held: the row invites to get some. */
  isActionable: boolean
}

export function resolvePortfolioAssets(data: PortfolioData, t: TranslateFn): PortfolioAssetRowModel[] {
  const isEmpty = isPortfolioEmpty(data)
  return PORTFOLIO_ASSET_KINDS.map((kind) => {
    const asset = data.assets.find((one) => one.kind === kind)
    const amount = asset ? asset.amount : '0'
    const isHeld = asset?.isHeld ?? false
    const invites = kind !== 'fiat' && !isHeld
    return {
      kind,
      title: t(`portfolio.${kind}`),
      subtitle: invites ? t(`portfolio.${kind}EmptyAction`) : t(`portfolio.${kind}Subtitle`, { count: asset?.count ?? 0 }),
      amount: isHeld && amount !== null && isZero(amount) ? undefined : amount,
      currency: asset?.currency ?? data.total.currency,
      sharePercent: isEmpty ? undefined : asset?.sharePercent,
      isActionable: invites,
    }
  })
}
