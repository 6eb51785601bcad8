export { DepositAddCardRouteScreen } from './card/DepositAddCardRouteScreen'
export { DepositCardRouteScreen, DepositCryptoCardRouteScreen } from './card/DepositCardRouteScreens'
export { DepositApplePayRouteScreen } from './DepositApplePayRouteScreen'
