export { CardFundsScreen, CardFundsSuccess } from './card-funds'
export { SendConfirmation, SendConfirmScreen } from './confirm'
