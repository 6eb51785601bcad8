import { stablecoinFiat } from '@/api'

/** A currency that deposits can be turned into. */
export type SettlementOption = {
  /** The stablecoin in which they arrive. */
  token: string
  currency: 'USD' | 'EUR'
  countryCode: string
}

export const SETTLEMENT_OPTIONS: readonly SettlementOption[] = [
  { token: 'USDC', currency: 'USD', countryCode: 'US' },
  { token: 'EURC', currency: 'EUR', countryCode: 'EU' },
]

export const settlementCurrencyLabel = (token: string): string => stablecoinFiat(token)?.code ?? token

export const settlementCountryCode = (token: string): string | undefined => stablecoinFiat(token)?.countryCode
