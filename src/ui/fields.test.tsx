// @vitest-environment jsdom
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react'
import { useState, type ReactNode } from 'react'
import { afterEach, expect, test, vi } from 'vitest'
import { inApp } from '@/testing/in-app'
import { DateInput } from './DateInput'
import { FocusedInputRevealProvider } from './focused-input-reveal'
import { InputField, type InputFieldProps } from './InputField'
import { UlveraTagInput } from './UlveraTagInput'

// A field left over from the last test would make `typed` find two text boxes and throw.
afterEach(cleanup)

const draw = (field: ReactNode) => render(field, inApp)
const typed = () => screen.getByRole<HTMLInputElement>('textbox')
/**
 * Lets work that was put off to the next animation frame happen before the test looks.
 */
const nextFrame = () => act(() => new Promise<void>((resolve) => void requestAnimationFrame(() => resolve())))

test.each([
  ['a subtext', { subtext: 'Hint' }, 'Hint', 'var(--inputSubtext)'],
  ['an error in its place', { subtext: 'Hint', error: 'Wrong' }, 'Wrong', 'var(--accentRed)'],
  ['nothing for an empty error', { subtext: 'Hint', error: '' }, undefined, undefined],
])('below a field stands %s', (_, props, text, colour) => {
  draw(<InputField {...props} />)
  // Finds either text, so a hint that stayed beside the error would make two matches and fail the
  // test.
  const line = screen.queryByText(/Hint|Wrong/)
  expect(line?.textContent).toBe(text)
  // Without a line both sides are null.
  expect(line && getComputedStyle(line).color).toBe(colour ?? null)
})

test.each([
  ['a field at rest', {}, 'var(--inputBgDefault)', 'var(--inputBgFocus)'],
  ['a card field', { variant: 'card', value: '4000' }, 'var(--inputCardBg)', 'var(--inputBgFocus)'],
  ['a field with a look of its own', { state: 'pressed' }, 'var(--inputBgPressed)', 'var(--inputBgPressed)'],
] as const)('%s shows whether it has the focus', (_, props: InputFieldProps, atRest, inFocus) => {
  draw(<InputField {...props} />)
  // The colour is on the frame, which is the input's parent.
  const background = () => getComputedStyle(typed().parentElement!).backgroundColor
  expect(background()).toBe(atRest)
  act(() => typed().focus())
  expect(background()).toBe(inFocus)
})

test('a read-only field is one button: it takes presses, and neither focus nor Tab stop', async () => {
  const onPress = vi.fn()
  const handle = { current: null as { focus: () => void } | null }
  draw(<InputField ref={handle} label="Phone" value="690" editable={false} autoFocus onPress={onPress} />)
  // A focus that is set a frame late would be missed without this wait.
  await nextFrame()
  // Neither `autoFocus` nor a call through the ref may move the focus away from the body.
  handle.current!.focus()
  expect(document.activeElement).toBe(document.body)
  expect(typed().tabIndex).toBe(-1)
  fireEvent.click(screen.getByRole('button', { name: 'Phone' }))
  expect(onPress).toHaveBeenCalledOnce()
})

test('a form hears of focus and blur before the caller does', () => {
  // One list for form and caller, so that the order between them is checked and not just the
  // calls.
  const heard: string[] = []
  const hear = (what: string) => () => void heard.push(what)
  draw(
    <FocusedInputRevealProvider value={{ onInputFocus: hear('form: focus'), onInputBlur: hear('form: blur') }}>
      <InputField onFocus={hear('focus')} onBlur={hear('blur')} />
    </FocusedInputRevealProvider>,
  )
  act(() => typed().focus())
  act(() => typed().blur())
  expect(heard).toEqual(['form: focus', 'focus', 'form: blur', 'blur'])
})

/**
 * Feeds each reported text back as the value, as a form would, so that the marks the field adds
 * are there for the next edit.
 */
function Dated({ from = '' }) {
  const [date, setDate] = useState(from)
  return <DateInput value={date} onChangeText={setDate} />
}

// Each text is the whole content after an edit, not a single key. After `12` the field shows
// `12.`, so a second `12` means that the mark was deleted, and the 2 goes with it. In `12.051990`
// the second mark is gone and takes the 5 along, which leaves the digits 1201990, shown as
// `12.01.990`. When both marks are missing at once, as in `12051990`, no digit is lost.
test.each([
  ['marks stand as soon as day and month are complete', '', ['1', '12', '12.3', '12.34'], '12.34.'],
  ['a deleted mark takes the digit before it along', '', ['12', '12'], '1'],
  ['so it does in a date from elsewhere, in its middle', '12.05.1990', ['12.051990'], '12.01.990'],
  ['the same date filled in without its marks stays whole', '12.05.1990', ['12051990'], '12.05.1990'],
  ['a deleted digit is just gone', '12.05.1990', ['12.05.199'], '12.05.199'],
  ['digits typed over a mark stay', '12.34.', ['1534.'], '15.34.'],
  ['a pasted date gets its own marks, and a ninth digit goes', '', ['31/12/19995'], '31.12.1999'],
  ['a text without digits is no date', '1', ['x'], ''],
])('%s', (_, from, texts, shown) => {
  draw(<Dated from={from} />)
  for (const value of texts) fireEvent.change(typed(), { target: { value } })
  expect(typed().value).toBe(shown)
})

// The placeholder's text doubles as the line below once the field has a value, and an error
// replaces it.
test.each([
  ['nothing yet', '', undefined, undefined],
  ['what comes first, once something is typed', '03', undefined, 'dd.mm.yyyy'],
  ['an error in its place', '99.99.9999', 'No such day', 'No such day'],
])('below a date stands %s', (_, value, error, line) => {
  draw(<DateInput value={value} onChangeText={() => {}} placeholder="dd.mm.yyyy" error={error} />)
  // Text queries do not see the placeholder attribute, so an empty field yields undefined.
  expect(screen.queryByText(/^(dd|No)/)?.textContent).toBe(line)
})

test('a tag that loses letters says which it takes, until the next change', () => {
  // Holds the tag outside the input, so that the button can change it without typing.
  function Tag() {
    const [tag, setTag] = useState('')
    return (
      <>
        <UlveraTagInput value={tag} onChangeText={setTag} availability="available" availableMessage="Free" />
        <button onClick={() => setTag('george')}>Suggestion</button>
      </>
    )
  }
  draw(<Tag />)
  const hint = 'Use Latin letters, numbers and _'
  // Returns the value and the line together. `getByText` throws unless exactly one line matches,
  // so the hint and the message cannot both be there.
  const lineAfter = (text: string) => {
    fireEvent.change(typed(), { target: { value: text } })
    return [typed().value, screen.getByText(/^(Use|Free)/).textContent]
  }
  // All the letters are Greek, so nothing is left of them and the hint explains why.
  expect(lineAfter('γιώργος')).toEqual(['', hint])
  // Dropping the @ and the space brings up no hint, since no letter is lost.
  expect(lineAfter('@gior gos')).toEqual(['giorgos', 'Free'])
  // The value stays the same as before, yet the lost letter brings the hint back.
  expect(lineAfter('giorgosς')).toEqual(['giorgos', hint])
  // A value set from outside counts as a change too and removes the hint.
  fireEvent.click(screen.getByText('Suggestion'))
  expect(screen.getByText('Free')).toBeTruthy()
})
