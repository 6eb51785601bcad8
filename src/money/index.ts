export { amountSeparators, clampAmountDecimals, displayAmountToRaw, formatAmountDisplay } from './amount-entry'
export type { AmountSeparators } from './amount-entry'
export { cardNumberDigitsOnly, detectCardNetwork, formatCardNumberInput, formatCompactCardNumber, getCardLastFour, isValidCardNumberLuhn } from './card-numbers'
export type { CardNetwork } from './card-numbers'
export { currencyToCountryCode, getCryptoUsdRate, getCurrencySymbol } from './currencies'
export { add, Decimal, div, isPositive, isZero, lte, money, mul, parseAmount, sanitizeAmountInput, toMoney } from './decimal'
export type { MoneyInput } from './decimal'
export {
  formatAmountToDecimalString,
  formatBalanceParts,
  formatCurrencyValue,
  formatFiatAmount,
  formatMoneyAmount,
  formatMoneyHoldingPrimary,
  formatMoneyPercent,
  formatMoneyTotal,
  formatSendAmountHint,
  formatSignedTokenAmount,
  formatTokenAmount,
  formatTokenBalance,
  setMainCurrencyResolver,
  tightenCurrencySymbol,
} from './formatting'
export type { BalanceParts, CurrencyFormatOptions, MainCurrencyCode, SignedAmountOptions } from './formatting'
