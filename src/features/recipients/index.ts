export { RecipientIcon, SavedRecipientMiniIcon } from './avatar'
export {
  ALL_RECIPIENT_FILTERS,
  FILTER_SECTION_MAP,
  filterRecipientsBySearch,
  getRecentGroupedSections,
  getRecipientFiltersForContext,
  hasRecipientsForFilter,
  resolveSendRecipientContext,
  shouldShowBankAccountAction,
} from './filters'
export type { RecipientFilter, SendRecipientContext, SendSource } from './filters'
export { RecipientDetailsDrawer, withContact } from './details'
export { contactsOverviewToSections, contactsRecentToGroups, payableRecord, userSearchResultToRecipient } from './from-contacts'
export type { RecentRecipientGroup, RecipientSections } from './from-contacts'
export { resolveSendFlow } from './recipient'
export type { BankAccountRecipient, CardRecipient, CryptoWalletRecipient, FriendRecipient, SendFlow, SendRecipient } from './recipient'
export { cryptoWalletRecipientFromAddress, isValidCryptoWalletAddress, shortenAddress } from './wallet-address'
