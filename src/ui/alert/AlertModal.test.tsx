// @vitest-environment jsdom
import { cleanup, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import * as haptics from '@/platform/haptics'
import { inApp } from '@/testing/in-app'
import { pass } from '@/testing/waiting'
import { AlertModal, type AlertModalProps } from './AlertModal'

/**
 * The least that an alert needs: its main action is required.
 */
const ok = { label: 'OK', onPress: () => {} }

/**
 * The given props are spread last and so replace the defaults, `primary` included. The wait lets
 * what the alert does on a timer happen before the test looks.
 */
async function show(props: Partial<AlertModalProps>) {
  render(<AlertModal open onOpenChange={() => {}} primary={ok} {...props} />, inApp)
  await pass(50)
}

beforeEach(() => {
  vi.useFakeTimers()
})

// Unmounts while the fake clock still runs, so timers set under it are also cleared under it.
afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

// "Plain" is passed in every case, so its count tells whether another form took its place. The
// name with tags must be found letter for letter, which fails if the tags in a value are read as
// markup.
test.each([
  ['equal paragraphs both show', { body: 'Plain', bodyParagraphs: ['Again', 'Again'] }, 'Again', 2],
  ['paragraphs take the place of the plain text', { body: 'Plain', bodyParagraphs: ['Again'] }, 'Plain', 0],
  ['without paragraphs the plain text shows', { body: 'Plain', bodyParagraphs: [] }, 'Plain', 1],
  [
    'a name in a rich text stands as it was written',
    { body: 'Plain', bodyI18nKey: 'send.recipientDetails.deleteConfirmBody' as const, bodyI18nValues: { name: '<b>Ada</b>' } },
    '<b>Ada</b>',
    1,
  ],
])('%s', async (_, props, text, times) => {
  await show(props)
  expect(screen.queryAllByText(text)).toHaveLength(times)
})

test.each([
  ['warning', 'heavy'],
  ['success', 'soft'],
  [undefined, 'soft'],
] as const)('an alert of the tone %s feels %s', async (tone, impact) => {
  // The list of calls is compared whole, so a second impact would fail the test as much as a wrong
  // one.
  const played = vi.spyOn(haptics, 'playImpact')
  await show({ tone })
  expect(played.mock.calls).toEqual([[impact]])
})

test('while the main action runs, the other one waits', async () => {
  // The second action says outright that it is not disabled, so only the loading of the first can
  // make it so.
  await show({ primary: { ...ok, loading: true }, secondary: { label: 'Not now', onPress: () => {}, disabled: false } })
  expect(screen.getByRole('button', { name: 'Not now' }).getAttribute('aria-disabled')).toBe('true')
})
