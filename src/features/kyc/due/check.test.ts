// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest'
import { ApiError, completeKyc, getMe, USER_ME_QUERY_KEY } from '@/api'
import { backend, startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { completeCheck, ensureDueKycSession, sendToCheck } from './check'
import { useDueKycStore } from './due-store'
import { openInCountry } from './person/open-in-country'

vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)

const TIN = [{ key: 'tin' }]
const SSN = [{ key: 'ssn' }]
/**
 * By default a check that was not begun and whose terms are unknown.
 */
const started = (requirements: unknown[], status = 'not_started') => ({ status, requirements, tos: null })
const answers = () => useDueKycStore.getState()
/**
 * Keeps the first two words of each call, method and path, and drops what follows.
 */
const calls = () => backend.asked.map((call) => call.split(' ', 2).join(' '))

// The query cache and the store outlive a test, so both are emptied.
beforeEach(() => {
  queryClient.clear()
  answers().clear()
})

test('the newest tree steers, and one that asks for nothing changes nothing', async () => {
  answers().set({ requirements: TIN })
  startBackend({ 'POST /kyc/complete': started([]) })
  await sendToCheck(completeKyc)
  // `applySubmission` passes over an empty list, so TIN stays; the next answer brings SSN and
  // replaces it.
  expect(answers().requirements).toEqual(TIN)
  startBackend({ 'POST /kyc/complete': started(SSN) })
  await sendToCheck(completeKyc)
  expect(answers().requirements).toEqual(SSN)
})

test.each([
  ['about a country that was left', () => answers().set({ country: 'JP' })],
  ['for somebody who has signed out', () => queryClient.clear()],
])('an answer %s is forgotten', async (_, leave) => {
  answers().set({ country: 'US', requirements: TIN })
  // The comma makes the person leave while the request is under way, just before its answer.
  // `askProvider` compares the country before and after that gap.
  startBackend({ 'POST /kyc/complete': () => (leave(), started(SSN)), 'POST /kyc/start': () => (leave(), started(SSN)) })
  await sendToCheck(completeKyc).catch(() => {})
  expect(answers().requirements).toEqual(TIN)
  // One case has left for 'JP'. Without going back to 'US', the second request would begin and end
  // in the same country, and its answer would be kept.
  answers().set({ country: 'US' })
  await ensureDueKycSession().catch(() => {})
  expect([answers().requirements, answers().tos]).toEqual([TIN, null])
})

test('a check is started once, and one with nothing to ask is done', async () => {
  // An approved check is done even if its tree still asks for TIN, and an empty tree is done even
  // as 'not_started'. Neither stores `tos`, so the next call asks the provider again.
  for (const answer of [started(TIN, 'approved'), started([])]) {
    startBackend({ 'POST /kyc/start': answer })
    expect(await ensureDueKycSession()).toEqual({ done: true })
    expect(answers().tos).toBeNull()
  }
  startBackend({ 'POST /kyc/start': started(TIN) })
  expect([await ensureDueKycSession(), await ensureDueKycSession()]).toEqual([{ done: false }, { done: false }])
  // The second call finds `tos` and sends nothing. The null in the answer was stored as pending,
  // since null in the store means that no check was started.
  expect([calls(), answers().tos]).toEqual([['POST /kyc/start'], { status: 'pending' }])
})

test('a check that lacks nothing but its end is ended, and nothing is lost by a refusal', async () => {
  // Nothing to ask, 'not_started' and accepted terms: only the three together lead
  // `ensureDueKycSession` on to `completeCheck`.
  const complete = { ...started([]), tos: { status: 'accepted' } }
  startBackend({ 'POST /kyc/start': complete, 'POST /kyc/complete': new ApiError(500, 'Not today', null), 'GET /kyc/status': complete })
  // The status still reads 'not_started', so the request was not carried out and its error is
  // passed on. `tos` stayed null, which lets the next call start again and reach the end.
  await expect(ensureDueKycSession()).rejects.toThrow('Not today')
  backend.answers['POST /kyc/complete'] = started([], 'pending')
  expect(await ensureDueKycSession()).toEqual({ done: true, isInReview: true })
})

test('the end of a check is not looked for at whoever has signed in meanwhile', async () => {
  // The status would say approved and hide the failure, but `completeCheck` throws a
  // `SignedOutError` on before it asks.
  startBackend({ 'POST /kyc/complete': () => (queryClient.clear(), started([])), 'GET /kyc/status': started([], 'approved') })
  await expect(completeCheck()).rejects.toThrow('has signed out')
})

/**
 * What a move to a served country takes: the user is saved first, then the check is started.
 */
const MOVED = ['PATCH /users/me', 'POST /kyc/start']

test('wherever the country step stops, another try sets everything right', async () => {
  const go = (taxResidence: string) => openInCountry({ nationality: 'RU', taxResidence })
  startBackend({ 'PATCH /users/me': new ApiError(500, '', null) })
  await expect(go('US')).rejects.toThrow()
  expect(answers().country).toBeNull()

  startBackend({ 'PATCH /users/me': { country: 'US' }, 'POST /kyc/start': new ApiError(500, '', null) })
  await expect(go('US')).rejects.toThrow()
  expect([answers().country, queryClient.getQueryData(USER_ME_QUERY_KEY)]).toEqual(['US', { country: 'US' }])
  // The country was already saved, but `tos` is still null, so the second try runs both requests
  // again.
  backend.answers['POST /kyc/start'] = started(SSN)
  await go('US')
  expect([calls(), answers().requirements]).toEqual([[...MOVED, ...MOVED], SSN])

  // The same country needs no new check, another one does, and one that is not served gets none.
  backend.asked = []
  await go('US')
  await go('RU')
  // Two saves and no start. Moving to 'RU' has also emptied `tos` and the requirements of the
  // check before, which is why 'JP' starts one below.
  expect([calls(), answers().tos, answers().requirements]).toEqual([['PATCH /users/me', 'PATCH /users/me'], null, []])
  backend.asked = []
  backend.answers['POST /kyc/start'] = started(TIN)
  await go('JP')
  expect([calls(), answers().requirements]).toEqual([MOVED, TIN])
})

test('a slow read that began before another country was saved does not bring the old one back', async () => {
  // Holds the read open until the test lets it answer.
  let answer = (_: unknown) => {}
  startBackend({
    'GET /users/me': () => new Promise((resolve) => (answer = resolve)),
    'PATCH /users/me': { country: 'RU' },
  })
  const reading = queryClient.fetchQuery({ queryKey: USER_ME_QUERY_KEY, queryFn: getMe }).catch(() => {})
  await openInCountry({ nationality: 'RU', taxResidence: 'RU' })
  // The save has put 'RU' into the cache by now, and the late 'US' must not replace it.
  answer({ country: 'US' })
  await reading
  expect(queryClient.getQueryData(USER_ME_QUERY_KEY)).toEqual({ country: 'RU' })
})
