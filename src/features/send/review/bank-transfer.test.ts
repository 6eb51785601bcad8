/*
 * Checks the figures of a bank payout by building a review from a quote and formatting it, so both
 * steps are tested together. The cases lay a few fields over one base price. The purpose is
 * checked on the built review, because the formatted figures leave it out.
 */
import { expect, test } from 'vitest'
import type { WithdrawQuote } from '@/api'
import { buildBankTransferReview, formatBankTransfer } from './bank-transfer'

const price: WithdrawQuote = { available: true, amount: '102', payoutAmount: '93.5', payoutCurrency: 'EUR', schema: 'bank_sepa', rail: 'sepa', speed: '1 day' }

/**
 * An undefined `quote` passes through `&&` and means no price yet; an empty object still gives the
 * whole base price.
 */
const shown = (quote: Partial<WithdrawQuote> | undefined, purpose?: string) =>
  formatBankTransfer(buildBankTransferReview('102.0', 'USD', purpose, quote && { ...price, ...quote }))

test.each<[string, Partial<WithdrawQuote>, fees: string, fxFee: string | undefined]>([
  ['without fees it says so', {}, '$0', undefined],
  ['both fees are told, with the markup', { fixedFeeInToken: '0.5', spreadFeeInToken: '0.357', spreadFeeBps: 35 }, '$0.50', '$0.36 (0.35%)'],
  ['no markup has no row', { feeInToken: '1', spreadFeeInToken: '0', fxMarkupBps: 100 }, '$1', undefined],
  ['an older price tells the markup only', { feeInToken: '1', fxMarkupBps: 100 }, '$1', '$1 (1%)'],
])('a payout: %s', (_, quote, fees, fxFee) => {
  expect(shown(quote)).toEqual({ youSend: '$102', receiverGets: '€93.50', fees, fxFee })
})

test.each([
  ['no price yet', undefined],
  ['refused', { available: false }],
  ['nothing said of what arrives', { payoutAmount: undefined }],
])('%s: only what is sent is known', (_, quote) => {
  // `toEqual` treats an undefined key as absent, so this also holds fees and receiver amount to be
  // undefined.
  expect(shown(quote)).toEqual({ youSend: '$102' })
})

test('a payout without a purpose has the usual one', () => {
  const purposes = [undefined, '  ', ' Rent '].map((typed) => buildBankTransferReview('1', 'USD', typed, undefined).purpose)
  expect(purposes).toEqual(['Deposit from Ulvera', 'Deposit from Ulvera', 'Rent'])
})
