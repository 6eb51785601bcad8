export { isFiatRetryLaterError, resolveFiatEndorsementGate, resolveFiatGateReason } from '@/wallet/fiat-gates'
export { ApiError } from './api-error'
export { setSessionExpiredHandler } from './session-expiry'
export { ensureFreshAuthToken } from './session-token'
export { useRefreshBalances } from './use-refresh-balances'
export { getRecipientStats, getTransferStatus, prepareTransfer, resolveRecipient, submitTransfer } from './transfers'
export type { PreparedTransfer, RecipientStats, RecipientStatsQuery, ResolvedRecipient, TransferRequest, TransferStatus } from './transfers'
export {
  checkUsernameAvailable,
  claimUsername,
  deleteAvatar,
  deleteUser,
  getMe,
  updateMe,
  uploadAvatar,
  USER_ME_QUERY_KEY,
  useMe,
  useUserSearch,
} from './users'
export type { KycProfile, UserMe, UserProfileUpdate, UserSearchResult } from './users'
