import type { AssetClass, TokenOption } from '@/api'

/** A search looks through all classes. */
export function foundAssets(assets: readonly TokenOption[], tab: AssetClass, search: string): TokenOption[] {
  const query = search.trim().toLowerCase()
  if (!query) return assets.filter(({ assetClass }) => assetClass === tab)
  return assets.filter(({ name, symbol }) => [name, symbol].some((text) => text.toLowerCase().includes(query)))
}
