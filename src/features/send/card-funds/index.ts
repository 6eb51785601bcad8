export { CardFundsScreen } from './CardFundsScreen'
export { CardFundsSuccess } from './CardFundsSuccess'
