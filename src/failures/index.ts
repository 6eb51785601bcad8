export { backendWords, resolveDynamicErrorMessage, resolvePaymentErrorMessage } from './error-message'
export { parseTransferSubmitError, SolRentPrecheckError, TransferAlreadySubmittedError, TransferFailedError } from './transfer-failure'
export type { SolRentReason } from './transfer-failure'
export { useDynamicErrorToast } from './use-error-toast'
