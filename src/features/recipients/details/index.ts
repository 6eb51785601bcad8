export { RecipientDetailsDrawer } from './RecipientDetailsDrawer'
export { withContact } from './saved-record'
