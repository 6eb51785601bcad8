const SYMBOLS = new Map([
  ['USD', '$'],
  ['EUR', '€'],
  ['GBP', '£'],
  ['SGD', 'S$'],
])

const FLAG_REGIONS = new Map([
  ['USD', 'US'],
  ['GBP', 'GB'],
  ['EUR', 'EU'],
  ['UAH', 'UA'],
  ['SGD', 'SG'],
  ['NGN', 'NG'],
  ['AED', 'AE'],
  ['BRL', 'BR'],
  ['MXN', 'MX'],
  ['COP', 'CO'],
])

/** ISO 4217, where it is not 2. The locale services of the engines differ from it, and from each other. */
const MINOR_UNITS = new Map([
  ...'BIF CLP DJF GNF ISK JPY KMF KRW PYG RWF UGX UYI VND VUV XAF XOF XPF'.split(' ').map((code) => [code, 0] as const),
  ...'BHD IQD JOD KWD LYD OMR TND'.split(' ').map((code) => [code, 3] as const),
  ...'CLF UYW'.split(' ').map((code) => [code, 4] as const),
])

const FALLBACK_USD_PRICES = new Map([
  ['eth', '2600'],
  ['btc', '64000'],
  ['xrp', '0.56'],
  ['sol', '150'],
])

export const getCurrencySymbol = (code: string): string => SYMBOLS.get(code) ?? code

/** The region whose flag stands for a currency: "EU" for the euro. */
export const currencyToCountryCode = (code: string): string | undefined => FLAG_REGIONS.get(code.toUpperCase())

export const getCurrencyMinorUnits = (code: string): number => MINOR_UNITS.get(code.toUpperCase()) ?? 2

/**
 * Without a price of its own an asset gets an invented one here. Never convert an amount that is charged or paid
 * with it: take the asset's own `usdPrice`, and offer no conversion where that is missing.
 */
export function getCryptoUsdRate({ usdPrice, cryptoIcon }: { usdPrice?: string | null; cryptoIcon?: string | null }): string {
  return usdPrice || FALLBACK_USD_PRICES.get(cryptoIcon ?? '') || '1'
}
