/*
 * Turns tokens into assets, and works out labels, views and the next selection from lists of ids.
 * Tokens are converted first; filtering then finds the assets in view, and the toggles build a new
 * selection. No function here changes a list that it is given.
 */
import { resolveAssetClass, resolveTokenIcon, stablecoinFiat, type AssetClass, type SupportedToken, type TokenIcon } from '@/api'
import { foundBy } from '@/i18n'

/** An asset as people know it: a stablecoin is the money that it stands for. */
export type AnalyticsAsset = TokenIcon & { id: string; name: string; symbol: string; assetClass: AssetClass }

/**
 * The id comes from the token's own symbol, not from the currency: USDC becomes "usdc" though it
 * is shown as USD, so two stablecoins of one currency stay apart.
 */
export function supportedTokenToAnalyticsAsset(token: SupportedToken): AnalyticsAsset {
  const fiat = stablecoinFiat(token.symbol)
  return {
    id: token.symbol.toLowerCase(),
    name: fiat?.name ?? token.name,
    symbol: fiat?.code ?? token.symbol,
    assetClass: resolveAssetClass(token),
    ...resolveTokenIcon(token),
  }
}

export const getDefaultAnalyticsAssetIds = (assets: readonly AnalyticsAsset[]): string[] => assets.map(({ id }) => id)

/** None means all, too. */
export const selectsAll = (selectedIds: readonly string[], assets: readonly AnalyticsAsset[]): boolean =>
  selectedIds.length === 0 || selectedIds.length === assets.length

/**
 * With five assets, five ids read as all, two go to counted, and one gives that asset's name.
 */
export function getAnalyticsSelectionLabel(
  selectedIds: readonly string[],
  assets: readonly AnalyticsAsset[],
  all: string,
  counted: (count: number) => string,
): string {
  if (selectsAll(selectedIds, assets)) return all
  if (selectedIds.length > 1) return counted(selectedIds.length)
  // An id that no asset has falls back to the text for all.
  return assets.find(({ id }) => id === selectedIds[0])?.name ?? all
}

export function filterAnalyticsAssets(assets: readonly AnalyticsAsset[], assetClass: AssetClass, search: string): AnalyticsAsset[] {
  const isFound = foundBy(search)
  return assets.filter((asset) => asset.assetClass === assetClass && isFound(asset.name, asset.symbol))
}

export const toggled = (selectedIds: readonly string[], id: string): string[] =>
  selectedIds.includes(id) ? selectedIds.filter((other) => other !== id) : [...selectedIds, id]

/** With or without all assets in view; those out of view stay as they are. */
export function bulkToggled(selectedIds: readonly string[], inView: readonly AnalyticsAsset[]): string[] {
  const ids = inView.map(({ id }) => id)
  const others = selectedIds.filter((id) => !ids.includes(id))
  // Fewer others means that something in view was ticked, so all of that goes. Otherwise nothing
  // in view was selected, and adding the ids repeats none that was there.
  return others.length < selectedIds.length ? others : [...selectedIds, ...ids]
}
