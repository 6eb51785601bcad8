/*
 * Follows a file through uploadWithAuth to the stubbed fetch, which takes its answers from a queue
 * and keeps each request in `sent`. The modules are loaded once, so their state carries over from
 * test to test; only the token, the refresh and `sent` are set anew. The tokens have no readable
 * claims, so none is renewed ahead and a refresh starts only after a 401.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { service } from '@/wallet/fake-wallet-service'
import { setSessionExpiredHandler } from './session-expiry'
import { uploadWithAuth } from './upload'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))

const PICTURE = 'data:image/png;base64,iVBORw=='
const open = globalThis.fetch
let sent: RequestInit[]
let answers: [status: number, body: string][]

beforeEach(() => {
  sent = []
  service.setToken('old')
  service.auth.refreshUser = vi.fn(async () => {
    service.setToken('new')
    return null
  })
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    // Reading the local picture is a fetch too; it goes to the real one and uses up no answer.
    if (url === PICTURE) return open(url)
    sent.push(init!)
    const [status, body] = answers.shift()!
    return new Response(body, { status })
  })
})
afterEach(() => vi.unstubAllGlobals())

const upload = () => uploadWithAuth(PICTURE, '/api/v1/users/me/avatar', { mimeType: 'image/png', parameters: { type: 'ID' } }, 'Avatar upload failed')

test('a file goes up as a form with the token alone, and once more after a 401', async () => {
  answers = [
    [401, ''],
    [200, 'stored'],
  ]
  expect(await upload()).toBe('stored')
  // The exact match rules out a Content-Type: fetch must set that itself, with the boundary of the
  // form.
  expect(sent.map(({ headers }) => headers)).toEqual([{ Authorization: 'Bearer old' }, { Authorization: 'Bearer new' }])
  const form = sent[1]!.body as FormData
  expect(form.get('type')).toBe('ID')
  expect(form.get('file')).toMatchObject({ type: 'image/png', size: 4 })
})

test.each([
  [413, '{"message":"Too big."}', 'Too big.'],
  [500, 'oops', 'Avatar upload failed'],
])('a refusal with %s says why', async (status, body, message) => {
  answers = [[status, body]]
  await expect(upload()).rejects.toMatchObject({ name: 'ApiError', status, message })
})

test('two refusals after a refresh that worked end the session', async () => {
  const signOut = vi.fn()
  setSessionExpiredHandler(signOut)
  answers = [
    [401, ''],
    [401, ''],
  ]
  await expect(upload()).rejects.toMatchObject({ status: 401 })
  expect(signOut).toHaveBeenCalledTimes(1)
})
