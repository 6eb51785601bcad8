export { runSwap, type SwapRunResult, type SwapStage } from './run-swap'
/** For payments that remember themselves what they have exchanged. */
export { forget as forgetExchange } from './submitted-orders'
export { resolveSwapErrorMessage, type SwapErrorMessage } from './swap-error-message'
