/*
 * Pays for a crypto deposit by Apple Pay.
 */
import { DepositApplePayRouteScreen } from '@/features/deposit/screens'

export default function DepositCryptoApplePayRoute() {
  return <DepositApplePayRouteScreen kind="crypto" />
}
