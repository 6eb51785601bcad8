// @vitest-environment jsdom
import { fireEvent, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { inApp } from '@/testing/in-app'
import { SettingsRow, type SettingsRowProps } from './SettingsRow'

/**
 * Serves only to make a row pressable. It is shared and not reset here, so its calls would add up
 * over the tests.
 */
const onPress = vi.fn()
const draw = (props: Partial<SettingsRowProps>) => render(<SettingsRow title="Language" {...props} />, inApp).container

// The last two columns are the number of svg elements and the row's whole text. A chevron and a
// check count alike, as one picture each. Text is joined without a gap, so the title "Language"
// and the value "English" read "LanguageEnglish", which also proves their order.
test.each([
  ['nothing asked for: a chevron, even where nothing can be pressed', {}, 1, 'Language'],
  ['a value: before the chevron', { value: 'English' }, 1, 'LanguageEnglish'],
  ['"none": nothing', { trailing: 'none', onPress }, 0, 'Language'],
  ['"value": the value alone', { trailing: 'value', value: 'English', onPress }, 0, 'LanguageEnglish'],
  ['"select", not selected: an empty place', { trailing: 'select', onPress }, 0, 'Language'],
  ['"select", selected: a check', { trailing: 'select', selected: true, onPress }, 1, 'Language'],
  ['"labelOverValue", not pressable: nothing', { trailing: 'labelOverValue', value: 'English' }, 0, 'LanguageEnglish'],
  ['"labelOverValue", pressable: a chevron', { trailing: 'labelOverValue', value: 'English', onPress }, 1, 'LanguageEnglish'],
  ['"labelOverValue" without a value: title over subtitle', { trailing: 'labelOverValue', subtitle: 'None yet', onPress }, 1, 'LanguageNone yet'],
] as const)('a row ends in what it was asked for. %s', (_, props, pictures, text) => {
  const row = draw(props)
  expect(row.querySelectorAll('svg')).toHaveLength(pictures)
  expect(row.textContent).toBe(text)
})

// Each case gets `onPress`, so a count of 0 is owed to `disabled` or to the switch, and not to a
// missing handler.
test.each([
  ['a row with a press', {}, 1],
  ['a disabled one', { disabled: true }, 0],
  ['one that holds a switch', { trailing: 'switch' }, 0],
] as const)('%s is a button %d times', (_, props, buttons) => {
  draw({ ...props, onPress })
  expect(screen.queryAllByRole('button')).toHaveLength(buttons)
})

// `getByRole` throws unless it finds exactly one button, so the chosen row must also stay a single
// one.
test('a screen reader hears which of several rows is chosen', () => {
  draw({ trailing: 'select', selected: true, onPress })
  expect(screen.getByRole('button').getAttribute('aria-pressed')).toBe('true')
})

// Nothing renders the row again with a new `switchValue`, so both clicks report false. A switch
// that turned itself over would report false and then true.
test('a switch asks its owner for the opposite, and stays until the owner agrees', () => {
  const onSwitchChange = vi.fn()
  draw({ trailing: 'switch', switchValue: true, onSwitchChange })
  const control = screen.getByRole('switch', { name: 'Language' })
  fireEvent.click(control)
  fireEvent.click(control)
  expect(onSwitchChange.mock.calls).toEqual([[false], [false]])
  expect(control.getAttribute('aria-checked')).toBe('true')
})

// The switch must still be found by its role: disabling silences it but does not take it away.
test('a disabled row holds a disabled switch', () => {
  const onSwitchChange = vi.fn()
  draw({ trailing: 'switch', disabled: true, onSwitchChange })
  fireEvent.click(screen.getByRole('switch'))
  expect(onSwitchChange).not.toHaveBeenCalled()
})
