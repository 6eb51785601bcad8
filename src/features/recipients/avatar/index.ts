export { RecipientIcon, SavedRecipientMiniIcon } from './RecipientIcon'
