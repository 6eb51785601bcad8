export { AddCardRecipientScreen } from './add-card/AddCardRecipientScreen'
