import type { AssetClass, TokenOption } from '@/api'
import { foundBy } from '@/i18n'

/** A search looks through all classes. */
export function foundAssets(assets: readonly TokenOption[], tab: AssetClass, search: string): TokenOption[] {
  if (!search.trim()) return assets.filter(({ assetClass }) => assetClass === tab)
  const isFound = foundBy(search)
  return assets.filter(({ name, symbol }) => isFound(name, symbol))
}
