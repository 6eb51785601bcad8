import { formatFiatAmount } from '@/money'
import type { AnalyticsMode } from './summary'

/** What was spent has a minus, what was received has no sign. */
export const modeAmount = (amount: string, currency: string, mode: AnalyticsMode): string =>
  formatFiatAmount(amount, currency, { signed: mode === 'spending', positive: mode === 'income' })
