export { formatSwapAmount, formatSwapFeeLabel, formatSwapGiveAmount, formatSwapRateLabel, swapMissingSol } from './amount-texts'
export { findSwapAsset, isSwapAmountWithinBalance, resolveDefaultFromAsset, resolveDefaultToAsset, swapAmountDecimals } from './assets'
export { buildSwapQuoteDto, useSwapQuote, type SwapQuoteState } from './quote'
export { useSwapSessionStore, type SwapEnd, type SwapQuoteSnapshot } from './session-store'
