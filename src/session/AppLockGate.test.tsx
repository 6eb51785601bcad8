// @vitest-environment jsdom
import { act, render } from '@testing-library/react'
import { useLayoutEffect } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { inApp } from '@/testing/in-app'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))

const { useAppLockStore } = await import('./app-lock-store')
const { AppLockGate } = await import('./AppLockGate')

const isCovered = () => document.body.textContent!.includes('Enter passcode')
const drawn = vi.fn()
const pictures: boolean[] = []

function Balance() {
  drawn()
  useLayoutEffect(() => void pictures.push(isCovered()), [])
  return <>$5</>
}

const open = (enabled = true) =>
  render(
    <AppLockGate enabled={enabled} autoLockDuration="5min">
      <Balance />
    </AppLockGate>,
    inApp,
  )

beforeEach(() => {
  drawn.mockClear()
  pictures.length = 0
  useAppLockStore.setState({ isLocked: false, hasUnlockedThisLaunch: false, suppressBiometricOnce: true })
})

test('the first picture after a start is the lock screen, and what lies below is drawn once', () => {
  open()
  expect(isCovered()).toBe(true)
  expect(pictures).toEqual([true])
  act(() => useAppLockStore.getState().unlock())
  expect(isCovered()).toBe(false)
  act(() => useAppLockStore.getState().lock())
  expect(isCovered()).toBe(true)
  expect(drawn).toHaveBeenCalledTimes(1)
})

test('after a passcode accepted in this launch the tabs open at once', () => {
  useAppLockStore.getState().unlock()
  open()
  expect(isCovered()).toBe(false)
})

test('a lock goes with the tabs, and comes back with them', () => {
  useAppLockStore.getState().unlock()
  const { unmount } = open()
  act(() => useAppLockStore.getState().lock())
  unmount()
  expect(useAppLockStore.getState()).toMatchObject({ isLocked: false, hasUnlockedThisLaunch: false })
  open()
  expect(pictures.at(-1)).toBe(true)
})
