// @vitest-environment jsdom
import { renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { backend, silent, startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { phone } from '@/testing/phone'
import { pass } from '@/testing/waiting'
import { service } from '@/wallet/fake-wallet-service'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)
const place = vi.hoisted(() => ({ path: '/', opened: [] as string[] }))
vi.mock('expo-router', () => {
  const router = {
    replace(route: string) {
      place.opened.push(route)
      place.path = route
    },
    dismissTo: () => void (place.path = '/'),
  }
  return { useRouter: () => router, usePathname: () => place.path }
})

const { useSessionSkipStore } = await import('@/session')
const { useResumedSteps } = await import('./use-resumed-steps')

const { app } = phone()
const isSigningIn = () => useSessionSkipStore.getState().authInProgress

beforeEach(() => {
  vi.useFakeTimers()
  localStorage.setItem('documents/install-marker', '')
  queryClient.clear()
  startBackend({ 'GET /users/me': { username: '' } })
  place.opened = []
  useSessionSkipStore.setState({ authInProgress: true })
  service.setToken('token')
  service.setUser({ userId: 'gus' })
})

afterEach(() => void vi.useRealTimers())

test('the step opens from the first page and from the sign-in over it, each time again', async () => {
  place.path = '/sign-in'
  const { rerender } = renderHook(useResumedSteps, { initialProps: true })
  await pass(10)
  expect(isSigningIn()).toBe(false)
  for (const path of ['/', '/verify-code', '/']) {
    rerender(true)
    place.path = path
    rerender(true)
    await pass(10)
  }
  expect(place.opened).toEqual(['/create-profile', '/create-profile', '/create-profile'])
})

test('who has a passcode to choose after a new start is signed out, but not before their profile could be read', async () => {
  place.path = '/'
  service.auth.logout = vi.fn(async () => service.signOut())
  backend.answers = { 'GET /users/me': new Error('No answer') }
  renderHook(useResumedSteps, { initialProps: true })
  await pass(30_000)
  expect(service.auth.logout).not.toHaveBeenCalled()
  backend.answers = { 'GET /users/me': { firstName: 'Gus', username: 'gus' } }
  await pass(30_000)
  expect(service.auth.logout).toHaveBeenCalledTimes(1)
  expect(place.opened).toEqual([])
})

test('whoever waits for their step for 20 seconds is told why, but not on a step', async () => {
  place.path = '/'
  backend.answers = { 'GET /users/me': silent }
  const { result, rerender } = renderHook(useResumedSteps, { initialProps: true })
  const tells = async (path: string, ms: number) => {
    place.path = path
    rerender(true)
    await pass(ms)
    return result.current
  }
  expect([await tells('/sign-in', 19_900), place.path, await tells('/sign-in', 200), place.path]).toEqual([false, '/sign-in', true, '/'])
  await tells('/create-profile', 0)
  expect([await tells('/', 19_900), await tells('/create-profile', 30_000), await tells('/', 19_900), await tells('/', 200)]).toEqual([false, false, false, true])
})

test('whoever is signed in while nobody can tell their step waits on the first page, not on a form that does nothing', async () => {
  place.path = '/sign-in'
  backend.answers = { 'GET /users/me': new Error('No answer') }
  renderHook(useResumedSteps, { initialProps: true })
  await pass(3000)
  expect([place.path, place.opened]).toEqual(['/', []])
})

test.each([
  ['after a while', () => pass(3000)],
  [
    'when the app comes back to the front',
    async () => {
      app.state = 'background'
      app.state = 'active'
      await pass(10)
    },
  ],
])('where nothing is known of the person, it is asked again %s', async (_, wait) => {
  place.path = '/'
  service.setUser(null)
  service.auth.refreshUser.mockReset().mockRejectedValue(new Error('No answer'))
  renderHook(useResumedSteps, { initialProps: true })
  await pass(5000)
  expect(isSigningIn()).toBe(false)
  service.auth.refreshUser.mockResolvedValue({ userId: 'gus' })
  expect(backend.asked).toEqual([])
  await wait()
  await pass(200)
  await pass(10)
  expect(place.opened).toEqual(['/create-profile'])
})
