// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import * as haptics from '@/platform/haptics'
import { inApp } from '@/testing/in-app'
import { NumericKeypad, type NumericKeypadProps } from './NumericKeypad'
import { PasscodeDots } from './PasscodeDots'

const typed: string[] = []
const props: NumericKeypadProps = { onDigitPress: (digit) => typed.push(String(digit)), onBackspacePress: () => typed.push('back') }
const draw = (more: Partial<NumericKeypadProps> = {}) => render(<NumericKeypad {...props} {...more} />, inApp)

const finger = (type: 'pointerdown' | 'pointerup', key: string, pointerId: number) =>
  act(() => {
    // jsdom knows no pointer events.
    const event = Object.assign(new MouseEvent(type, { bubbles: true }), { pointerType: 'touch', pointerId })
    screen.getByRole('button', { name: key }).dispatchEvent(event)
  })

beforeEach(() => {
  typed.length = 0
  Object.assign(Element.prototype, { setPointerCapture() {}, releasePointerCapture() {} })
})

test('two quick thumbs lose no digit: each presses before the other one is up, even on the same key', () => {
  const played = vi.spyOn(haptics, 'playSelection')
  draw()
  const code = ['1', '4', '4', '0', '9', '9']
  code.forEach((key, at) => {
    finger('pointerdown', key, at + 1)
    if (at) finger('pointerup', code[at - 1]!, at)
  })
  expect(typed).toEqual(code)
  expect(played).toHaveBeenCalledTimes(6)
})

test('a key of a keyboard and a screen reader press once', () => {
  draw()
  const five = screen.getByRole('button', { name: '5' })
  fireEvent.keyDown(five, { key: 'Enter' })
  fireEvent.keyUp(five, { key: 'Enter' })
  fireEvent.click(five)
  fireEvent.click(screen.getByRole('button', { name: 'Backspace' }))
  expect(typed).toEqual(['5', 'back'])
})

test('the biometric key is there only while it has something to do', () => {
  const { rerender } = draw({ biometricIsFace: true })
  expect(screen.queryByRole('button', { name: 'Biometric unlock' })).toBeNull()
  rerender(<NumericKeypad {...props} onBiometricPress={() => typed.push('face')} />)
  fireEvent.click(screen.getByRole('button', { name: 'Biometric unlock' }))
  expect(typed).toEqual(['face'])
})

test('a screen reader hears how many digits are there, and nothing while there are none', () => {
  const { container, rerender } = render(<PasscodeDots filledCount={0} />, inApp)
  const spoken = container.querySelector('[aria-live=polite]')
  expect(spoken?.textContent).toBe('')
  rerender(<PasscodeDots filledCount={3} />)
  expect(spoken?.textContent).toBe('3 of 6')
})
