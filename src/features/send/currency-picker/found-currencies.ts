/*
 * Tells which asset classes have a currency, in the order of ASSET_CLASSES, and finds the
 * currencies of one class by name, symbol or currency code.
 */
import { ASSET_CLASSES, type AssetClass, type TokenOption } from '@/api'
import { foundBy } from '@/i18n'

/** One tab for each. */
export const classesOf = (currencies: readonly TokenOption[]): AssetClass[] => ASSET_CLASSES.filter((one) => currencies.some(({ assetClass }) => assetClass === one))

export function foundCurrencies(currencies: readonly TokenOption[], tab: AssetClass | undefined, search: string): TokenOption[] {
  const isFound = foundBy(search)
  return currencies.filter(({ assetClass, name, symbol, currencyCode }) => assetClass === tab && isFound(name, symbol, currencyCode))
}
