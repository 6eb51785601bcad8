import { div, isPositive, toMoney } from '@/money'

/** In US cents. */
export type CardBalance = {
  /** Below 0 when more was spent than there was. */
  spendingPower: number
  /** Backed by the collateral: it rises once a top-up has been counted. */
  creditLimit: number
}

/** A top-up that has arrived on the chain, and that the backend may not have counted yet. */
export type PendingCardTopUp = {
  amountCents: number
  creditLimitBefore: number
  spendingPowerBefore: number
  /** In milliseconds since 1970. */
  expiresAt: number
}

/** In US dollars. */
export const spendingPowerUsd = (balance: CardBalance | undefined): string => toMoney(div(balance?.spendingPower, 100))

/** What the card adds to the person's money. A debt adds nothing. */
export const cardMoneyUsd = (balance: CardBalance | undefined): string => (isPositive(balance?.spendingPower) ? spendingPowerUsd(balance) : '0')

/** `balance` as the backend tells it. */
export const livePendingTopUps = (topUps: PendingCardTopUp[], balance: CardBalance, now: number): PendingCardTopUp[] =>
  topUps.filter(
    ({ amountCents, creditLimitBefore, spendingPowerBefore, expiresAt }) =>
      expiresAt > now && balance.creditLimit <= creditLimitBefore && balance.spendingPower < spendingPowerBefore + amountCents,
  )

export function applyPendingTopUps(balance: CardBalance, topUps: PendingCardTopUp[]): CardBalance {
  const sum = topUps.reduce((cents, { amountCents }) => cents + amountCents, 0)
  return sum ? { ...balance, spendingPower: balance.spendingPower + sum } : balance
}
