export { AddRecipientDrawer } from './add-recipient/AddRecipientDrawer'
export type { RecipientToAdd } from './add-recipient/AddRecipientDrawer'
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
export { contactsOverviewToSections, contactsRecentToGroups, isPayable, payableRecord, userSearchResultToRecipient } from './from-contacts'
export type { RecentRecipientGroup, RecipientSections } from './from-contacts'
export { resolveSendFlow } from './recipient'
export type { BankAccountRecipient, CardRecipient, CryptoWalletRecipient, FriendRecipient, SendFlow, SendRecipient } from './recipient'
export { isNewBankAccount } from './recipient-step/new-bank-account'
export { RecipientScreen } from './recipient-step/RecipientScreen'
export { RecipientSearchScreen } from './search/RecipientSearchScreen'
export { cryptoWalletRecipientFromAddress, isValidCryptoWalletAddress, shortenAddress } from './wallet-address'
