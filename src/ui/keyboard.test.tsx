// @vitest-environment jsdom
import { act, cleanup, render, renderHook, screen } from '@testing-library/react'
import { TextInput } from 'react-native'
import { makeMutable } from 'react-native-reanimated'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { focusedField, frameInWindow } from '@/platform/focused-field'
import { hideKeyboard, keyboardNow } from '@/platform/keyboard'
import { dismissKeyboard } from './dismiss-keyboard'
import { FocusedInputRevealProvider, useFocusedInputRevealContext } from './focused-input-reveal'
import { FormScrollView } from './FormScrollView'
import { useDebouncedValue } from './hooks'
import { KeyboardRescueHost } from './KeyboardRescueHost'

vi.mock('@/platform/keyboard', () => ({ hideKeyboard: vi.fn(), keyboardNow: vi.fn() }))
vi.mock('@/platform/focused-field', async (original) => ({ ...(await original<object>()), frameInWindow: vi.fn() }))

const scrollTo = vi.fn()
beforeEach(() => {
  Element.prototype.scroll = scrollTo
  scrollTo.mockReset()
})
afterEach(cleanup)

test('a keyboard that no field owns is closed through the hidden field', () => {
  const focused: EventTarget[] = []
  const { container } = render(<KeyboardRescueHost />)
  container.addEventListener('focusin', (event) => focused.push(event.target!))
  vi.mocked(hideKeyboard).mockClear()

  vi.mocked(keyboardNow).mockReturnValue({ shown: false, height: 0, top: Infinity })
  dismissKeyboard()
  expect([focused.length, vi.mocked(hideKeyboard).mock.calls.length]).toEqual([0, 1])

  vi.mocked(keyboardNow).mockReturnValue({ shown: true, height: 300, top: 500 })
  dismissKeyboard()
  expect([focused.length, vi.mocked(hideKeyboard).mock.calls.length]).toEqual([1, 1])
  expect(document.activeElement).toBe(document.body)
})

test('a field with the focus loses it with the keyboard', () => {
  render(<TextInput aria-label="Name" />)
  screen.getByLabelText('Name').focus()
  dismissKeyboard()
  expect(document.activeElement).toBe(document.body)
})

function Field({ name }: { name: string }) {
  const reveal = useFocusedInputRevealContext()
  return <TextInput aria-label={name} onFocus={reveal?.onInputFocus} onBlur={reveal?.onInputBlur} />
}

test.each([
  ['30 below the visible end scrolls by 30', 630, 0, [130]],
  ['that is seen whole stays where it is', 600, 0, []],
  ['10 above the end, under a footer of 120, scrolls by 110', 590, 120, [210]],
])('a field %s', async (_, bottom, obscuredBottom, offsets) => {
  vi.mocked(frameInWindow).mockImplementation(async (view) => ({ top: 0, bottom: view === focusedField() ? bottom : 600 }))
  render(
    <FormScrollView scrollY={makeMutable(100)} obscuredBottom={obscuredBottom}>
      <Field name="Name" />
      <FocusedInputRevealProvider value={null}>
        <Field name="In a sheet" />
      </FocusedInputRevealProvider>
    </FormScrollView>,
  )
  const focus = (name: string) =>
    act(async () => {
      screen.getByLabelText(name).focus()
      await new Promise((resolve) => setTimeout(resolve))
    })
  await focus('In a sheet')
  expect(scrollTo).not.toHaveBeenCalled()
  await focus('Name')
  expect(scrollTo.mock.calls.map(([to]) => to.top)).toEqual(offsets)
})

test('a debounced value follows once the typing pauses', () => {
  vi.useFakeTimers()
  const { result, rerender } = renderHook(useDebouncedValue, { initialProps: 'a' })
  const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms))
  rerender('ab')
  pass(99)
  rerender('abc')
  pass(99)
  expect(result.current).toBe('a')
  pass(1)
  expect(result.current).toBe('abc')
  vi.useRealTimers()
})
