/*
 * Runs summaryOf over a table of records and compares only the fields each row names.
 */
import { expect, test } from 'vitest'
import type { ReferralMe } from '@/api'
import { summaryOf } from './referral-summary'

/**
 * Has no balances of its own; each row lays its fields over it.
 */
const ME: ReferralMe = { referralCode: 'ADAPT26', currency: 'USDC', referredCount: 12, locked: false, shareLink: '', termsAccepted: true, termsVersion: 3 }
/**
 * The large availableMinor is there to be ignored: if it were read beside the base units, the
 * revenues would come out far too high.
 */
const balances = (fields: object) => ({ balancesBaseUnits: { claimable: '0', available: '0', reserved: '0', claimedToDate: '0', ...fields }, availableMinor: 9e9 })

// Cutting first matters by a cent: 999999 and 999999 become 0.99 and 0.99, so 1.98, while their
// uncut sum of 1.999998 would be cut to 1.99.
test.each([
  ['nothing to claim is known', balances({}), { claimable: '0.00', revenues: '0.00' }],
  ['an empty figure is left to the chain', balances({ claimable: '' }), { claimable: null }],
  ['each part is cut before the sum', balances({ available: '999999', reserved: '999999' }), { revenues: '1.98' }],
  ['base units count before minor ones', balances({ available: '1500000', reserved: '1234567', claimedToDate: '0000123' }), { revenues: '2.73', claimedToDate: '0.00' }],
  ['an older record', { availableMinor: 999999, reservedMinor: '999999', claimedToDateMinor: 25_000_000 }, { claimable: null, revenues: '1.98', claimedToDate: '25.00' }],
  ['the estimate always is in minor units', { ...balances({}), estimatedMonthlyMinor: 4_200_000 }, { earnedThisMonth: '4.20' }],
])('%s', (_, fields, shown) => expect(summaryOf({ ...ME, ...fields })).toMatchObject(shown))
