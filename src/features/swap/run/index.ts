export { changedPrice } from './confirmed-price'
export { prepareOrder, runSwap, type SwapRunResult, type SwapStage } from './run-swap'
export { explainSwapError, resolvePriceErrorMessage, resolveSwapErrorMessage, type SwapErrorMessage } from './swap-error-message'
