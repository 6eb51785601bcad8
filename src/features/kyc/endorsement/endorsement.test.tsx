// @vitest-environment jsdom
import { act, cleanup, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ApiError, type KycEndorsement } from '@/api'
import { backend, startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { pass } from '@/testing/waiting'
import { findAgreements } from './agreements'
import { endorsementPhase } from './phase'
import { useEndorsementCourse } from './use-endorsement-course'

// The API calls run for real down to this module, so the tests also cover the paths and methods
// that are asked.
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)
// Always in front, so the poll of the review runs as soon as that phase is reached.
vi.mock('expo-router', () => ({ useIsFocused: () => true }))
/**
 * vi.mock is lifted above the imports, and vi.hoisted lifts this list with it, so that the factory
 * below can refer to it.
 */
const told = vi.hoisted(() => [] as unknown[])
vi.mock('@/failures', () => ({ showError: (error: Error) => told.push(error.message) }))

const AT = '/kyc/endorsements/aed'
const agreement = (documentSetId: string) => ({ documentSetId, title: documentSetId })
const PAGE = { category: 'ID' }
/**
 * Has a submissionId, so any requirement that is not an open agreement leads to the hosted page.
 * With no requirements it leads to the review.
 */
const open = (...requirements: unknown[]): KycEndorsement => ({ approved: false, status: 'pending', submissionId: 's1', requirements })
const APPROVED: KycEndorsement = { approved: true, status: 'approved', requirements: [] }

let ended: string[]
/**
 * Mounts the course and waits for its first read. What it returns as course is the live result, so
 * current has to be read again after each step.
 */
async function begin(answers: Record<string, unknown>) {
  startBackend(answers)
  const { result, unmount } = renderHook(() => useEndorsementCourse('aed', { done: () => ended.push('done'), back: () => ended.push('back') }))
  await pass()
  return { course: result, unmount }
}

// The query client and the told list outlive a test, so both are emptied before the next one.
beforeEach(() => {
  vi.useFakeTimers()
  queryClient.clear()
  ended = []
  told.length = 0
})
afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

// The second entry for 'a' replaces the first as a whole, so its link is gone too, yet 'a' keeps
// its place before 'c'. The empty id and the bare 'b' are dropped, and 'c', which has no words, is
// labelled by its id.
test('agreements are found wherever they stand, each once, in the last words about it', () => {
  const first = { agreements: [{ documentSetId: 'a', title: 'Terms', url: 'https://a' }, { documentSetId: '' }, 'b', { documentSetId: 'c', link: '' }] }
  expect(findAgreements([{ more: [first] }, { deeper: { still: { agreements: [{ documentSetId: 'a', consentText: 'I agree' }] } } }])).toEqual([
    { documentSetId: 'a', label: 'I agree', link: undefined },
    { documentSetId: 'c', label: 'c', link: undefined },
  ])
})

test.each([
  ['a final refusal', { endorsement: { ...open(), status: 'processing_error' }, isWaiting: true }, 'failed'],
  ['agreements before the page', { endorsement: open({ agreements: [agreement('a')] }, PAGE) }, 'agreements'],
  ['the page for what else is asked', { endorsement: open({ agreements: [agreement('a')] }, PAGE), accepted: ['a'] }, 'hosted'],
  ['the review without a submission', { endorsement: { ...open(PAGE), submissionId: undefined } }, 'review'],
  ['a failed first read', { isUnread: true }, 'error'],
])('shown is %s', (_, state, phase) => {
  // Each row names only what differs from a course that has just begun.
  expect(endorsementPhase({ endorsement: null, isUnread: false, accepted: [], isWaiting: false, ...state })).toBe(phase)
})

// The 404 makes findOrRequest send the POST, and its approved answer ends the course without a
// phase in between.
test('one that nobody has asked for is requested, and an approved one ends at once', async () => {
  await begin({ [`GET ${AT}`]: new ApiError(404, '', null), [`POST ${AT}`]: APPROVED })
  expect(ended).toEqual(['done'])
})

test('of two agreements, the refused one is left without its tick', async () => {
  const answers = { [`GET ${AT}`]: open({ agreements: [agreement('a'), agreement('b')] }, PAGE) }
  const { course } = await begin(answers)
  const refuseB = ({ body }: { body?: string }) => (body?.includes('"b"') ? new ApiError(422, 'Not b', null) : {})
  startBackend({ ...answers, 'POST /kyc/agreements?submissionId=s1': refuseB })
  // Nothing is ticked yet, so accept must return before it asks anything.
  act(() => course.current.accept())
  expect(backend.asked).toEqual([])
  act(() => ['a', 'b'].forEach((id) => course.current.toggle(id)))
  // Both calls fall into one act, with no render between them. The second must be stopped by
  // isAccepting in the ref, or four POSTs would go out instead of two.
  act(() => {
    course.current.accept()
    course.current.accept()
  })
  await pass()
  expect(backend.asked.filter((call) => call.startsWith('POST'))).toHaveLength(2)
  // The backend still lists both, so 'a' is hidden only because the course remembers that it was
  // accepted.
  expect(course.current.agreements.map(({ documentSetId }) => documentSetId)).toEqual(['b'])
  expect([course.current.isTicked('b'), told]).toEqual([false, ['Not b']])
})

test('a page that is left is asked about: more to do leads back, nothing more to the review, which ends by itself', async () => {
  const first = await begin({ [`GET ${AT}`]: open(PAGE) })
  act(() => first.course.current.closePage())
  await pass()
  expect(ended).toEqual(['back'])

  const second = await begin({ [`GET ${AT}`]: open(PAGE) })
  expect(second.course.current.phase).toBe('hosted')
  // The read on closing fails, so the course can't tell whether more is asked. It waits in the
  // review and lets the poll find out.
  startBackend({ [`GET ${AT}`]: new Error('offline') })
  act(() => second.course.current.closePage())
  await pass()
  expect(second.course.current.phase).toBe('review')
  startBackend({ [`GET ${AT}`]: open({ agreements: [agreement('more')] }) })
  await pass(2000)
  expect(second.course.current.phase).toBe('agreements')
  // The read that follows accept lists nothing more, which leads to the review again.
  startBackend({ [`GET ${AT}`]: open() })
  act(() => second.course.current.toggle('more'))
  await act(async () => second.course.current.accept())
  await pass()
  expect(second.course.current.phase).toBe('review')
  startBackend({ [`GET ${AT}`]: APPROVED })
  await pass(6000)
  expect(ended).toEqual(['back', 'done'])
})

test('nobody is held on a page that was left, also when no answer comes', async () => {
  const { course } = await begin({ [`GET ${AT}`]: open(PAGE) })
  // A promise that never settles stands for a lost answer. Only the time limit in closePage can
  // free the person.
  startBackend({ [`GET ${AT}`]: () => new Promise(() => {}) })
  act(() => course.current.closePage())
  await pass(10_000)
  expect([course.current.phase, course.current.isClosing]).toEqual(['review', false])
})

// The approval arrives after unmount, when isGone is set, so done must not be called.
test('an answer that comes after the screen has gone ends nothing', async () => {
  let answer = (_: KycEndorsement) => {}
  const { unmount } = await begin({ [`GET ${AT}`]: () => new Promise((resolve) => (answer = resolve)) })
  unmount()
  answer(APPROVED)
  await pass()
  expect(ended).toEqual([])
})
