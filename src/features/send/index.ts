export { addFundsAddress, useCardSendRecipients } from './card-recipients'
export { needsSendReview, useOwnSend, useSendSessionStore } from './session'
export { buildTransferTask, resolveCardTopUpErrorMessage, resolveCardWithdrawErrorMessage, useCardTransfer } from './transfer'
export type { CardTransfer, TransferTask } from './transfer'
