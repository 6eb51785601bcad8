// @vitest-environment jsdom
import { act, cleanup, render, screen } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { playOutcome } from '@/platform/haptics'
import { toast as brief } from './brief-toast'
import { AppTheme } from './theme'
import { Toast } from './Toast'
import { ToastHost } from './ToastHost'

// With no factory given, the module's functions become mocks that record their calls and play
// nothing.
vi.mock('@/platform/haptics')
vi.mock('expo-blur', () => ({ BlurView: 'div' }))
// Fixed insets take the place of the provider that the real hook would need.
vi.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 44, bottom: 24, left: 0, right: 0 }) }))

afterEach(cleanup)

/**
 * Builds the whole screen anew from flags, so that a rerender shows or hides a toast as a page
 * would. Each host has a `section` of its own, which lets a test tell the windows apart.
 */
const screenWith = ({ first = false, second = false, sheets = 0, message = 'First' }) => (
  <AppTheme>
    <Toast message={message} visible={first} />
    <Toast message="Second" visible={second} tone="error" />
    <section>
      <ToastHost />
    </section>
    {Array.from({ length: sheets }, (_, at) => (
      <section key={at}>
        <ToastHost inModal />
      </section>
    ))}
  </AppTheme>
)
/**
 * An empty list means that no toast is drawn; `queryAllByText` does not throw when nothing
 * matches.
 */
const shown = () => screen.queryAllByText(/First|Second/).map((text) => text.textContent)

test('the toast shown last wins, and only its own caller takes it away', () => {
  const { rerender } = render(screenWith({ first: true }))
  expect(shown()).toEqual(['First'])
  rerender(screenWith({ first: true, second: true }))
  expect(shown()).toEqual(['Second'])
  rerender(screenWith({ second: true }))
  expect(shown()).toEqual(['Second'])
  // "First" comes back while "Second" is still visible and takes its place. When "First" then
  // goes, nothing is left: "Second" was replaced, not put on a stack to return to.
  rerender(screenWith({ first: true, second: true }))
  rerender(screenWith({ second: true }))
  expect(shown()).toEqual([])
})

test('only the uppermost window shows the toast', () => {
  const { rerender, container } = render(screenWith({ first: true }))
  // One text for each window, in document order: the root's host comes first, the last sheet's
  // host last.
  const at = () => Array.from(container.querySelectorAll('section'), (host) => host.textContent)
  expect(at()).toEqual(['First'])
  rerender(screenWith({ first: true, sheets: 1 }))
  expect(at()).toEqual(['', 'First'])
  rerender(screenWith({ first: true, sheets: 2 }))
  expect(at()).toEqual(['', '', 'First'])
  rerender(screenWith({ first: true, sheets: 1 }))
  expect(at()).toEqual(['', 'First'])
})

test('a toast is felt once, however many sheets draw it and whatever it says next', () => {
  // The mock has been collecting calls since the first test of this file, and the list below is
  // compared whole.
  vi.mocked(playOutcome).mockClear()
  const { rerender } = render(screenWith({ first: true, sheets: 2 }))
  rerender(screenWith({ first: true, sheets: 2, message: 'First again' }))
  // "First" stays visible through all three renders, so only the arrival of the error adds a call.
  // The changed message before it added none.
  rerender(screenWith({ first: true, second: true }))
  expect(vi.mocked(playOutcome).mock.calls).toEqual([['success'], ['error']])
})

test('a short toast goes by itself; a second "Copied" does not lengthen it, a failure that happens again does', () => {
  vi.useFakeTimers()
  render(screenWith({}))
  const after = (ms: number) => act(() => void vi.advanceTimersByTime(ms))
  const show = (...toast: Parameters<typeof brief.show>) => act(() => void brief.show(...toast))
  // Shown at 0 ms and again at 1500 ms, the toast is gone at 2000 ms: the repeat left the first
  // countdown running.
  show('First')
  after(1500)
  show('First')
  after(500)
  expect(shown()).toEqual([])

  // "Second" appears at 1500 ms and is shown again at 3000 ms with `restart`. It still stands at
  // 4999 ms and goes at 5000 ms, a full 2000 ms after the repeat.
  show('First')
  after(1500)
  show('Second', { tone: 'error' })
  after(1500)
  show('Second', { tone: 'error', restart: true })
  after(1999)
  expect(shown()).toEqual(['Second'])
  after(1)
  expect(shown()).toEqual([])
  vi.useRealTimers()
})
