// @vitest-environment jsdom
import { act, cleanup, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { inCache } from '@/testing/in-cache'
import { pass } from '@/testing/waiting'
import { ApiError } from './client/api-error'
import { backend, startBackend } from './client/fake-backend'
import { CARD_COLLATERAL_QUERY_KEY } from './cards'
import { isDueDiligenceInReview, isNoPendingCheckError, uploadKycDocument, useDueKycApproved, useDueKycStatus, useKycEndorsement } from './due-check'
import { WITHDRAW_QUOTE_QUERY_KEY } from './fiat'
import { useHostedLink } from './identity-checks'
import { useKycApproved, useKycStatus, useLastKycStatus } from './issuer-check'
import { queryClient, readFailedAgain } from './query-client'
import { useReferralAccess } from './referral'
import { connectScreenFocus } from './screen-focus'
import { readAllAnew } from './use-refresh-balances'
import { USER_ME_QUERY_KEY } from './users'

const sent = vi.hoisted(() => ({ forms: [] as unknown[] }))
vi.mock('./client/http', async () => (await import('./client/fake-backend')).http)
vi.mock('./client/upload', () => ({ uploadWithAuth: async (...form: unknown[]) => void sent.forms.push(form) }))

const failed = new ApiError(500, '', null)

beforeEach(() => {
  vi.useFakeTimers()
  queryClient.clear()
  startBackend()
})
afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

test.each([
  ['its own word counts before the person’s record', { status: 'pending' }, { kycStatus: 'approved' }, false],
  ['approved is approved', { status: 'approved' }, {}, true],
  ['the record helps out when the check cannot be read', failed, { kycStatus: 'approved' }, true],
  ['and when it answers without telling its status', {}, { kycStatus: 'approved' }, true],
  ['nobody is approved by two failures', failed, failed, false],
])('an identity check: %s', async (_, status, me, approved) => {
  startBackend({ 'GET /kyc/status': status, 'GET /kyc/rain/status': status, 'GET /users/me': me })
  const { result } = renderHook(() => [useDueKycApproved(), useKycApproved()], inCache)
  expect(result.current).toEqual(Array(2).fill({ approved: false, isLoading: true }))
  await pass(5000)
  expect(result.current).toEqual(Array(2).fill({ approved, isLoading: false }))
})

test('whom the record calls approved stays so while the check is read again', async () => {
  startBackend({ 'GET /kyc/status': failed, 'GET /users/me': { kycStatus: 'approved' } })
  const { result } = renderHook(() => useDueKycApproved(), inCache)
  await pass(5000)
  backend.answers['GET /kyc/status'] = () => new Promise(() => {})
  await pass(10_000)
  expect([queryClient.isFetching(), result.current]).toEqual([1, { approved: true, isLoading: false }])
})

test('a check under review is read whenever somebody asks, and a decided one is remembered', async () => {
  startBackend({ 'GET /kyc/status': { status: 'pending' }, 'GET /users/me': {} })
  const ask = async () => {
    const { result, unmount } = renderHook(() => useDueKycApproved(), inCache)
    await pass(1000)
    unmount()
    return result.current.approved
  }
  expect(await ask()).toBe(false)
  backend.answers['GET /kyc/status'] = { status: 'approved' }
  expect([await ask(), await ask()]).toEqual([true, true])
  expect(backend.asked.filter((call) => call.startsWith('GET /kyc/status'))).toHaveLength(2)
})

test.each([
  ['card', useKycStatus, 'GET /kyc/rain/status', CARD_COLLATERAL_QUERY_KEY],
  ['bank', useDueKycStatus, 'GET /kyc/status', [...WITHDRAW_QUOTE_QUERY_KEY, 'for €10']],
] as const)('while the %s check is under review, the page in front asks every 20 seconds, and the end is news', async (_, useCheck, call, dependent) => {
  let isInFront = true
  connectScreenFocus(() => isInFront)
  const keys = [USER_ME_QUERY_KEY, dependent]
  for (const key of keys) queryClient.setQueryData(key, {})
  startBackend({ [call]: { status: 'pending' } })
  const { rerender } = renderHook(() => useCheck(), inCache)
  const asked: number[] = []
  const after = async (ms: number) => {
    await pass(ms)
    asked.push(backend.asked.length)
  }
  await after(10)
  await after(20_000)
  isInFront = false
  rerender()
  await after(60_000)
  expect(keys.map((key) => queryClient.getQueryState(key)?.isInvalidated)).toEqual([false, false])
  backend.answers[call] = { status: 'approved' }
  isInFront = true
  rerender()
  await after(10)
  expect(keys.map((key) => queryClient.getQueryState(key)?.isInvalidated)).toEqual([true, true])
  await after(60_000)
  expect(asked).toEqual([1, 2, 2, 3, 3])
})

test('home, which only wants the record, asks once; an approved person waits again for further requests', async () => {
  connectScreenFocus(() => true)
  startBackend({ 'GET /kyc/rain/status': { status: 'pending' }, 'GET /kyc/status': { status: 'approved', dueDiligence: [{ status: 'submitted' }] } })
  renderHook(() => [useLastKycStatus(), useDueKycStatus()], inCache)
  await pass(20_010)
  expect(backend.asked).toEqual(['GET /kyc/rain/status', 'GET /kyc/status', 'GET /kyc/status'])
})

test('whoever is on a provider’s page stays there when all else is read anew', async () => {
  startBackend({ 'GET /kyc/status': { status: 'not_started' } })
  const openPage = vi.fn(async () => ({ url: 'https://provider.example/visit' }))
  renderHook(() => [useDueKycStatus(), useHostedLink(['kyc', 'due', 'hosted'], openPage)], inCache)
  await pass(10)
  await act(readAllAnew)
  expect([backend.asked.length, openPage.mock.calls.length]).toEqual([2, 1])
})

test('a provider’s page that did not open begins no identity check by itself when the line returns', async () => {
  const openPage = vi.fn(() => Promise.reject(new TypeError('Network request failed')))
  renderHook(() => useHostedLink(['kyc', 'due', 'hosted'], openPage), inCache)
  await pass(10)
  await act(readFailedAgain)
  await pass(60_000)
  expect(openPage).toHaveBeenCalledTimes(1)
})

test.each([
  ['requested', [], false],
  ['in_progress', ['selfie'], false],
  ['in_progress', [], true],
])('a request that is "%s" with %j left is in review: %s', (status, pendingChecks, inReview) => {
  expect(isDueDiligenceInReview({ status, pendingChecks })).toBe(inReview)
})

test('an endorsement is asked for again only while somebody works on it', async () => {
  const call = 'GET /kyc/endorsements/aed_local'
  const times = () => backend.asked.length
  startBackend({ [call]: new ApiError(404, '', null) })
  const { result } = renderHook(() => [useKycEndorsement('aed_local'), useKycEndorsement('')] as const, inCache)
  await pass(60_000)
  expect([times(), result.current[0].isSuccess, result.current[0].data]).toEqual([1, true, null])

  backend.answers[call] = { approved: false, status: 'pending' }
  await act(() => queryClient.invalidateQueries({ queryKey: ['kyc'] }))
  backend.answers[call] = failed
  await pass(15_000)
  backend.answers[call] = { approved: false, status: 'processing_error' }
  await pass(15_001)
  expect([times(), result.current[0].data?.status]).toEqual([4, 'processing_error'])
  await pass(60_000)
  expect(times()).toBe(4)
})

test('an endorsement whose first reading failed is followed all the same', async () => {
  const call = 'GET /kyc/endorsements/aed_local'
  startBackend({ [call]: failed })
  const { result } = renderHook(() => useKycEndorsement('aed_local'), inCache)
  await pass(5000)
  backend.answers[call] = { approved: false, status: 'pending' }
  await pass(5010)
  backend.answers[call] = { approved: true, status: 'approved' }
  await pass(15_000)
  expect([backend.asked.length, result.current.data?.approved]).toEqual([3, true])
})

test.each([
  ['image/jpeg', 'front.v2.heic', 'front.v2.jpg'],
  ['application/pdf', 'bill', 'bill.pdf'],
  ['image/webp', 'me.webp', 'me.webp'],
])('a document of the type %s named %s is sent as %s', async (mimeType, filename, name) => {
  sent.forms = []
  await uploadKycDocument({ uri: 'file:///x', mimeType, filename, type: 'SELFIE', issuingCountry: 'GR' })
  expect(sent.forms).toEqual([
    ['file:///x', '/api/v1/kyc/documents', { mimeType, parameters: { type: 'SELFIE', issuingCountry: 'GR', filename: name } }, 'KYC document upload failed'],
  ])
})

test('only the provider’s "nothing left to check" is known as such', () => {
  const errors = [new ApiError(409, '', { reason: 'no_pending_check' }), new ApiError(409, '', { reason: 'other' }), new ApiError(409, '', 'no_pending_check'), failed]
  expect(errors.map(isNoPendingCheckError)).toEqual([true, false, false, false])
})

test('who is operator is told by the roles, and by the same object until they change', async () => {
  startBackend({ 'GET /referral/me/roles': { roles: ['partner'], isPartner: true, partner: { since: 1 }, operator: { id: 'op' } } })
  const { result, rerender } = renderHook(() => useReferralAccess(), inCache)
  expect(result.current).toEqual({ isPartner: false, partner: null, isOperator: false, operatorId: null, isLoading: true })
  await pass(0)
  const before = result.current
  expect(before).toEqual({ isPartner: true, partner: { since: 1 }, isOperator: false, operatorId: 'op', isLoading: false })
  await act(() => queryClient.invalidateQueries({ queryKey: ['referral'] }))
  rerender()
  expect([backend.asked.length, result.current === before]).toEqual([2, true])
})
