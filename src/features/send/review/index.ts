export { buildBankTransferReview, formatBankTransfer, type BankTransferReview } from './bank-transfer'
export { BankTransferReviewPage } from './BankTransferReviewPage'
export { BankTransferReviewScreen } from './BankTransferReviewScreen'
export { whyNoPrice } from './why-no-price'
