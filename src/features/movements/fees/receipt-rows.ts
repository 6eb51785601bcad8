/*
 * Turns a movement and its receipt into labelled lines for the details sheet and the printed
 * receipt. Each formatter answers null when its line does not apply; `amountRows` sets the order
 * and drops the nulls, and `fiatReceiptRows` adds the recipient. The arithmetic lies in `./fees`,
 * while the choice of receipt fields and of the currency they are told in is made here.
 */
import { stablecoinFiat, type FiatReceipt, type TransactionHistoryItem } from '@/api'
import type { TextKey, TranslateFn } from '@/i18n'
import { formatMoneyAmount, formatTokenBalance, parseAmount, toMoney, type Decimal } from '@/money'
import { fxFeePercentSuffix, offRampFees, onRampFxSpread, roundFee, type FxFee } from './fees'
import { hasRecipientDetails, recipientDetailRows, type ReceiptRow } from './recipient'

type Item = Pick<TransactionHistoryItem, 'type' | 'amount' | 'token'>
type Receipt = FiatReceipt | null | undefined

export const isOnRamp = ({ type }: Pick<Item, 'type'>): boolean => type === 'on_ramp'

const isOffRamp = ({ type }: Item) => type === 'off_ramp'

/** Stablecoins are told as the money that they stand for. */
const codeOf = ({ token }: Item) => stablecoinFiat(token)?.code ?? token

const format = (value: Decimal, code: string) => formatMoneyAmount(toMoney(value), code)

export const formatYouSend = (item: Item, receipt: Receipt): string | null => (isOffRamp(item) && receipt ? format(parseAmount(item.amount), codeOf(item)) : null)

/**
 * A pay-in's `fee` is told in the currency paid in, such as €1, the other fees in the money of the
 * token, such as $1. A pay-in without `fee`, or without a known currency for it, falls back to the
 * fees in tokens.
 */
export function formatFees(item: Item, receipt: Receipt): string | null {
  if (!receipt) return null
  const currencyIn = receipt.currencyIn ?? receipt.payoutCurrency
  if (isOnRamp(item) && receipt.fee != null && currencyIn) return format(roundFee(parseAmount(receipt.fee)), currencyIn.toUpperCase())
  const { fixed } = offRampFees(item.amount, receipt)
  // A fee of zero is still a `Decimal` object and thus truthy, so it is told as $0; null means
  // that no fee is recorded.
  return fixed && format(fixed, codeOf(item))
}

/**
 * Such a waiver hides the exchange fee and the rate alike.
 */
const hasNoFx = ({ markupWaiver }: FiatReceipt) => markupWaiver === 'no_fx'

function fxFeeOf(item: Item, receipt: FiatReceipt): FxFee | null {
  // The second field counts when the first is null or missing; a markup of 0 in the first one
  // stands.
  const bps = receipt.fxMarkupBps ?? receipt.ulveraSpreadMarkupBps
  // A recorded spread is used for any type of movement. For payouts without one, `offRampFees` may
  // estimate it from the markup.
  if (receipt.spreadFeeInToken != null || isOffRamp(item)) return offRampFees(item.amount, receipt, bps).fx
  // From here on there are just pay-ins to estimate, and a recorded fixed fee rules the estimate
  // out.
  if (!isOnRamp(item) || receipt.fixedFeeInToken != null) return null
  // The empty text and the zeros make `onRampFxSpread` answer null, so missing fields end up as no
  // fee.
  const spread = onRampFxSpread(receipt.sourceAmount ?? '', receipt.fxRate ?? 0, bps ?? 0)
  return spread && { amount: roundFee(spread), bps }
}

export function formatFxFee(item: Item, receipt: Receipt): string | null {
  const fee = receipt && !hasNoFx(receipt) ? fxFeeOf(item, receipt) : null
  return fee && format(fee.amount, codeOf(item)) + fxFeePercentSuffix(fee.bps)
}

export function formatFxRate(item: Item, receipt: Receipt): string | null {
  // A rate of 1 means that nothing was exchanged, so it is treated like a missing one.
  if (!receipt?.fxRate || receipt.fxRate === 1 || hasNoFx(receipt)) return null
  const { currencyIn, payoutCurrency } = receipt
  // The rate counts in opposite directions: for a pay-in it prices one unit of the token's money,
  // "1 USD ≈ 0.9 eur", for a payout one unit of the payout currency, "1 EUR ≈ 1.08 USD". Other
  // movements get no rate line.
  const rate = formatTokenBalance(String(receipt.fxRate))
  if (isOnRamp(item) && currencyIn) return `1 ${codeOf(item)} ≈ ${rate} ${currencyIn}`
  return isOffRamp(item) && payoutCurrency ? `1 ${payoutCurrency} ≈ ${rate} ${codeOf(item)}` : null
}

export const formatReceiverGets = (receipt: Receipt): string | null =>
  receipt?.payoutAmount && receipt.payoutCurrency ? format(parseAmount(receipt.payoutAmount), receipt.payoutCurrency) : null

/**
 * `withRate` lets the details sheet hide a payout's rate without a second list of lines. What the
 * receiver gets is left out for pay-ins, but any other type shows it if the receipt has amount and
 * currency.
 */
export function amountRows(item: Item, receipt: Receipt, t: TranslateFn, { withRate }: { withRate: boolean }): ReceiptRow[] {
  const lines: [TextKey, string | null][] = [
    ['activity.details.youSend', formatYouSend(item, receipt)],
    ['activity.details.fees', formatFees(item, receipt)],
    ['activity.details.fxFee', formatFxFee(item, receipt)],
    ['swap.rate', withRate ? formatFxRate(item, receipt) : null],
    ['activity.details.receiverGet', isOnRamp(item) ? null : formatReceiverGets(receipt)],
  ]
  return lines.flatMap(([key, value]) => (value === null ? [] : { label: t(key), value }))
}

/** The printed receipt tells everything, also what the details sheet leaves out. */
export function fiatReceiptRows(item: Item, receipt: FiatReceipt, t: TranslateFn, language: string): ReceiptRow[] {
  const amounts = amountRows(item, receipt, t, { withRate: true })
  const { recipient, schema } = receipt
  return hasRecipientDetails(recipient) ? [...amounts, ...recipientDetailRows(recipient, schema, t, language)] : amounts
}
