/*
 * Shows quick amounts labelled in money but entered in the field's unit: at 150 dollars a token,
 * "10" enters '0.06666666'.
 */
import { formatSendAmountHint } from '@/money'
import { QuickAmounts } from '@/ui'
import { DEPOSIT_AMOUNT_HINTS, type AmountEntry } from './amount-entry'

export const DepositAmountHints = ({ entry, onAmountChange }: { entry: AmountEntry; onAmountChange: (amount: string) => void }) => (
  <QuickAmounts
    amounts={DEPOSIT_AMOUNT_HINTS.map((hint) => ({ label: formatSendAmountHint(hint, entry.hintCurrency), amount: entry.fromHint(hint) }))}
    onChoose={onAmountChange}
  />
)
