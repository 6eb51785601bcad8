// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest'
import type { ReferralPayout } from '@/api'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))

const { payoutVotes, revokeVote } = await import('./vote-items')
const { payoutPeriod } = await import('./payout-period')

const KEY = 'secure/referral-admin-vote-log'
/**
 * JSON within JSON: the inner text is the state and version that `persist` writes, and the outer
 * one is the wrapping of the storage beneath it.
 */
const kept = (votedIds: object) => JSON.stringify({ value: JSON.stringify({ state: { votedIds }, version: 0 }), options: null })

async function openLog() {
  // A store lives as long as its module. Resetting the modules gives a new one that must read the
  // device again, as after a restart.
  vi.resetModules()
  const { selectVotedIds, useAdminVoteLogStore: log } = await import('./vote-log')
  return { log, ids: (operator: string | null) => selectVotedIds(log.getState(), operator), read: () => vi.waitFor(() => expect(log.persist.hasHydrated()).toBe(true)) }
}

beforeEach(() => localStorage.clear())

const vote = (adminId: string, decision: 'approve' | 'reject', retractedAt?: string) => ({ adminId, decision, retractedAt })
/**
 * The 1234567 minor units are expected as `1.23` in the first case below.
 */
const payout = (...votes: object[]) => ({ id: 'p', partnerId: 'x', amountMinor: 1234567, currency: 'USDC', voting: { votes, requiredApprovals: 2 } }) as ReferralPayout

// `toMatchObject` compares only the fields that are named, so a case lists just what it is about.
test.each([
  ['nobody has voted', [], { standing: 'open', approvals: 0, rejections: 0, amount: '1.23' }],
  ['a retracted vote counts for nothing', [vote('me', 'reject', 'Z')], { standing: 'open', approvals: 0, rejections: 0 }],
  ['the first of two decides', [vote('me', 'reject'), vote('me', 'approve')], { standing: 'rejected', approvals: 1, rejections: 1 }],
  ['votes of others are not one’s own', [vote('you', 'approve')], { standing: 'open', approvals: 1 }],
])('a payout: %s', (_, votes, shown) => expect(payoutVotes([payout(...votes)], 'me')).toMatchObject([shown]))

test('who proposed a claw-back cannot vote on it', () => {
  const allocation = { id: 'a', payoutId: 'p', partnerId: 'x', beneficiaryAddress: '12345678901', amountBaseUnits: '5' }
  // The voting has no totals here, which `tally` allows. Null stands for an operator who is not
  // known, whom no exclusion can match.
  const canVote = (operator: string | null) => revokeVote({ allocation, voting: { state: 'open', excludedAdminIds: ['me'] } }, operator).canVote
  expect([canVote('me'), canVote('you'), canVote(null)]).toEqual([false, true, true])
})

test.each([
  ['202507', 'July 2025'],
  ['2025-7', null],
  ['20257', null],
  [undefined, null],
])('the period %s reads as %s, also west of Greenwich', (period, shown) => {
  const before = process.env.TZ
  // Midnight UTC on 1 July is still 30 June here, so a date written in local time would read "June
  // 2025" and fail.
  process.env.TZ = 'America/Los_Angeles'
  expect(payoutPeriod(period)).toBe(shown)
  process.env.TZ = before
})

test('a vote noted before the device answers joins those that it kept', async () => {
  // `broken` holds a number instead of a list, and must be passed over without harm to the others.
  localStorage.setItem(KEY, kept({ me: ['a', 'b'], you: ['c'], broken: 7 }))
  const { log, ids, read } = await openLog()
  // Noted without waiting for the device. The kept ids must still come first, since a list runs
  // from oldest to newest and is cut at its old end.
  log.getState().recordVote('me', 'new')
  await read()
  expect([ids('me'), ids('you'), ids(null), ids('broken')]).toEqual([['a', 'b', 'new'], ['c'], [], []])
  // Writing takes its time, so the second store may open only when the new id has arrived.
  await vi.waitFor(() => expect(localStorage.getItem(KEY)).toContain('new'))
  const next = await openLog()
  await next.read()
  expect(next.ids('me')).toEqual(['a', 'b', 'new'])
})

test('the log holds the last 40 of each operator', async () => {
  const { log, ids, read } = await openLog()
  await read()
  // With 41 ids for 40 places `v1` falls out, and `v2` becomes the oldest.
  for (let n = 1; n <= 41; n += 1) log.getState().recordVote(null, `v${n}`)
  const before = log.getState()
  log.getState().recordVote(null, 'v41')
  // An id that is already there sets nothing, so the state remains the very same object and no
  // subscriber is called.
  expect(log.getState()).toBe(before)
  expect([ids(null).length, ids(null)[0], ids('me')]).toEqual([40, 'v2', []])
})
