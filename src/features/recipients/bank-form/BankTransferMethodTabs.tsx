/*
 * Translates between a transfer method and its place in a segmented control.
 */
import { AppSegmentedControl } from '@/ui'
import type { AddBankRecipientDraft } from '../bank'

type Method = AddBankRecipientDraft['transferMethod']

/**
 * The order must match that of `labels`: index 0 is 'ach', 1 is 'bicSwift'. An index beyond these
 * falls back to 'ach'.
 */
const METHODS: Method[] = ['ach', 'bicSwift']

type BankTransferMethodTabsProps = { labels: [ach: string, bicSwift: string]; value: Method; onChange: (method: Method) => void }

export const BankTransferMethodTabs = ({ labels, value, onChange }: BankTransferMethodTabsProps) => (
  <AppSegmentedControl values={labels} selectedIndex={METHODS.indexOf(value)} onChange={(index) => onChange(METHODS[index] ?? 'ach')} />
)
