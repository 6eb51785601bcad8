/*
 * Pays for a fiat deposit by Apple Pay.
 */
import { DepositApplePayRouteScreen } from '@/features/deposit/screens'

export default function DepositApplePayRoute() {
  return <DepositApplePayRouteScreen kind="fiat" />
}
