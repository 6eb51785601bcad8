// @vitest-environment jsdom
import { renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { backend, startBackend } from '@/api/client/fake-backend'
import { inCache } from '@/testing/in-cache'
import { pass } from '@/testing/waiting'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)

/**
 * Imported dynamically after the mocks are registered, so the module gets the fakes.
 */
const { normalizeReferralCode, useReferralCodeCheck } = await import('.')

// Upper case comes before the filter, which is why "ß" survives as "SS" while Greek letters
// vanish. Twenty letters are cut to sixteen.
test.each([
  ['abc-12 def', 'ABC12DEF'],
  [' xy 99 z ', 'XY99Z'],
  ['ABCDEFGHIJKLMNOPQRST', 'ABCDEFGHIJKLMNOP'],
  ['straße', 'STRASSE'],
  ['Ωμέγα', ''],
])('%j becomes the code %j', (typed, code) => expect(normalizeReferralCode(typed)).toBe(code))

/**
 * GOOD is absent because it must not be asked about.
 */
const ANSWERS: Record<string, unknown> = { GOOD1: { valid: true }, WRONG: { valid: false }, DOWN1: new Error('No answer') }

beforeEach(() => {
  vi.useFakeTimers()
  startBackend({ 'POST /referral/codes/validate': ({ body }: { body: string }) => ANSWERS[JSON.parse(body).code] })
})
afterEach(() => vi.useRealTimers())

test('a code is checked once the typing pauses, and each code once', async () => {
  // One hook instance sees all the codes, so earlier answers stay cached.
  const { result, rerender } = renderHook(useReferralCodeCheck, {
    initialProps: '',
    ...inCache,
  })
  // Returns the state right after typing and the one after the pause.
  const type = async (code: string, pause = 400) => {
    rerender(code)
    const before = result.current
    await pass(pause)
    await pass(1)
    return [before, result.current]
  }
  expect(await type('GOOD')).toEqual(['idle', 'idle'])
  // After 300 ms the code is still waiting, and WRONG replaces it before any request.
  expect(await type('GOOD1', 300)).toEqual(['checking', 'checking'])
  expect(await type('WRONG')).toEqual(['checking', 'invalid'])
  expect(await type('GOOD1')).toEqual(['checking', 'valid'])
  expect(await type('DOWN1')).toEqual(['checking', 'unavailable'])
  expect(await type('WRONG')).toEqual(['checking', 'invalid'])
  // GOOD1 was asked about only the second time it was typed, and the repeated WRONG came from the
  // cache.
  expect(backend.asked).toEqual(['WRONG', 'GOOD1', 'DOWN1'].map((code) => `POST /referral/codes/validate {"code":"${code}"}`))
})
