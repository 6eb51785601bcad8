import { expect, test } from 'vitest'
import type { SwapStage } from '../run'
import { nextReviewPhase, wayBackFrom, type ReviewPhase } from './review-phase'

const confirm = { does: 'confirm' } as const
const fail = { does: 'fail', error: new Error('swap_failed') } as const
const takeLong = { does: 'take long' } as const
const reach = (stage: SwapStage) => ({ does: 'reach', stage }) as const

test.each([
  ['before anything is confirmed', [], 'idle', 'amount'],
  ['while the order is prepared, signed and sent', [confirm, reach('signing'), reach('submitting')], 'processing', 'none'],
  ['when that takes too long', [confirm, reach('submitting'), takeLong], 'processing', 'home'],
  ['and then goes on', [confirm, takeLong, reach('signing')], 'processing', 'home'],
  ['once the order is submitted', [confirm, reach('confirming')], 'submitted', 'home'],
  ['after a failure', [confirm, reach('confirming'), fail], 'error', 'amount'],
  ['at the second try', [confirm, takeLong, fail, confirm], 'processing', 'none'],
] as const)('%s', (_, events, is, way) => {
  const phase = events.reduce<ReviewPhase>(nextReviewPhase, { is: 'idle' })
  expect(phase.is).toBe(is)
  expect(wayBackFrom(phase)).toBe(way)
})
