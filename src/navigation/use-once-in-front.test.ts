// @vitest-environment jsdom
import { renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { useOnceInFront } from './use-once-in-front'

/**
 * Hoisted, since the mock's factory is lifted above ordinary constants. The hook reads the flag at
 * each render, so a change shows after a rerender.
 */
const page = vi.hoisted(() => ({ isInFront: true }))
vi.mock('expo-router', () => ({ useIsFocused: () => page.isInFront }))

// The second rerender changes nothing, which proves that the action is not repeated.
test('what is due beneath another page waits until that one has gone, and then happens once', () => {
  const goBack = vi.fn()
  const { rerender } = renderHook((isDue: boolean) => useOnceInFront(isDue, goBack), { initialProps: false })
  page.isInFront = false
  rerender(true)
  expect(goBack).not.toHaveBeenCalled()
  page.isInFront = true
  rerender(true)
  rerender(true)
  expect(goBack).toHaveBeenCalledOnce()
})
