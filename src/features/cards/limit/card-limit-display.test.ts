import { expect, test } from 'vitest'
import type { FiatDisplay } from '@/money/main-currency'
import { div, mul, toMoney } from '@/money'
import { cardLimitIn } from './card-limit-display'

const euros: FiatDisplay = { code: 'EUR', usdToDisplay: (usd) => toMoney(div(usd, '1.08')), displayToUsd: (amount) => toMoney(mul(amount, '1.08')) }
const card = (amount: string, currency = 'USD') => ({ currency, limit: { amount, frequency: 'per30DayPeriod' } })

test('a limit in dollars is shown and typed in euros, and goes back as it came unless somebody types', () => {
  const { currency, initialAmount, toUsdCents } = cardLimitIn(euros, card('500'))
  expect([currency, initialAmount, toUsdCents(), toUsdCents('462.96'), toUsdCents('0.00'), toUsdCents('')]).toEqual(['EUR', '462.96', 50_000, 49_999, 0, 0])
})

test('a card in another currency keeps it, and one without a limit begins empty', () => {
  expect(cardLimitIn(euros, card('92.5', 'GBP'))).toMatchObject({ currency: 'GBP', limit: '92.5', initialAmount: '92.5' })
  expect(cardLimitIn(euros, card('0')).initialAmount).toBe('')
})
