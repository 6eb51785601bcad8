export { resolveDynamicErrorMessage } from './error-message'
export { SolRentPrecheckError } from './transfer-failure'
export { useDynamicErrorToast } from './use-error-toast'
