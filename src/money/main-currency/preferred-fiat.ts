import { isPositive } from '../decimal'
import type { MainCurrencyCode } from '../formatting'

/** The stablecoin to preselect: the main currency's own, unless only the other one holds money. */
export function resolvePreferredFiatId(assets: readonly { id: string; balance: string }[], code: MainCurrencyCode = 'USD'): 'usdc' | 'eurc' {
  const [own, other] = code === 'EUR' ? (['eurc', 'usdc'] as const) : (['usdc', 'eurc'] as const)
  const holds = (id: string) => assets.some((asset) => asset.id === id && isPositive(asset.balance))
  return !holds(own) && holds(other) ? other : own
}
