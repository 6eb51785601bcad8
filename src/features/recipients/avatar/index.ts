export { CardNetworkBadge } from './badges'
export { CardIcon, RecipientIcon, SavedRecipientMiniIcon } from './RecipientIcon'
