export { DepositAddressCard } from './DepositAddressCard'
export { DepositAddressTagCard } from './DepositAddressTagCard'
export { TokenAddressIcon } from './TokenAddressIcon'
