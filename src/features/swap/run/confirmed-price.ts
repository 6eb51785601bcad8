import type { ConfirmedPrice } from '@/features/payments'
import { money } from '@/money'
import { CodedError } from '@/platform/coded-error'

/** Nothing was signed: the order would bring less than people have confirmed. */
export class PriceChangedError extends CodedError {
  constructor(
    /** What it would bring at least. */
    readonly toAmountMin: string,
  ) {
    super('swap_price_changed')
  }
}

/** A market flickers, and every price promises half a percent less than it expects: people still get what they saw. */
const LEAST_PART = '0.995'
/** An estimate knows neither fee nor margin. */
const LEAST_PART_OF_ESTIMATE = '0.98'

export function failIfWorse(toAmountMin: string, confirmed: ConfirmedPrice | undefined): void {
  const least = confirmed && money(confirmed.toAmountMin).times(confirmed.isEstimate ? LEAST_PART_OF_ESTIMATE : LEAST_PART)
  if (least && money(toAmountMin).lt(least)) throw new PriceChangedError(toAmountMin)
}

/** The new price, if that is why something has failed, or was left half done. */
export function changedPrice(error: unknown): string | undefined {
  if (error instanceof PriceChangedError) return error.toAmountMin
  return error instanceof Error && error.cause ? changedPrice(error.cause) : undefined
}
