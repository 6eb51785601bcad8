export { ApiError } from './api-error'
export { setSessionExpiredHandler } from './session-expiry'
export { ensureFreshAuthToken } from './session-token'
export { useRefreshBalances } from './use-refresh-balances'
