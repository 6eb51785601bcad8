import { div, money, toMoney } from '@/money'

/** What people would call the same payment. */
export type Payment = {
  kind: 'payment' | 'exchange' | 'topUp' | 'withdrawal'
  /** What leaves, and how much of it in whole tokens; off the card in cents. */
  token: string
  amount: string
  /** All names of whom it pays, as far as they are known; for an exchange and a withdrawal, what the money becomes. */
  payee: string[]
  /** The details of an account that was typed. They never leave the memory. */
  account?: string
  /** An account's last digits. Another one may have them, too. */
  last4?: string
  /** How much, and to whom or for what, as people confirmed it. */
  shown: { amount: string; name?: string }
}

/** People repeat what they have typed. Off the card, it is other cents when the rate has moved; all else leaves as typed, and its text may be rounded. */
export const isSameAmount = (earlier: Payment, now: Payment): boolean =>
  earlier.amount === now.amount || (now.kind === 'withdrawal' && earlier.shown.amount === now.shown.amount)

/** "other": another wish, which may be meant in place of the earlier one. `isRetryOffered`: people were asked to try that again. */
export function compare(earlier: Payment, now: Payment, isRetryOffered = false): 'same' | 'other' | undefined {
  if (earlier.kind !== now.kind) return undefined
  const hasToken = earlier.token === now.token
  const hasPayee = earlier.payee.some((name) => now.payee.includes(name)) || (now.account !== undefined && earlier.account === now.account)
  if (hasToken && hasPayee && isSameAmount(earlier, now)) return 'same'
  switch (now.kind) {
    case 'exchange':
      return undefined
    case 'payment':
      return (hasToken || isRetryOffered) && (hasPayee || (now.last4 !== undefined && earlier.last4 === now.last4)) ? 'other' : undefined
    default:
      return 'other'
  }
}

/** What a withdrawal has brought into the wallet. */
export const dollarsOf = ({ amount }: Payment): string => toMoney(div(amount, 100))

/** Whoever takes dollars off the card and exchanges just these has what a withdrawal of both parts would have brought. */
export const isRemainder = (withdrawal: Payment, { kind, token, amount, payee }: Payment): boolean =>
  withdrawal.kind === 'withdrawal' &&
  kind === 'exchange' &&
  token === withdrawal.token &&
  money(amount).eq(dollarsOf(withdrawal)) &&
  payee.some((name) => withdrawal.payee.includes(name))

/** Of two payments that share one of these, only the later may make its first submit. */
export function claimsOf({ kind, token, payee, account, last4 }: Payment): string[] {
  if (kind === 'topUp' || kind === 'withdrawal') return [kind]
  return [...payee, account, last4].flatMap((name) => (name === undefined ? [] : `${kind} ${token} ${name}`))
}
