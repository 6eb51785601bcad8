import { canGoOn, useLedger } from './ledger'

/** Whether whoever asks for a withdrawal of this amount goes on with an earlier one, which takes nothing more off the card. */
export const useIsWithdrawalOpen = (amount: string): boolean =>
  useLedger(({ entries }) => entries.some((entry) => entry.payment.kind === 'withdrawal' && entry.payment.shown.amount === amount && canGoOn(entry)))
