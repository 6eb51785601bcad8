import { answerTo, stateOf } from './entry'
import { isOthers, useLedger } from './ledger'

/** Whether whoever asks for a withdrawal of this amount may go on with an earlier one, which takes nothing more off the card. */
export const useIsWithdrawalOpen = (amount: string): boolean =>
  useLedger(({ entries }) =>
    entries.some((entry) => {
      const { kind, shown } = entry.payment
      return kind === 'withdrawal' && shown.amount === amount && stateOf(entry) !== 'completed' && answerTo(entry, 'same') !== 'pay' && !isOthers(entry)
    }),
  )
