export { useCardSendRecipients } from './card-recipients'
export { needsSendReview, useSendSessionStore } from './session'
export { buildTransferTask } from './transfer'
export type { TransferOutcome, TransferTask } from './transfer'
