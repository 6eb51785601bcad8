export { useCardSendRecipients } from './card-recipients'
export { needsSendReview, useSendSessionStore } from './session'
