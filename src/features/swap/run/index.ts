export { runSwap, type ConfirmUserPaysGas, type ReadPasscode, type SwapRunResult, type SwapStage } from './run-swap'
export { resolveSwapErrorMessage, type SwapErrorMessage } from './swap-error-message'
