export { buildBankTransferReview, formatBankTransfer, type BankTransferReview } from './bank-transfer'
export { BankTransferReviewPage } from './BankTransferReviewPage'
export { BankTransferReviewScreen } from './BankTransferReviewScreen'
