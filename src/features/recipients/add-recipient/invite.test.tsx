// @vitest-environment jsdom
import { act, cleanup, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { USER_ME_QUERY_KEY } from '@/api'
import { backend, startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { WEB_ORIGIN } from '@/navigation/pay-links'
import { inCache } from '@/testing/in-cache'
import { useInviteShare } from './use-invite-share'

// Puts the fake backend in place of the http client. The import sits inside the factory because
// vitest lifts `vi.mock` above the imports.
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)

const sharing = () => (window as unknown as { device: { textSharing: { shared: string[]; fails: boolean } } }).device.textSharing

beforeEach(() => {
  // The query client is shared by the whole module, so a person cached by one test would answer
  // for the next.
  queryClient.clear()
  Object.assign(sharing(), { shared: [], fails: false })
})
afterEach(cleanup)

/**
 * Mounts a fresh hook, shares once and returns the toast as it stands afterwards. The query cache
 * outlives the hook, so a second call can do without a request.
 */
async function invite() {
  const { result } = renderHook(useInviteShare, inCache)
  await act(() => result.current.share())
  return result.current.toastProps
}

test('an invitation carries the person’s own pay link, which a known person needs not ask for', async () => {
  startBackend({ 'GET /users/me': { username: '@ada' } })
  expect(await invite()).toMatchObject({ visible: false })
  await invite()
  // Two invitations, one request: the second finds the person in the cache.
  expect(backend.asked).toEqual(['GET /users/me'])
  const message = `Click this link to send me money on Ulvera. ${WEB_ORIGIN}/pay/ada`
  expect(sharing().shared).toEqual([message, message])
  // From here on the link can be built but the sharing fails, and the error toast still stays
  // hidden.
  sharing().fails = true
  expect(await invite()).toMatchObject({ visible: false })
})

test.each([
  ['without a tag', {}],
  ['with a tag that fits no link', { username: 'a.b' }],
])('%s nothing is shared, and the person hears of it', async (_, me) => {
  // Seeds the key the hook reads, so no backend is needed.
  queryClient.setQueryData(USER_ME_QUERY_KEY, me)
  expect(await invite()).toMatchObject({ visible: true, tone: 'error', message: "Couldn't create your invite link. Try again in a moment." })
  expect(sharing().shared).toEqual([])
})
