/*
 * Checks the reducer and the faces drawn from its state without rendering anything. Each row lists
 * events, which are folded from `NOTHING_SHOWN`; the result is compared by the card that lies
 * turned over, or by the number and code it would show.
 */
import { expect, test } from 'vitest'
import { cardFromApi } from '../card-model'
import { faceOf, nextShown, NOTHING_SHOWN, type ShownEvent } from './shown-cards'

const after = (...events: ShownEvent[]) => events.reduce(nextShown, NOTHING_SHOWN)
const turn = (cardId: string): ShownEvent => ({ does: 'turn', cardId })
/**
 * By default the failure follows a press. With false it stands for a read in advance, which marks
 * the card as failed but leaves it turned.
 */
const fail = (cardId: string, asked = true): ShownEvent => ({ does: 'fail', cardId, asked })
const answer = (cardId: string): ShownEvent => ({
  does: 'answer',
  cardId,
  secrets: { pan: `4528563202984821`, cvc: '418', expirationMonth: '1', expirationYear: '2031' },
})

test.each<[string, ShownEvent[], string | undefined]>([
  ['a press turns it over', [turn('a')], 'a'],
  ['another turns it back', [turn('a'), turn('a')], undefined],
  ['a failure turns it back', [turn('a'), fail('a')], undefined],
  ['one that nobody asked for does not', [turn('a'), fail('a', false)], 'a'],
  ['a late one leaves the card that was turned since', [turn('a'), turn('b'), fail('a')], 'b'],
])('the card that lies on its front: %s', (_, events, revealedId) => {
  expect(after(...events).revealedId).toBe(revealedId)
})

/**
 * The id stays 'a', so an answer for 'b' is kept under another key and this card's number remains
 * empty.
 */
const card = (status: 'active' | 'locked' | 'notActivated' = 'active') =>
  cardFromApi({ id: 'a', type: 'virtual', status, last4: '4821', expirationMonth: '3', expirationYear: '2029', createdAt: '' })
const MASKED = '************4821'

test.each<[string, ReturnType<typeof card>, ShownEvent[], string, string]>([
  ['is on its way at first', card(), [], '', '•••'],
  ['is whole once it has been read', card(), [answer('a')], '4528563202984821', '418'],
  ['belongs to its own card', card(), [answer('b')], '', '•••'],
  ['stays masked after a failure', card(), [fail('a', false)], MASKED, '•••'],
  ['is whole when a later try succeeds', card(), [fail('a', false), answer('a')], '4528563202984821', '418'],
  ['stays masked on a card that waits for its activation', card('notActivated'), [], MASKED, '•••'],
])('the number %s', (_, shown, events, number, cvv) => {
  // Spreading `shown` also proves that the rest is untouched: the expiry stays that of 3/2029,
  // though the answer says 1/2031.
  expect(faceOf(shown, after(...events))).toEqual({ ...shown, number, cvv })
})
