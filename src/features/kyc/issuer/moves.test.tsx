// @vitest-environment jsdom
import { act, cleanup, renderHook } from '@testing-library/react'
import { useEffect } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ApiError, KYC_STATUS_QUERY_KEY } from '@/api'
import { startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { useKycStore } from './kyc-store'
import type { KycStep } from './steps'
import { useKycApplicationSubmit } from './submit-application'
import { useKycMoves, type KycFlowMode } from './use-kyc-moves'

vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)
/**
 * vi.mock is lifted above the file's constants, so an object that its factory uses has to be
 * lifted too. Tests flip isInFront to put the page behind another.
 */
const page = vi.hoisted(() => ({ isInFront: true }))
vi.mock('expo-router', () => ({
  useFocusEffect: (effect: () => void) => useEffect(effect, [effect]),
  useNavigation: () => ({ isFocused: () => page.isInFront }),
}))

let went: string[]
/**
 * Records a move as text: onNavigate called with 'address' notes 'on to address', and a callback
 * called with nothing notes the bare word. went is looked up at each call, so the fresh array from
 * beforeEach is the one filled.
 */
const note = (what: string) => (to?: string | null) => void went.push(to === undefined ? what : `${what} ${to}`)
const actions = {
  onNavigate: note('on to'),
  onNavigateReplace: note('only'),
  onNavigateBack: note('back'),
  onExit: note('leave'),
  onFinish: note('finish'),
  onRestart: note('restart'),
}
/**
 * Both hooks live in one component, so that a submission from moves can be passed to
 * application.submit and its error read afterwards.
 */
const draw = (step: KycStep, mode: KycFlowMode = 'profile') =>
  renderHook(() => ({ moves: useKycMoves(mode, step, actions), application: useKycApplicationSubmit() })).result
const { set, clear } = useKycStore.getState()

beforeEach(() => {
  went = []
  page.isInFront = true
  queryClient.clear()
  clear()
  vi.spyOn(console, 'warn').mockImplementation(() => {})
})
afterEach(cleanup)

const APPLIED = { status: 'not_started', applicationStatus: 'needsVerification' }

// The last column is null where the form sends the application. With address and occupation
// missing, address leads to occupation; with address alone missing, it is the last of the list and
// sends.
test.each<[KycStep, KycStep[], string | null]>([
  ['residency', [], 'on to address'],
  ['address', [], 'on to occupation'],
  ['address', ['address', 'occupation'], 'on to occupation'],
  ['address', ['address'], null],
  ['occupation', [], null],
  ['name', ['name', 'dob'], 'on to dob'],
  ['dob', ['name', 'dob'], null],
  ['phone', [], null],
])('from "%s" with %j missing, Continue leads %s, or sends', (step, missingSteps, way) => {
  set({ missingSteps })
  const { moves } = draw(step).current
  // A submission is handed out exactly when there is no next form.
  expect(moves.submission === undefined).toBe(way !== null)
  if (way) {
    moves.advance()
    expect(went).toEqual([way])
  }
})

test('an application that was taken leaves no form behind, and one that lacks something opens the first of its forms', async () => {
  const screen = draw('occupation')
  // screen.current is read at each sending, because renders in between replace what it holds.
  const send = () => act(() => screen.current.application.submit(screen.current.moves.submission!))
  // The fields are named phone first, but the forms come in their own order, so dob opens.
  startBackend({ 'POST /kyc/rain/applications': new ApiError(422, '', { missing: ['phoneNumber', 'birthDate'] }) })
  await send()
  expect(useKycStore.getState().missingSteps).toEqual(['dob', 'phone'])
  startBackend({ 'POST /kyc/rain/applications': new ApiError(500, 'Our fault', null) })
  await send()
  expect(screen.current.application.error).toBe('Our fault')
  startBackend({ 'POST /kyc/rain/applications': APPLIED })
  await send()
  // The 500 adds no move: its text is shown and the person stays.
  expect(went).toEqual(['on to dob', 'only hosted'])
  expect(useKycStore.getState().missingSteps).toEqual([])
  expect(queryClient.getQueryData(KYC_STATUS_QUERY_KEY)).toEqual(APPLIED)
})

test('an answer that comes after its step was left is kept, and opens nothing', async () => {
  const screen = draw('occupation')
  // The page goes behind while the request is under way, before the answer is given.
  startBackend({ 'POST /kyc/rain/applications': () => ((page.isInFront = false), { ...APPLIED, applicationStatus: 'approved' }) })
  await act(() => screen.current.application.submit(screen.current.moves.submission!))
  expect(went).toEqual([])
  expect(useKycStore.getState().verdict).toBe('approved')
})

test('an answer for somebody who has signed out is forgotten', async () => {
  const screen = draw('occupation')
  // Clearing the query cache in mid-request stands for signing out.
  startBackend({ 'POST /kyc/rain/applications': () => (queryClient.clear(), { status: 'approved' }) })
  await act(() => screen.current.application.submit(screen.current.moves.submission!))
  expect(useKycStore.getState().verdict).toBeNull()
  expect(queryClient.getQueryData(KYC_STATUS_QUERY_KEY)).toBeUndefined()
})

// Terms not accepted and an approval each lead to their own page, while a failed read falls back
// to the address form.
test.each([
  [{ status: 'rejected', applicationStatus: 'tosNotAccepted' }, 'on to terms'],
  [{ status: 'approved' }, 'on to agreements'],
  [new Error('offline'), 'on to address'],
])('the start goes on where the issuer stands: %o', async (status, way) => {
  startBackend({ 'GET /kyc/rain/status': status })
  const { moves } = draw('intro').current
  await act(moves.start)
  expect(went).toEqual([way])
})

test('a status that never comes stops nobody', async () => {
  vi.useFakeTimers()
  startBackend({ 'GET /kyc/rain/status': () => new Promise(() => {}) })
  const { moves } = draw('intro').current
  await act(async () => {
    // Not awaited here, since start can end only once the clock below has been moved on. Ten
    // seconds outlast its wait for the status.
    void moves.start()
    await vi.advanceTimersByTimeAsync(10_000)
  })
  vi.useRealTimers()
  expect(went).toEqual(['on to address'])
})

// Documents still needed means leaving in a profile and restarting in registration. A refusal goes
// to the result, and a failed read to the waiting page.
test.each<[KycFlowMode, unknown, string]>([
  ['profile', APPLIED, 'leave'],
  ['registration', APPLIED, 'restart'],
  ['profile', { status: 'pending', applicationStatus: 'pending' }, 'only pending'],
  ['profile', { status: 'rejected', applicationStatus: 'rejected', terminal: false }, 'only result'],
  ['profile', { status: 'rejected', applicationStatus: 'needsInformation' }, 'only result'],
  ['profile', new Error('offline'), 'only pending'],
])('in mode %s the issuer’s page is closed to where the documents are: %o', async (mode, status, way) => {
  startBackend({ 'GET /kyc/rain/status': status })
  const { moves } = draw('hosted', mode).current
  // Closing twice and finishing once must still make a single move.
  await act(async () => {
    moves.closePage()
    moves.closePage()
    moves.finishPage()
  })
  await vi.waitFor(() => expect(went).toEqual([way]))
})

test('a verdict leads to its page, and from there on', () => {
  // All steps run on the moves of one render, so what differs has to be looked up when they are
  // called: resubmit goes to hosted after needsInformation and to terms after a terms verdict.
  const { moves } = draw('pending').current
  moves.settle('needsInformation', { status: 'rejected', applicationReason: 'nameMismatch' })
  expect(useKycStore.getState().applicationReason).toBe('nameMismatch')
  moves.resubmit()
  moves.settle('terms', { status: 'rejected' })
  moves.resubmit()
  moves.acceptTerms()
  moves.settle('approved', { status: 'approved' })
  moves.closeResult()
  moves.acceptAgreements()
  expect(went).toEqual(['only result', 'only hosted', 'only terms', 'only terms', 'only pending', 'only result', 'only agreements', 'finish approved'])
  expect(useKycStore.getState().verdict).toBeNull()
})

test('what was typed survives a second try only if it is to be looked through', () => {
  const { moves } = draw('result').current
  // needsInformation keeps the city for another look, while rejected below empties the form.
  set({ city: 'Athens', verdict: 'needsInformation' })
  moves.retry()
  expect(useKycStore.getState().city).toBe('Athens')
  set({ verdict: 'rejected' })
  moves.retry()
  expect(useKycStore.getState().city).toBe('')
})
