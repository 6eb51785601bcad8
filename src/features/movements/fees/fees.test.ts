/*
 * Checks how fees are rounded, how markups read, which lines a receipt prints and which country a
 * recipient gets. The receipt cases run through `lines`, which joins label and value of each row,
 * so a case pins wording, order and absence of lines together.
 */
import { expect, test } from 'vitest'
import type { FiatReceipt } from '@/api'
import { money, toMoney } from '@/money'
import { fiatReceiptRows, fxFeePercentSuffix, recipientCountry, roundFee } from '.'

test.each([
  ['1.23456', '1.23'],
  ['0.005', '0.01'],
  ['0.004', '0.004'],
  ['0.00005', '0.0001'],
  ['0.00004', '0.00004'],
  ['0.000000004', '0.000000004'],
  ['0', '0'],
])('a fee of %s is told as %s', (fee, told) => expect(toMoney(roundFee(money(fee)))).toBe(told))

// A hundred basis points are one percent, so 50 / 100 gives 0.5. Missing, zero and negative
// markups add no text.
test.each([
  [undefined, ''],
  [0, ''],
  [-5, ''],
  [50, ' (0.5%)'],
  [100, ' (1%)'],
  [7, ' (0.07%)'],
])('%s basis points read "%s"', (bps, text) => expect(fxFeePercentSuffix(bps)).toBe(text))

/**
 * Keeps the last part of a key: "activity.details.youSend" becomes "youSend", "swap.rate" becomes
 * "rate".
 */
const t = (key: string) => key.split('.').at(-1)!

/** Label and value of each line, for 100 USDC. */
const lines = (type: 'on_ramp' | 'off_ramp' | 'deposit', receipt: FiatReceipt) =>
  fiatReceiptRows({ type, amount: '100', token: 'USDC' }, receipt, t, 'en').map(({ label, value }) => `${label} ${value}`)

const payout = { payoutCurrency: 'EUR', payoutAmount: '92.13' }
/**
 * Without the markup the rate would be 0.9 / 1.005, so 100 would have bought 111.67 instead of
 * 111.11. The difference is the fee of $0.56 expected below.
 */
const payIn = { currencyIn: 'eur', sourceAmount: '100', fxRate: 0.9, fxMarkupBps: 50 }

// The older payout estimates its exchange fee from what is left after the fixed one: (100 − 1) ×
// 0.005 / 1.005 is about 0.49. A recorded spread replaces that estimate, even when it is zero.
test.each<[string, 'on_ramp' | 'off_ramp' | 'deposit', FiatReceipt, string[]]>([
  [
    'a payout with the parts of its fee',
    'off_ramp',
    { ...payout, fixedFeeInToken: '0', spreadFeeInToken: '0.49', spreadFeeBps: 50, fxRate: 1.08 },
    ['youSend $100', 'fees $0', 'fxFee $0.49 (0.5%)', 'rate 1 EUR ≈ 1.08 USD', 'receiverGet €92.13'],
  ],
  ['an older one, with one fee and a markup', 'off_ramp', { feeInToken: '1', ulveraSpreadMarkupBps: 50 }, ['youSend $100', 'fees $1', 'fxFee $0.49 (0.5%)']],
  ['a markup beside the fixed fee is no fee', 'off_ramp', { fixedFeeInToken: '2', feeInToken: '1', fxMarkupBps: 50 }, ['youSend $100', 'fees $2']],
  ['nor is a spread of nothing', 'off_ramp', { spreadFeeInToken: '0', fxMarkupBps: 50 }, ['youSend $100']],
  [
    'waived exchange costs',
    'off_ramp',
    { feeInToken: '1', spreadFeeInToken: '1.5', fxRate: 1.08, payoutCurrency: 'EUR', markupWaiver: 'no_fx' },
    ['youSend $100', 'fees $1'],
  ],
  ['money that was not exchanged', 'off_ramp', { payoutCurrency: 'USD', fxRate: 1, spreadFeeInToken: '0.1' }, ['youSend $100', 'fxFee $0.10']],
  ['a pay-in', 'on_ramp', { ...payIn, fee: '1' }, ['fees €1', 'fxFee $0.56 (0.5%)', 'rate 1 USD ≈ 0.9 eur']],
  ['a pay-in that names its fixed fee', 'on_ramp', { ...payIn, fixedFeeInToken: '1' }, ['fees $1', 'rate 1 USD ≈ 0.9 eur']],
  ['any other movement', 'deposit', { ...payout, feeInToken: '1', fxRate: 1.08, fxMarkupBps: 50 }, ['fees $1', 'receiverGet €92.13']],
  ['a recipient without an account', 'off_ramp', { recipient: { country: 'DE' } }, ['youSend $100']],
  [
    'a recipient with one',
    'off_ramp',
    { schema: 'bank_uk', recipient: { accountNumber: '31926819' } },
    ['youSend $100', 'country United Kingdom', 'accountNumber 31926819'],
  ],
])('%s', (_, type, receipt, expected) => {
  expect(lines(type, receipt)).toEqual(expected)
})

// The recipient's own country comes first, then the start of the IBAN, then the schema.
// "bank_sepa" settles no country, so the result stays undefined.
test.each([
  [{ country: 'de' }, undefined, 'DE'],
  [{ country: 'France', iban: 'fr7630006000011234567890189' }, undefined, 'FR'],
  [{ accountNumber: '1' }, 'bank_us', 'US'],
  [{ accountNumber: '1' }, 'bank_sepa', undefined],
])('the country of %o over %s is %s', (recipient, schema, country) => expect(recipientCountry(recipient, schema)).toBe(country))
