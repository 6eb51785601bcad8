// @vitest-environment jsdom
import { act, cleanup, render, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { DynamicWebViewHost } from './DynamicWebViewHost'
import { service } from './fake-wallet-service'
import { hideDynamicUi, hideDynamicUiForLogout } from './hidden-screens'
import { waitForDynamicSdkReady } from './sdk-ready'
import * as telemetry from './session-telemetry'
import { useAuthenticatedUser, useDynamic } from './use-dynamic'

vi.mock('@/platform/wallet-service', () => import('./fake-wallet-service'))

const ada = { userId: 'ada' }

beforeEach(() => {
  service.setLoadState({ status: 'ready' })
  service.setToken(null)
  service.setUser(null)
})

afterEach(cleanup)

test('a component is drawn again only for what it read when it was last drawn', () => {
  let readsUser = false
  let drawn = 0
  const { rerender } = renderHook(() => {
    drawn++
    const { auth } = useDynamic()
    return readsUser ? auth.authenticatedUser : auth.token
  })
  // Only the token was read so far, so both changes pass without a draw and the count stays at the
  // 1 of mounting.
  act(() => service.setUser(ada))
  act(() => service.setWallets([]))
  expect(drawn).toBe(1)
  act(() => service.setToken('a'))
  expect(drawn).toBe(2)

  // The rerender is the third draw and reads only the person. Token 'b' then adds nothing, so what
  // an earlier draw had read no longer counts.
  readsUser = true
  rerender()
  act(() => service.setToken('b'))
  expect(drawn).toBe(3)
  act(() => service.setUser({ ...ada, email: 'ada@ulvera.example' }))
  expect(drawn).toBe(4)
  // A new object with equal contents leaves the count at 4: here people are compared by content,
  // not by identity.
  act(() => service.setUser({ ...ada, email: 'ada@ulvera.example' }))
  expect(drawn).toBe(4)
})

test('a changed person shows on every screen', () => {
  service.setUser(ada)
  const { result } = renderHook(useAuthenticatedUser)
  expect(result.current).toBe(ada)
  const changed = { ...ada, email: 'new@ulvera.example' }
  act(() => service.setUser(changed))
  expect(result.current).toBe(changed)
})

test('a failed load is noted at once, also one from before', () => {
  const note = vi.spyOn(telemetry, 'noteSessionTrouble')
  // The load fails before the host is mounted, so no event is left to tell of it and the host has
  // to read the state itself.
  service.setLoadState({ status: 'failed', error: { message: 'No page' } })
  render(<DynamicWebViewHost />)
  expect(note).toHaveBeenLastCalledWith('webview_load_failed', 'No page')
  act(() => service.setLoadState({ status: 'failed', phase: 'fetch' }))
  expect(note).toHaveBeenLastCalledWith('webview_load_failed', 'fetch')
})

test('the wait for the service ends when it has loaded, or after its time', async () => {
  vi.useFakeTimers()
  await waitForDynamicSdkReady()
  service.setLoadState({ status: 'loading' })
  // The expectation is attached before the clock moves, since a rejection that nobody handles yet
  // would fail the run.
  const late = expect(waitForDynamicSdkReady()).rejects.toThrow('dynamic_sdk_not_ready')
  const start = Date.now()
  await vi.runAllTimersAsync()
  await late
  expect(Date.now() - start).toBe(30000)
  vi.useRealTimers()
})

test('hiding the service’s screens waits neither for one that hangs nor for one that fails', async () => {
  vi.useFakeTimers()
  const { ui } = service
  // In the fake these screens share one object, so each gets its own here to behave differently:
  // one rejects, the other never settles.
  ui.auth = { hide: vi.fn(() => Promise.reject(new Error('no'))) }
  ui.fundingOptions = { hide: vi.fn(() => new Promise<never>(() => {})) }
  await hideDynamicUi()
  expect(ui.auth.hide).not.toHaveBeenCalled()
  const start = Date.now()
  const hidden = hideDynamicUiForLogout()
  await vi.runAllTimersAsync()
  await hidden
  // Only a time limit can end the wait for the screen that hangs, hence exactly 1500 ms on the
  // fake clock.
  expect(Date.now() - start).toBe(1500)
  expect(ui.auth.hide).toHaveBeenCalledTimes(1)
  vi.useRealTimers()
})
