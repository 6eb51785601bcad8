export { RecipientDetailsDrawer } from './RecipientDetailsDrawer'
