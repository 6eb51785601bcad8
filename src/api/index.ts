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
export { getCachedPortfolio, PORTFOLIO_QUERY_KEY, tokenBalanceAmount, usePortfolio } from './portfolio'
export type { Portfolio, PortfolioBalance } from './portfolio'
export { EUR_USD_RATE_QUERY_KEY, useEurUsdRate } from './eur-usd-rate'
export type { EurUsdRate } from './eur-usd-rate'
export { getCachedTokens, getTokenBySymbol, resolveAssetClass, resolveTokenIcon, stablecoinFiat, useSupportedTokens } from './tokens'
export type { AssetClass, StablecoinFiat, SupportedToken, TokenIcon } from './tokens'
export { resolveTokenOptions, STATIC_TOKENS, supportedTokenToOption } from './token-options'
export type { TokenOption } from './token-options'
export { FIAT_TRANSACTIONS_QUERY_KEY, TRANSACTION_HISTORY_QUERY_KEY, useTransactionHistory } from './history'
export type { FiatReceipt, FiatTransaction, MovementStatus, MovementType, TransactionHistoryItem } from './activity-feed'
export {
  createVirtualAccount,
  getWithdrawQuote,
  getWithdrawStatus,
  isVirtualAccountPending,
  prepareWithdraw,
  simulatePayin,
  submitWithdraw,
  useFiatChannels,
  useVirtualAccounts,
  VIRTUAL_ACCOUNTS_QUERY_KEY,
} from './fiat'
export type {
  BankAddress,
  FiatChannel,
  PreparedWithdraw,
  VirtualAccount,
  VirtualAccountRequest,
  WithdrawDestination,
  WithdrawQuote,
  WithdrawQuoteRequest,
  WithdrawRequest,
} from './fiat'
export { getSwapOrder, getSwapOrders, getSwapQuote, isSwapRateLimited, prepareSwap, readSwapError, submitSwap } from './swap'
export type { SwapErrorInfo, SwapOrder, SwapPrepared, SwapQuote, SwapQuoteRequest } from './swap'
export {
  CARD_AGREEMENTS_QUERY_KEY,
  CARD_COLLATERAL_QUERY_KEY,
  CARD_TRANSACTIONS_ALL_QUERY_KEY,
  CARDS_QUERY_KEY,
  collateralBlockedBy,
  downloadCardStatement,
  getCachedCardCollateral,
  getCardSecrets,
  getCardTransaction,
  prepareCollateralWithdrawal,
  submitCollateralWithdrawal,
  useAllCardTransactionsQuery,
  useCardAgreementsQuery,
  useCardBalance,
  useCardCollateral,
  useCardsQuery,
  useCardTransactionsQuery,
} from './cards'
export type {
  ApiCard,
  CardAgreements,
  CardAgreementsAcceptance,
  CardCollateral,
  CardIssueRequest,
  CardSecrets,
  CardUpdate,
  CollateralWithdrawalPrepared,
} from './cards'
export {
  useAcceptCardAgreements,
  useActivateCard,
  useCancelCard,
  useCardSecrets,
  useIssueCard,
  useSetCardPin,
  useUpdateCard,
} from './card-changes'
export { cardMoneyUsd, spendingPowerUsd } from './card-balance'
export type { CardBalance } from './card-balance'
export { cardTransactionAt } from './card-transactions'
export type { CardReceipt, CardTransaction } from './card-transactions'
export { CARD_BALANCE_QUERY_KEY, recordCardTopUp, snapshotCardBalance } from './card-top-ups'
