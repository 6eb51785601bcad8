import type { SupportedToken } from '@/api'
import type { CardNetwork } from '@/money'
import { isStablecoinDepositHolding, type DepositHolding } from '../assets/deposit-holding'
import type { DepositRouteKind } from '../drawer/drawer-store'
import type { DepositCard } from './deposit-session'

/** A way to bring an asset in. */
export type DepositMethod = {
  /** The kind, or the id of a saved card. */
  id: string
  kind: 'savedCard' | 'applePay' | 'anotherCard' | 'accountDetails' | 'qrCode' | 'cryptoAddress'
  network?: CardNetwork
}

const OTHER_METHODS = (['anotherCard', 'accountDetails', 'qrCode', 'cryptoAddress'] as const).map((kind): DepositMethod => ({ id: kind, kind }))

/** Nobody can pay by card yet, so no card is ever kept. */
export const depositRepository = {
  getSavedCards: (): DepositMethod[] => [],
  getOtherMethods: (): DepositMethod[] => OTHER_METHODS,
  getSavedCard: (_id: string): DepositCard | undefined => undefined,
  upsertSavedCard: (_card: DepositCard): void => {},
  removeSavedCard: (_id: string): void => {},
}

const ENABLED = ['cryptoAddress', 'accountDetails', 'qrCode']

/** What only money can take, and no other token. */
const OF_MONEY = ['applePay', 'anotherCard', 'accountDetails', 'savedCard']

export type OfferedMethods = { savedCards: DepositMethod[]; otherMethods: DepositMethod[]; disabledIds: string[] }

/** `hasTag`: without a tag there is no pay link to show. */
export function offeredMethods(holding: DepositHolding, routeKind: DepositRouteKind, hasTag: boolean, tokens?: SupportedToken[]): OfferedMethods {
  const isMoney = routeKind === 'fiat' || isStablecoinDepositHolding(holding.symbol, tokens)
  const savedCards = isMoney ? depositRepository.getSavedCards() : []
  const otherMethods = depositRepository.getOtherMethods().filter(({ kind }) => isMoney || !OF_MONEY.includes(kind))
  const isEnabled = (id: string) => ENABLED.includes(id) && (hasTag || id !== 'qrCode')
  const disabledIds = [...savedCards, ...otherMethods].map(({ id }) => id).filter((id) => !isEnabled(id))
  return { savedCards, otherMethods, disabledIds }
}
