export { useCardSendRecipients } from './card-recipients'
