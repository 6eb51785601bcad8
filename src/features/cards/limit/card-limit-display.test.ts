/*
 * Checks the sums of `cardLimitIn` at made-up rates in dollars per euro: from dollars to what is
 * shown, and from what is typed back to whole US cents.
 */
import { expect, test } from 'vitest'
import type { FiatDisplay } from '@/money/main-currency'
import { div, formatMoneyAmount, mul, toMoney } from '@/money'
import { cardLimitIn } from './card-limit-display'

const eurosAt = (rate: string): FiatDisplay => ({ code: 'EUR', usdToDisplay: (usd) => toMoney(div(usd, rate)), displayToUsd: (amount) => toMoney(mul(amount, rate)) })
const euros = eurosAt('1.08')
const card = (amount: string, currency = 'USD') => ({ currency, limit: { amount, frequency: 'per30DayPeriod' } })

test('a limit in dollars is shown and typed in euros, and goes back as it came unless somebody types', () => {
  const { currency, initialAmount, toUsdCents } = cardLimitIn(euros, card('500'))
  // 500 / 1.08 is 462.9629…, shown as 462.96. Typed back, that makes 499.9968 dollars or 49,999.68
  // cents, rounded up to 50,000. An emptied field counts as 0, unlike an untouched one.
  expect([currency, initialAmount, toUsdCents(), toUsdCents('462.96'), toUsdCents('0.00'), toUsdCents('')]).toEqual(['EUR', '462.96', 50_000, 50_000, 0, 0])
})

test.each(['50', '250', '10.01', '999.99'])('whoever sets %s euros reads them afterwards, whatever the rate', (typed) => {
  for (const rate of ['1.08', '1.0837', '1.17345']) {
    // 50 euros at 1.0837 are 5418.5 cents, which go out as 5419 and read 50.0046 euros, so 50.00
    // again.
    const cents = cardLimitIn(eurosAt(rate), card('500')).toUsdCents(typed)
    const { limit } = cardLimitIn(eurosAt(rate), card(toMoney(div(cents, 100))))
    expect(formatMoneyAmount(limit, 'USD')).toBe(formatMoneyAmount(typed, 'USD'))
  }
})

test('a card in another currency keeps it, and one without a limit begins empty', () => {
  expect(cardLimitIn(euros, card('92.5', 'GBP'))).toMatchObject({ currency: 'GBP', limit: '92.5', initialAmount: '92.5' })
  expect(cardLimitIn(euros, card('0')).initialAmount).toBe('')
})
