import { formatCurrencyValue, type MoneyInput } from '@/money'
import type { FiatDisplay } from '@/money/main-currency'

/** Short, as in "$12.5", and in the layout of the currency that is shown, whatever the person's main currency. */
export const formatHomeAmount = (amountUsd: MoneyInput, { code: main, usdToDisplay }: FiatDisplay): string =>
  formatCurrencyValue(usdToDisplay(amountUsd), main, { minimumFractionDigits: 0, maximumFractionDigits: 2 }, main)
