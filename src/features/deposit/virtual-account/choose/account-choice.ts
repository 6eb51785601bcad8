import { stablecoinFiat, type FiatChannel, type VirtualAccount } from '@/api'
import { corridorOptions, schemaLabel, type CorridorOption } from '../corridor/corridors'
import { getVirtualAccountOffer, isFreePlanSpent, VIRTUAL_ACCOUNT_CURRENCIES, type VirtualAccountOffer } from '../offers'

/** What there is to say about the currency in front. */
export type AccountChoice = {
  /** Those with a channel. */
  currencies: string[]
  currency: string
  offer: VirtualAccountOffer
  corridors: CorridorOption[]
  /** The account that the person has in this currency. */
  account?: VirtualAccount
  /** Their kinds of accounts, while another kind is still on offer. */
  activatedCorridors: string[]
  /** Only if all their accounts in this currency agree. */
  settlementCurrency?: string
  /** The plan includes no further account. */
  isBlocked: boolean
}

/** None while no currency has a channel. A chosen one without a channel gives way to the first, and comes back with its channels. */
export function accountChoice(channels: readonly FiatChannel[], accounts: readonly VirtualAccount[], chosen: string): AccountChoice | null {
  const served = new Set(channels.map(({ currency }) => currency.toUpperCase()))
  const currencies = VIRTUAL_ACCOUNT_CURRENCIES.filter((currency) => served.has(currency))
  const currency = currencies.includes(chosen) ? chosen : currencies[0]
  const offer = currency && getVirtualAccountOffer(currency)
  if (!offer) return null

  const own = accounts.filter((account) => account.currency.toUpperCase() === currency)
  const ownSchemas = own.map(({ schema }) => schema)
  const corridors = corridorOptions(channels, currency)
  const isMoreOnOffer = corridors.some(({ closed, schema }) => !closed && !ownSchemas.includes(schema))
  const settlements = new Set(own.map(({ currencyOut }) => stablecoinFiat(currencyOut)?.code ?? currencyOut))
  return {
    currencies,
    currency,
    offer,
    corridors,
    account: own[0],
    activatedCorridors: isMoreOnOffer ? ownSchemas.map(schemaLabel) : [],
    settlementCurrency: settlements.size === 1 ? [...settlements][0] : undefined,
    isBlocked: !own.length && isFreePlanSpent(accounts.length),
  }
}
