// @vitest-environment jsdom
import { act, cleanup, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { afterEach, expect, test } from 'vitest'
import { TextField } from './TextField'

// A field left over from an earlier test would make getByRole find two and throw.
afterEach(cleanup)

function InThrees() {
  const [digits, setDigits] = useState('1234567')
  // A comma goes before each group of three that ends the number: 1234567 becomes 1,234,567.
  const text = digits.replace(/\B(?=(\d{3})+$)/g, ',')
  return <TextField value={text} onChangeText={(next) => setDigits(next.replace(/\D/g, ''))} />
}

/** Edits the field as a browser does: the text changes, and the caret with it. */
async function edit(typed: string, inputType: string) {
  const field = screen.getByRole<HTMLInputElement>('textbox')
  const caret = typed.indexOf('|')
  // React notes what is set on the element itself and would then see no change in the event; the
  // prototype's setter goes past that.
  Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!.call(field, typed.replace('|', ''))
  field.setSelectionRange(caret, caret)
  await act(async () => void field.dispatchEvent(new InputEvent('input', { bubbles: true, inputType })))
  return `${field.value.slice(0, field.selectionStart!)}|${field.value.slice(field.selectionStart!)}`
}

// The caret keeps the number of digits before it: three in 1,29| give 12,9|. The x leaves the
// digits as they were.
test('the caret stays where the person types, also when the text comes back unchanged', async () => {
  render(<InThrees />)
  screen.getByRole('textbox').focus()
  expect(await edit('1,29|34,567', 'insertText')).toBe('12,9|34,567')
  expect(await edit('12,|34,567', 'deleteContentBackward')).toBe('1,2|34,567')
  expect(await edit('1,2x|34,567', 'insertText')).toBe('1,2|34,567')
})
