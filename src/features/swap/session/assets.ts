import type { TokenOption } from '@/api'
import { isPositive, lte, parseAmount, type MainCurrencyCode } from '@/money'
import { resolvePreferredFiatId } from '@/money/main-currency'

const PREFERRED_TO_GET = 'GOLD'
const MONEY_DECIMALS = 2

export const findSwapAsset = (assets: readonly TokenOption[], id: string | null | undefined): TokenOption | null => assets.find((asset) => asset.id === id) ?? null

export function resolveDefaultFromAsset(assets: readonly TokenOption[], main: MainCurrencyCode): TokenOption | null {
  return findSwapAsset(assets, resolvePreferredFiatId(assets, main)) ?? assets.find(({ kind }) => kind === 'fiat') ?? assets[0] ?? null
}

/** `excludedId`: the asset to give. */
export function resolveDefaultToAsset(assets: readonly TokenOption[], lastToId: string | null, excludedId: string | null): TokenOption | null {
  const others = assets.filter(({ id }) => id !== excludedId)
  return (
    findSwapAsset(others, lastToId) ??
    others.find(({ symbol }) => symbol.toUpperCase() === PREFERRED_TO_GET) ??
    others.find(({ kind }) => kind === 'crypto') ??
    others[0] ??
    null
  )
}

/** How many decimals people may type. */
export const swapAmountDecimals = ({ kind, decimals }: Pick<TokenOption, 'kind' | 'decimals'>): number => (kind === 'fiat' ? MONEY_DECIMALS : decimals)

export function isSwapAmountWithinBalance(amount: string, { balance }: Pick<TokenOption, 'balance'>): boolean {
  const given = parseAmount(amount)
  return isPositive(given) && lte(given, parseAmount(balance))
}
