export type { ReadPasscode } from '@/features/payments'
export { runSwap, type SwapRunResult, type SwapStage } from './run-swap'
export { resolveSwapErrorMessage, type SwapErrorMessage } from './swap-error-message'
