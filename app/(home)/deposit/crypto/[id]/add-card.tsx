/*
 * Adds a card for payment within a crypto deposit.
 */
import { DepositAddCardRouteScreen } from '@/features/deposit/screens'

export default function DepositCryptoAddCardRoute() {
  return <DepositAddCardRouteScreen kind="crypto" />
}
