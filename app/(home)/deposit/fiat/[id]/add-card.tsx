/*
 * Adds a card for payment within a fiat deposit.
 */
import { DepositAddCardRouteScreen } from '@/features/deposit/screens'

export default function DepositAddCardRoute() {
  return <DepositAddCardRouteScreen kind="fiat" />
}
