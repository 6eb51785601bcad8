import { applyPendingTopUps, livePendingTopUps, type CardBalance, type PendingCardTopUp } from './card-balance'
import { queryClient } from './query-client'
import { currentSession, ofThisSession } from './session-counter'

const TOP_UP_LIFETIME_MS = 600000

export const CARD_BALANCE_QUERY_KEY = ['cards', 'balance']

const TRANSACTIONS_OF_ANY_CARD = ['cards', 'transactions']

const isEqual = (one: CardBalance, other: CardBalance) => one.creditLimit === other.creditLimit && one.spendingPower === other.spendingPower

type Known = { balance?: CardBalance; topUps: PendingCardTopUp[] }

const known = ofThisSession((): Known => ({ topUps: [] }))

/** Whose balance it was: a transfer may end after its sender has signed out. */
const sessions = new WeakMap<CardBalance, number>()

/** The balance as the backend last told it. Take it before a top-up begins, and hand it to `recordCardTopUp` unchanged. */
export const snapshotCardBalance = (): CardBalance | undefined => known().balance

/** Shows a completed top-up at once, though the backend counts it some minutes later. */
export function recordCardTopUp(amountCents: number, snapshot: CardBalance | undefined): void {
  if (!snapshot || !(amountCents > 0) || sessions.get(snapshot) !== currentSession()) return
  const shown = queryClient.getQueryData<CardBalance>(CARD_BALANCE_QUERY_KEY)
  if (!shown) return
  known().topUps.push({
    amountCents,
    creditLimitBefore: snapshot.creditLimit,
    spendingPowerBefore: snapshot.spendingPower,
    expiresAt: Date.now() + TOP_UP_LIFETIME_MS,
  })
  queryClient.setQueryData<CardBalance>(CARD_BALANCE_QUERY_KEY, { ...shown, spendingPower: shown.spendingPower + amountCents })
}

/** Call it as soon as money is off the card: it must not hide a top-up that is counted before the next reading. */
export function noteCardWithdrawal(amountCents: number): void {
  const current = known()
  current.topUps = current.topUps.map((topUp) => ({
    ...topUp,
    creditLimitBefore: topUp.creditLimitBefore - amountCents,
    spendingPowerBefore: topUp.spendingPowerBefore - amountCents,
  }))
}

/** Reads the balance and adds the top-ups that are missing in it. */
export async function withPendingCardTopUps(readBalance: () => Promise<CardBalance>): Promise<CardBalance> {
  const session = currentSession()
  const balance = await readBalance()
  if (session !== currentSession()) return balance
  sessions.set(balance, session)
  const current = known()
  // Whatever has moved it stands among the card's transactions by now.
  if (current.balance && !isEqual(current.balance, balance)) void queryClient.invalidateQueries({ queryKey: TRANSACTIONS_OF_ANY_CARD })
  current.balance = balance
  current.topUps = livePendingTopUps(current.topUps, balance, Date.now())
  return applyPendingTopUps(balance, current.topUps)
}
