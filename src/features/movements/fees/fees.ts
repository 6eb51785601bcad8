import type { FiatReceipt } from '@/api'
import { add, div, isPositive, money, mul, parseAmount, toMoney, type Decimal } from '@/money'

/** Every payout's record of what it costs: a receipt's or a quote's. */
export type FeeRecord = Pick<FiatReceipt, 'fixedFeeInToken' | 'feeInToken' | 'spreadFeeInToken' | 'spreadFeeBps'>

/** What the exchange itself cost, in tokens. */
export type FxFee = { amount: Decimal; bps?: number }

const HALF_UP = 4

/** A number of the backend, digit by digit as it was written. */
const exact = (value: number) => money(String(value))

const share = (bps: number) => div(exact(bps), 10000)

/** Two decimals, or more where a small fee would vanish. */
export function roundFee(fee: Decimal): Decimal {
  const rounded = [2, 4, 8].map((decimals) => fee.decimalPlaces(decimals, HALF_UP))
  return rounded.find((value) => !value.isZero()) ?? fee
}

const orNull = (spread: Decimal) => (isPositive(spread) ? spread : null)

/** What the money paid in would have bought more, had the rate no markup. */
export function onRampFxSpread(sourceAmount: string, fxRate: number, bps: number): Decimal | null {
  if (!sourceAmount || !fxRate || !(bps > 0)) return null
  const paidIn = parseAmount(sourceAmount)
  const fairRate = div(exact(fxRate), add(1, share(bps)))
  return orNull(div(paidIn, fairRate).minus(div(paidIn, exact(fxRate))))
}

/** The markup's part of an amount that includes it. */
export function offRampFxSpread(amount: Decimal, bps: number | null | undefined): Decimal | null {
  if (bps == null || !(bps > 0) || !isPositive(amount)) return null
  return div(mul(amount, share(bps)), add(1, share(bps)))
}

/** Newer records tell what the exchange cost; of older ones it is estimated from the markup. */
function offRampFxFee(amount: string, { fixedFeeInToken, feeInToken, spreadFeeInToken, spreadFeeBps }: FeeRecord, bps?: number | null): FxFee | null {
  if (spreadFeeInToken != null) {
    const charged = parseAmount(spreadFeeInToken)
    return isPositive(charged) ? { amount: roundFee(charged), bps: spreadFeeBps } : null
  }
  if (fixedFeeInToken != null || feeInToken == null || bps == null) return null
  const estimate = offRampFxSpread(parseAmount(amount).minus(parseAmount(feeInToken)), bps)
  return estimate && { amount: roundFee(estimate), bps }
}

export function offRampFees(amount: string, fees: FeeRecord, bps?: number | null): { fixed: Decimal | null; fx: FxFee | null } {
  const fixed = fees.fixedFeeInToken ?? fees.feeInToken
  return { fixed: fixed == null ? null : roundFee(parseAmount(fixed)), fx: offRampFxFee(amount, fees, bps) }
}

/** As in " (0.5%)". */
export const fxFeePercentSuffix = (bps: number | null | undefined): string => (bps != null && bps > 0 ? ` (${toMoney(div(exact(bps), 100))}%)` : '')
