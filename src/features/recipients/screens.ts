export { AddCardRecipientScreen } from './add-card/AddCardRecipientScreen'
export { AddBankRecipientScreen } from './bank-form/AddBankRecipientScreen'
export { EditBankContactScreen } from './bank-form/EditBankContactScreen'
export { SaveBankRecipientScreen } from './bank-form/SaveBankRecipientScreen'
