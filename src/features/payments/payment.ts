/** What people would call the same payment. */
export type Payment = {
  kind: 'payment' | 'exchange' | 'topUp' | 'withdrawal'
  /** What leaves, and how much of it in whole tokens. */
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

/** "other": another wish, which may be meant in place of the earlier one. */
export function compare(earlier: Payment, now: Payment): 'same' | 'other' | undefined {
  if (earlier.kind !== now.kind) return undefined
  const hasToken = earlier.token === now.token
  const hasPayee = earlier.payee.some((name) => now.payee.includes(name)) || (now.account !== undefined && earlier.account === now.account)
  if (hasToken && hasPayee && earlier.amount === now.amount) return 'same'
  switch (now.kind) {
    case 'exchange':
      return undefined
    case 'payment':
      return hasToken && (hasPayee || (now.last4 !== undefined && earlier.last4 === now.last4)) ? 'other' : undefined
    default:
      return 'other'
  }
}

/** Of two payments that share one of these, only the later may make its first submit. */
export function claimsOf({ kind, token, payee, account, last4 }: Payment): string[] {
  if (kind === 'topUp' || kind === 'withdrawal') return [kind]
  return [...payee, account, last4].flatMap((name) => (name === undefined ? [] : `${kind} ${token} ${name}`))
}
