// @vitest-environment jsdom
import { cleanup, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { inApp } from '@/testing/in-app'
import { Button } from './Button'
import { TapArea } from './TapArea'

afterEach(cleanup)

test('a key or a screen reader presses a button once, through the guard', () => {
  const onPress = vi.fn()
  render(<Button onPress={onPress}>Send</Button>, inApp)
  const button = screen.getByRole('button', { name: 'Send' })
  fireEvent.click(button)
  // Follows the first click at once, so the guard swallows it.
  fireEvent.click(button)
  // The click that follows a finger's tap is none of its own.
  fireEvent.click(button, { detail: 1 })
  // One call with an empty argument list: the later clicks add nothing, and the event is not
  // handed to the caller.
  expect(onPress.mock.calls).toEqual([[]])
})

test.each([
  ['disabled', { disabled: true }, 'rgb(134, 134, 134)'],
  ['loading', { loading: true }, 'rgb(134, 134, 134)'],
  ['disabled but made to look enabled', { disabled: true, forceState: 'default' }, 'rgb(255, 255, 255)'],
] as const)('a button that is %s takes no presses', (_, props, colour) => {
  const onPress = vi.fn()
  render(
    <Button {...props} onPress={onPress}>
      Send
    </Button>,
    inApp,
  )
  const button = screen.getByRole('button', { name: 'Send' })
  fireEvent.click(button)
  expect(onPress).not.toHaveBeenCalled()
  // The third case keeps the enabled colour while it refuses presses, so look and behaviour are
  // checked apart.
  expect(getComputedStyle(button).backgroundColor).toBe(colour)
  // Only the loading case has a `loading` key, and there the spinner replaces the text. The button
  // is still found by its name, which comes from its `aria-label`.
  expect(screen.queryByText('Send') === null).toBe('loading' in props)
})

test('a tap area that counts every tap has no guard', () => {
  const onPress = vi.fn()
  render(<TapArea accessibilityLabel="Add" allowRepeatPress onPress={onPress} />)
  // Three clicks without a pause, which a guarded button would count as one.
  for (let press = 0; press < 3; press++) fireEvent.click(screen.getByRole('button', { name: 'Add' }))
  expect(onPress).toHaveBeenCalledTimes(3)
})
