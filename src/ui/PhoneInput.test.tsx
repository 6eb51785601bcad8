// @vitest-environment jsdom
import { cleanup, fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { afterEach, expect, test, vi } from 'vitest'
import { inApp } from '@/testing/in-app'
import { PhoneInput } from './PhoneInput'

// The button shows the country it is given and picks GB when clicked, so the tests can read and
// change the country without opening a drawer.
vi.mock('./CountryPicker', () => ({
  CountryPicker: ({ value, onValueChange }: { value: string; onValueChange: (iso: string) => void }) => <button onClick={() => onValueChange('GB')}>{value}</button>,
}))

// getByRole throws when it finds two matches, so no field may outlive its test.
afterEach(cleanup)

/**
 * Holds country and number as a parent would, since PhoneInput shows only what its props say.
 */
function Phone({ from }: { from: string }) {
  const [country, setCountry] = useState('GR')
  const [number, setNumber] = useState(from)
  return <PhoneInput country={country} onCountryChange={setCountry} value={number} onChangeText={setNumber} />
}

const typed = () => screen.getByRole<HTMLInputElement>('textbox')
const type = (value: string) => fireEvent.change(typed(), { target: { value } })
const country = () => screen.getByRole('button').textContent

// In the first case the first text is shown as "690 123 4567". The second text lacks the space
// after 123, so the 3 goes too and 690124567 is left to be grouped. In the second case nothing was
// typed before, so the same missing space costs no digit. In the third, 15 of 17 digits remain.
test.each([
  ['a deleted space takes the digit before it along', '', ['6901234567', '690 1234567'], '690 124 567'],
  ['the first edit only groups a number from elsewhere', '690 123 4567', ['690 1234567'], '690 123 4567'],
  ['a sixteenth digit goes', '', ['69012345678901234'], '690123456789012'],
])('%s', (_, from, texts, shown) => {
  render(<Phone from={from} />, inApp)
  texts.forEach(type)
  expect(typed().value).toBe(shown)
})

test('a new country leaves the number as it is, and groups it by the next edit', () => {
  render(<Phone from="" />, inApp)
  type('7911123456')
  const before = typed().value
  fireEvent.click(screen.getByRole('button'))
  expect([country(), typed().value]).toEqual(['GB', before])
  type('7911123456')
  expect(typed().value).toBe('7911 123456')
})

test.each([
  ['+30 690 123 4567', 'GR', '690 123 4567'],
  ['+44 7400 123456', 'GB', '7400 123456'],
])('%s, filled in by the device, brings its country along', (text, iso, shown) => {
  render(<Phone from="" />, inApp)
  type(text)
  expect([country(), typed().value]).toEqual([iso, shown])
})

// Each digit is added to what the field shows by then, grouping included. Spaces are left out of
// the comparison, as only the digits and the country matter here.
test('typed with its calling code, a number goes to its own country', () => {
  render(<Phone from="" />, inApp)
  for (const digit of '+491701234567') type(typed().value + digit)
  expect([country(), typed().value.replace(/ /g, '')]).toEqual(['DE', '1701234567'])
})
