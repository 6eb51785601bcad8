export { prepareOrder, runSwap, type SwapRunResult, type SwapStage } from './run-swap'
export { resolveSwapErrorMessage, type SwapErrorMessage } from './swap-error-message'
