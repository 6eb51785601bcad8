import { selectsAll, type AnalyticsAsset } from '@/features/analytics'
import type { MissingMovements } from '@/features/movements'
import type { Movement } from './use-all-movements'

/** Card payments belong to no asset, so they are only among all movements. */
export function movementsOfAssets(movements: Movement[], selectedIds: readonly string[], assets: readonly AnalyticsAsset[]): Movement[] {
  if (selectsAll(selectedIds, assets)) return movements
  const symbols = assets.filter(({ id }) => selectedIds.includes(id)).map(({ symbol }) => symbol.toUpperCase())
  // The token of a currency begins with its code: USDC is of USD.
  const isSelected = (token?: string | null) => symbols.some((symbol) => token?.toUpperCase().startsWith(symbol))
  return movements.filter(({ item }) => item && (isSelected(item.token) || isSelected(item.metadata?.toToken)))
}

/** Among some assets, no card payment can be missing. */
export const missingOfAssets = (missing: MissingMovements | undefined, selectedIds: readonly string[], assets: readonly AnalyticsAsset[]) =>
  missing === 'card' && !selectsAll(selectedIds, assets) ? undefined : missing
