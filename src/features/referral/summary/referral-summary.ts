/*
 * Maps the partner's record from the service to the flat summary the screens read. Amounts arrive
 * either in base units or, on records without those balances, in minor units, and leave as text
 * with two decimals.
 */
import { referralBaseUnitsToMoney, referralMinorToMoney, type MinorUnits, type ReferralMe } from '@/api'
import { add, toMoney } from '@/money'

/** A partner's record as the screens show it. Money is text with two decimals. */
export type ReferralSummary = {
  code: string
  currency: string
  /** null: only the chain knows. */
  claimable: string | null
  /** Earned, and not yet claimable. */
  revenues: string
  claimedToDate: string
  referredUsers: number
  /** An estimate. */
  earnedThisMonth: string
  locked: boolean
  shareLink: string
  termsAccepted: boolean
  termsVersion: ReferralMe['termsVersion']
}

/**
 * Claimable has no fallback to minor units. A missing or empty figure gives null, while '0' is a
 * non-empty text and gives '0.00', a known nothing.
 */
export function summaryOf(me: ReferralMe): ReferralSummary {
  const { balancesBaseUnits: balances, currency, locked, shareLink, termsAccepted, termsVersion } = me
  // The choice is made once for the whole record, by whether balances is there. A single field
  // missing from balances is not filled from its minor counterpart.
  const either = (units: string | undefined, minor: MinorUnits | undefined) => (balances ? referralBaseUnitsToMoney(units) : referralMinorToMoney(minor))
  // Both parts of the revenues are converted before they are added: 1500000 and 1234567 base units
  // give 1.50 and 1.23, so 2.73.
  return {
    code: me.referralCode,
    currency,
    claimable: balances?.claimable ? referralBaseUnitsToMoney(balances.claimable) : null,
    revenues: toMoney(add(either(balances?.available, me.availableMinor), either(balances?.reserved, me.reservedMinor)), 2),
    claimedToDate: either(balances?.claimedToDate, me.claimedToDateMinor),
    referredUsers: me.referredCount,
    earnedThisMonth: referralMinorToMoney(me.estimatedMonthlyMinor),
    locked,
    shareLink,
    termsAccepted,
    termsVersion,
  }
}
