export { CardFundsScreen, CardFundsSuccess } from './card-funds'
export { SendConfirmation, SendConfirmScreen } from './confirm'
export { SendRecipientRouteScreen } from './recipient/SendRecipientRouteScreen'
export { SendSearchRouteScreen } from './recipient/SendSearchRouteScreen'
