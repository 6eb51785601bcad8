import type { TokenOption } from '@/api'
import { formatSendAmountHint } from '@/money'
import { useDisplayCurrency } from '@/money/main-currency'
import { QuickAmounts } from '@/ui'
import { FIAT_AMOUNT_HINTS, resolveHintAmountInput, type AmountEntryMode } from '../session'

type SendAmountHintsProps = { currency: TokenOption; entryMode?: AmountEntryMode; onAmountChange: (amount: string) => void }

/** Round sums of money. None where nobody knows what the currency is worth. */
export function SendAmountHints({ currency, entryMode = 'fiat', onAmountChange }: SendAmountHintsProps) {
  const display = useDisplayCurrency()
  const code = currency.kind === 'fiat' ? currency.currencyCode : display.code
  const hints = FIAT_AMOUNT_HINTS.map((hint) => ({ label: formatSendAmountHint(hint, code), amount: resolveHintAmountInput(hint, currency, entryMode, display) }))
  return <QuickAmounts amounts={hints.filter(({ amount }) => amount)} onChoose={onAmountChange} />
}
