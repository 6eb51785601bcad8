/*
 * Builds the list of assets on offer, currencies first and then the tokens that are not
 * stablecoins, and narrows it by tab and search text.
 */
import type { AssetClass, SupportedToken } from '@/api'
import { foundBy } from '@/i18n'
import { DEPOSIT_FIAT_OPTIONS, supportedTokenToDepositHolding, type DepositHolding } from './deposit-holding'

/** The currencies stand for their stablecoins, which have no rows of their own. */
export const offeredAssets = (tokens: readonly SupportedToken[]): DepositHolding[] => [
  ...DEPOSIT_FIAT_OPTIONS,
  ...tokens.filter(({ isStablecoin }) => !isStablecoin).map(supportedTokenToDepositHolding),
]

type Titled = { asset: DepositHolding; title: string }

/**
 * An asset must belong to the tab and match the search by its shown title, its own name or a
 * symbol, so a translated title does not hide the original name.
 */
export function foundAssets(assets: readonly Titled[], tab: AssetClass, search: string): Titled[] {
  const isFound = foundBy(search)
  return assets.filter(({ asset, title }) => asset.assetClass === tab && isFound(title, asset.name, asset.symbol, asset.primaryCurrency))
}
