// @vitest-environment jsdom
import { renderHook } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { ApiError } from '@/api'
import { backend, startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { findQuestionnaire } from '../../requirement-tree'
import { useDueKycStore } from '../due-store'
import { areSameAnswers, type Answers } from './answers'
import { useHandIn } from './use-hand-in'

// Vitest lifts this call above the imports, so the factory loads the fake itself instead of using
// the `backend` import.
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)

const FACE = { category: 'SELFIE' }
const FORM = {
  templateId: 'f',
  questions: [
    { id: 'job', schema: { type: 'text' } },
    { id: 'funds', schema: { type: 'multi_choice', options: ['a', 'b'] } },
  ],
}
const SEND = 'POST /kyc/questionnaires'
const READ = 'GET /kyc/status'
const open = { requirements: [FORM, FACE] }
/**
 * FORM is gone from this tree, which is how useHandIn recognises that its answers have been taken.
 */
const taken = { requirements: [FACE] }
const lost = new Error('offline')
const refused = new ApiError(422, 'This cannot be right', { details: ['templateId'] })

const form = findQuestionnaire([FORM])!
const nurse: Answers = { job: ['Nurse'], funds: ['a', 'b'] }
const pilot: Answers = { ...nurse, job: ['Pilot'] }
/**
 * The returned function keeps its memory in the refs of one rendered hook. Tests that hand in
 * several times must reuse it; a second begin() would remember nothing.
 */
const begin = () => renderHook(() => useHandIn(form)).result.current
const sends = () => backend.asked.filter((call) => call.startsWith(SEND)).length

// The store outlives a single test. It is emptied and then given FORM again, because useHandIn
// sends only while the questionnaire is asked for.
beforeEach(() => {
  useDueKycStore.getState().clear()
  useDueKycStore.getState().set(open)
})

test('answers are taken once; whatever comes later, those count', async () => {
  startBackend({ [SEND]: taken })
  const handIn = begin()
  expect([await handIn(nurse), await handIn(nurse), await handIn(pilot)]).toEqual([nurse, nurse, nurse])
  expect(sends()).toBe(1)
})

// The sign-out happens while the answer is being made. useHandIn passes this error on at once,
// without asking READ as it does after other failures, and the stored requirements stay as they
// were.
test('answers of somebody who has signed out lead nobody on, whatever the next person is asked for', async () => {
  startBackend({ [SEND]: () => (queryClient.clear(), taken), [READ]: taken })
  await expect(begin()(nurse)).rejects.toThrow('has signed out')
  expect(useDueKycStore.getState().requirements).toEqual(open.requirements)
})

// After the first send the requirements are the very ones remembered in leftThen, so pilot is not
// sent and nurse still counts. applySubmission then brings a newer tree with FORM, and pilot goes
// out as the second send.
test('an empty tree says nothing, but a newer one can ask for other answers', async () => {
  startBackend({ [SEND]: { requirements: [] } })
  const handIn = begin()
  expect([await handIn(nurse), await handIn(pilot)]).toEqual([nurse, nurse])
  useDueKycStore.getState().applySubmission({ requirements: [FORM] })
  expect(await handIn(pilot)).toEqual(pilot)
  expect(sends()).toBe(2)
})

// Each row gives the failure of the send, the status read after it and the end. Without FORM in
// the status, nurse counts as taken, even after a 422. With FORM still there, or with an empty
// tree, the send's own error comes out.
test.each([
  ['have arrived all the same', lost, taken, nurse],
  ['have not arrived', lost, open, 'offline'],
  ['may have arrived, for all that an empty tree says', lost, { requirements: [] }, 'offline'],
  ['were refused, because others had been taken', refused, taken, nurse],
])('after a failure the status tells whether answers %s', async (_, failure, status, end) => {
  startBackend({ [SEND]: failure, [READ]: status })
  expect(await begin()(nurse).catch((error: Error) => error.message)).toEqual(end)
})

// Both requests fail at first, so nurse stays in doubt. The call with pilot has to settle that
// doubt before sending and fails on READ. Once READ answers without FORM, nurse is what was taken,
// and pilot never goes out: one send in all.
test('answers of which nobody knows whether they have arrived are asked about before others are sent', async () => {
  startBackend({ [SEND]: lost, [READ]: lost })
  const handIn = begin()
  await expect(handIn(nurse)).rejects.toThrow('offline')
  await expect(handIn(pilot)).rejects.toThrow('offline')
  backend.answers[READ] = taken
  expect(await handIn(pilot)).toEqual(nurse)
  expect(sends()).toBe(1)
})

test('the order of several choices is no change', () => {
  expect([areSameAnswers(form, nurse, { ...nurse, funds: ['b', 'a'] }), areSameAnswers(form, nurse, pilot)]).toEqual([true, false])
})
