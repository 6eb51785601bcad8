import { expect, test } from 'vitest'
import { AT_REST, nextSendConfirmState, wayBackFrom, type SendConfirmEvent } from './phase'

const after = (...events: SendConfirmEvent[]) => events.reduce(nextSendConfirmState, AT_REST)
const drag = { does: 'drag' } as const
const release = { does: 'release' } as const
const fail = { does: 'fail' } as const
const retry = { does: 'retry' } as const
const late = { does: 'take long' } as const
const sent = { does: 'succeed', outcome: 'completed' } as const

test.each([
  ['let go too early', [drag, { does: 'let go early' }], 'idle', 'previous step'],
  ['just released', [drag, release], 'processing', 'none'],
  ['under way for a minute and a half', [release, late], 'processing', 'home'],
  ['sent', [release, sent], 'successMark', 'none'],
  ['shown', [release, sent, { does: 'show success' }], 'successView', 'home'],
  ['failed', [release, fail], 'error', 'previous step'],
  ['failed after a long time, and tried again', [release, late, fail, retry, release], 'processing', 'none'],
] as const)('%s', (_, events, phase, wayBack) => {
  const state = after(...events)
  expect([state.phase, wayBackFrom(state)]).toEqual([phase, wayBack])
})

test('whoever hears of an earlier payment reads it at once, without a mark before', () => {
  const news = { says: 'wentThrough', payment: { kind: 'payment', shown: { amount: '$5' } }, sentAt: 0, isOwn: false } as const
  expect(after(release, { ...sent, news })).toMatchObject({ phase: 'successView', news })
  expect(after(release, { ...fail, news }, retry).news).toBeUndefined()
})

test.each([
  ['a drag while money is on its way', [release], drag],
  ['a second release', [release], release],
  ['a release after a failure, before "Try again"', [release, fail], release],
  ['a late end of a run that has ended', [release, fail, retry], sent],
] as const)('%s changes nothing', (_, before, event) => {
  const state = after(...before)
  expect(nextSendConfirmState(state, event)).toBe(state)
})
