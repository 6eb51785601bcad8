export { SendConfirmation, SendConfirmScreen } from './confirm'
export { BankTransferReviewPage, BankTransferReviewScreen } from './review'
