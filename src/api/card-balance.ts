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

/**
 * Those that the backend has not counted in this balance, as it tells it. Any rise counts the oldest, and the others as
 * far as it goes. Whoever waits on compares with this balance from now on: money may have left the card meanwhile.
 */
export function livePendingTopUps(topUps: PendingCardTopUp[], { creditLimit, spendingPower }: CardBalance, now: number): PendingCardTopUp[] {
  let counted = 0
  const isCounted = ({ amountCents, creditLimitBefore, spendingPowerBefore }: PendingCardTopUp): boolean => {
    const rise = creditLimit - creditLimitBefore - counted
    if (counted ? rise < amountCents : rise <= 0 && spendingPower < spendingPowerBefore + amountCents) return false
    counted += amountCents
    return true
  }
  return topUps
    .filter((topUp) => topUp.expiresAt > now && !isCounted(topUp))
    .map((topUp) => ({ ...topUp, creditLimitBefore: creditLimit, spendingPowerBefore: spendingPower }))
}

export function applyPendingTopUps(balance: CardBalance, topUps: PendingCardTopUp[]): CardBalance {
  const sum = topUps.reduce((cents, { amountCents }) => cents + amountCents, 0)
  return sum ? { ...balance, spendingPower: balance.spendingPower + sum } : balance
}
