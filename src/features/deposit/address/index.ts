export { AddressWarning } from './AddressWarning'
export { DepositAddressCard } from './DepositAddressCard'
export { DepositAddressTagCard } from './DepositAddressTagCard'
export { TokenAddressIcon } from './TokenAddressIcon'
