/*
 * Builds the fixed list of currencies in which a virtual account is offered, each with its flag
 * code and the keys of its texts. One builder turns a lowercase name into a complete offer. The
 * currency codes, the lookup, the country code and the default all derive from that one list, so a
 * new entry reaches them together.
 */
import type { TextKey } from '@/i18n'

export type VirtualAccountBenefit = { titleKey: TextKey; subtitleKey: TextKey; icon: 'deposit' | 'conversion' }

export type VirtualAccountOffer = {
  currency: string
  /** Of the flag; "EU" for the euro. */
  countryCode: string
  titleKey: TextKey
  subtitleKey: TextKey
  benefits: VirtualAccountBenefit[]
}

type Offered = 'usd' | 'eur' | 'gbp' | 'aed' | 'aud' | 'brl' | 'cop' | 'mxn' | 'ngn'

/**
 * The name has to be lowercase, as it is part of the text keys: 'eur' gives
 * `virtualAccount.offers.eur.title`, while the currency becomes 'EUR'.
 */
const offer = (name: Offered, countryCode: string): VirtualAccountOffer => {
  const texts = `virtualAccount.offers.${name}` as const
  const benefit = (icon: VirtualAccountBenefit['icon']): VirtualAccountBenefit => ({
    titleKey: `${texts}.benefits.${icon}.title`,
    subtitleKey: `${texts}.benefits.${icon}.subtitle`,
    icon,
  })
  return {
    currency: name.toUpperCase(),
    countryCode,
    titleKey: `${texts}.title`,
    subtitleKey: `${texts}.subtitle`,
    benefits: [benefit('deposit'), benefit('conversion')],
  }
}

/** In the order in which they are shown everywhere. */
export const virtualAccountOffers: readonly VirtualAccountOffer[] = [
  offer('usd', 'US'),
  offer('eur', 'EU'),
  offer('gbp', 'GB'),
  offer('aed', 'AE'),
  offer('aud', 'AU'),
  offer('brl', 'BR'),
  offer('cop', 'CO'),
  offer('mxn', 'MX'),
  offer('ngn', 'NG'),
]

export const VIRTUAL_ACCOUNT_CURRENCIES: readonly string[] = virtualAccountOffers.map(({ currency }) => currency)

/**
 * Matches the exact case, so 'usd' finds nothing here; `virtualAccountCountryCode` raises the case
 * before it asks.
 */
export const getVirtualAccountOffer = (currency: string): VirtualAccountOffer | undefined => virtualAccountOffers.find((one) => one.currency === currency)

export const virtualAccountCountryCode = (currency: string): string | null => getVirtualAccountOffer(currency.toUpperCase())?.countryCode ?? null

/**
 * 'eur' gives 'EUR' and 'xyz' gives 'USD'. A fallback of the caller's is returned as it was
 * passed.
 */
export function resolveVirtualAccountCurrencyOrDefault(code: string, fallback = 'USD'): string {
  const currency = code.toUpperCase()
  return VIRTUAL_ACCOUNT_CURRENCIES.includes(currency) ? currency : fallback
}

/** It includes one account, in whatever currency. */
export const isFreePlanSpent = (accountCount: number): boolean => accountCount >= 1
