export { connectMainCurrency, getFiatDisplay, getMainCurrencyCode, keepMainCurrencyOf, useDisplayCurrency, useMainCurrencyCode } from './display-currency'
export type { FiatDisplay } from './display-currency'
export { reachesCent, resolvePreferredFiatId } from './preferred-fiat'
export { useMainCurrencyStore } from './store'
