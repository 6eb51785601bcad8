/*
 * Checks the steps of a payout for each status, and which arrival estimate belongs to which bank
 * route. Translations are replaced by a function that returns the end of the key, so the
 * expectations do not depend on wording.
 */
import { expect, test } from 'vitest'
import type { FiatReceipt, MovementStatus } from '@/api'
import { buildStatusSteps, corridorEstimateKey } from './bank-progress'

/**
 * Drops the first two parts of a key: "activity.details.estimate.sepa" becomes "estimate.sepa".
 * Only the refund text shows its values, for the test that looks at the token.
 */
const t = (key: string, values?: object) => key.split('.').slice(2).join('.') + (key.endsWith('refundedTo') ? ` ${JSON.stringify(values)}` : '')
/**
 * Flattens each step to "key state when". Labels are left out here.
 */
const steps = (status: MovementStatus) =>
  buildStatusSteps({ status, token: 'USDC' }, { schema: 'bank_sepa' }, '5 Jul, 14:05', t).map(({ key, state, when }) => `${key} ${state} ${when}`)

const started = 'started done 5 Jul, 14:05'
const complete = 'complete future estimate.sepa'

test.each<[MovementStatus, string[]]>([
  ['pending', [started, 'approved current stepTime.inProgress', 'sending future -', complete]],
  ['processing', [started, 'approved done -', 'sending current stepTime.inProgress', complete]],
  ['completed', [started, 'approved done -', 'sending done -', 'complete done -']],
  ['failed', [started, 'approved done -', 'failed failed -']],
  ['refunded', [started, 'canceled failed -', 'refunded done -']],
  ['on_hold' as 'pending', [started, 'approved current stepTime.inProgress', 'sending future -', complete]],
])('a payout that is %s', (status, expected) => expect(steps(status)).toEqual(expected))

test('a refund names the token that came back', () => {
  expect(buildStatusSteps({ status: 'refunded', token: 'USDC' }, undefined, '', t).at(-1)?.label).toBe('steps.refundedTo {"currency":"USDC"}')
})

// The rail is compared without regard to case and matters only for 'bank_us': a British receipt
// with a wire rail keeps its own estimate.
test.each<[FiatReceipt | undefined, string]>([
  [{ schema: 'bank_us', rail: 'FedWire' }, 'usWire'],
  [{ schema: 'bank_us', rail: 'ach' }, 'usAch'],
  [{ schema: 'bank_uk', rail: 'wire' }, 'uk'],
  [{ schema: 'bank_mars' }, 'bankDefault'],
  [undefined, 'bankDefault'],
])('over %o the estimate is %s', (receipt, key) => expect(corridorEstimateKey(receipt)).toBe(`activity.details.estimate.${key}`))
