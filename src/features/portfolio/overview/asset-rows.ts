/*
 * Turns the portfolio's assets into texts and flags for the rows, one row for each asset and in
 * the same order. Amounts stay unformatted, and their null and undefined pass through for the list
 * to tell apart.
 */
import type { TranslateFn } from '@/i18n'
import type { PortfolioAssetKind } from '../asset-kinds'
import { isPortfolioEmpty, type PortfolioData, type PortfolioMoney } from '../portfolio-repository'

export type PortfolioAssetRowModel = PortfolioMoney & {
  kind: PortfolioAssetKind
  title: string
  subtitle: string
  /** Null: not known yet. */
  sharePercent?: number | null
  /** Nothing is held: the row invites to get some. */
  isActionable: boolean
}

export function resolvePortfolioAssets(data: PortfolioData, t: TranslateFn): PortfolioAssetRowModel[] {
  const isEmpty = isPortfolioEmpty(data)
  return data.assets.map(({ kind, amount, currency, count = 0, isHeld, sharePercent }) => {
    // A balance of zero is not held, so a spent token invites again.
    const invites = kind !== 'fiat' && !isHeld
    // In an empty portfolio the share is dropped; otherwise null stays, as not known yet.
    return {
      kind,
      title: t(`portfolio.${kind}`),
      subtitle: invites ? t(`portfolio.${kind}EmptyAction`) : t(`portfolio.${kind}Subtitle`, { count }),
      amount,
      currency,
      sharePercent: isEmpty ? undefined : sharePercent,
      isActionable: invites,
    }
  })
}
