import { lte, type MoneyInput } from '../decimal'
import type { MainCurrencyCode } from '../formatting'

/** Less of it cannot be typed, so nobody can pay with it. */
export const reachesCent = (amount: MoneyInput): boolean => lte('0.01', amount)

/** The stablecoin to preselect: the main currency's own, unless only the other one holds money. */
export function resolvePreferredFiatId(assets: readonly { id: string; balance: string }[], code: MainCurrencyCode = 'USD'): 'usdc' | 'eurc' {
  const [own, other] = code === 'EUR' ? (['eurc', 'usdc'] as const) : (['usdc', 'eurc'] as const)
  const holds = (id: string) => assets.some((asset) => asset.id === id && reachesCent(asset.balance))
  return !holds(own) && holds(other) ? other : own
}
