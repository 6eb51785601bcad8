/*
 * Joins the currency chosen in this step with the bank records into one of three states to draw.
 */
import { useMemo } from 'react'
import { useBankRecords } from '../../account-opening/use-bank-records'
import { useStepChoice } from '../../drawer/use-step-choice'
import { accountChoice, type AccountChoice } from './account-choice'

type ChoiceState =
  { is: 'loading' } | { is: 'failed'; error: unknown; retry: () => Promise<unknown> } | { is: 'ready'; choice: AccountChoice; choose: (currency: string) => void }

export function useAccountChoice(initialCurrency: string): ChoiceState {
  const [chosen, choose] = useStepChoice('currency', initialCurrency)
  const { channels, accounts, error, isLoading, retry } = useBankRecords()
  const choice = useMemo(() => channels && accounts && accountChoice(channels, accounts, chosen), [channels, accounts, chosen])
  // Comes before the loading and error checks, so records that are there win over both. A null
  // choice, where no currency has a channel, ends as failed once loading is over.
  if (choice) return { is: 'ready', choice, choose }
  return isLoading ? { is: 'loading' } : { is: 'failed', error, retry }
}
