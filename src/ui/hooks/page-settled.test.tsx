// @vitest-environment jsdom
import { act, cleanup, renderHook } from '@testing-library/react'
import { NavigationContext } from 'expo-router/react-navigation'
import type { ReactNode } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { usePageSettled } from './page-settled'

type Listener = (event: { data: { closing: boolean } }) => void

function open(isFocused = true) {
  const listeners: Record<string, Listener> = {}
  const page = {
    isFocused: () => isFocused,
    addListener: (type: string, listener: Listener) => {
      listeners[type] = listener
      return () => void delete listeners[type]
    },
  }
  const onSettled = vi.fn()
  renderHook(() => usePageSettled(onSettled), {
    wrapper: ({ children }: { children: ReactNode }) => <NavigationContext value={page as never}>{children}</NavigationContext>,
  })
  return { onSettled, happens: (type: string, closing = false) => act(() => listeners[type]?.({ data: { closing } })) }
}

beforeEach(() => vi.useFakeTimers())
afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

test('a page that moves in has settled at the end of its transition, once', () => {
  const { onSettled, happens } = open()
  happens('transitionStart')
  vi.advanceTimersByTime(2000)
  expect(onSettled).not.toHaveBeenCalled()
  happens('transitionEnd')
  // Coming back to it later is no second opening.
  happens('transitionEnd')
  vi.advanceTimersByTime(2000)
  expect(onSettled.mock.calls).toEqual([[true]])
})

test('where nothing moves, a moment is enough', () => {
  const { onSettled } = open(false)
  vi.advanceTimersByTime(100)
  expect(onSettled.mock.calls).toEqual([[false]])
})
