export { DepositAddCardRouteScreen, DepositApplePayRouteScreen, DepositCardRouteScreen, DepositCryptoCardRouteScreen } from './pay-in'
