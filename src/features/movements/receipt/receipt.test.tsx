// @vitest-environment jsdom
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import * as files from '@/platform/cached-files'
import * as sharing from '@/platform/shared-files'
import { cleanUpSession } from '@/session/session-end'
import { inApp } from '@/testing/in-app'
import { phone } from '@/testing/phone'
import { buildReceiptHtml } from './receipt-html'
import { ReceiptModal } from './ReceiptModal'

/**
 * The tests change these two objects in place, and the code under test sees the change.
 */
const { cachedFiles, fileSharing } = phone()
const cached = () => Object.keys(cachedFiles)

/**
 * The name holds all four signs that get escaped and an apostrophe that does not, and the row's
 * value would become an element if it went in raw. Months count from 0, so 2025, 2, 5 is the 5th
 * of March.
 */
const receipt = {
  merchantName: `Ann & "Sons" <b>'s`,
  amount: '-$25',
  when: '5 Jul, 14:05',
  generatedAt: new Date(2025, 2, 5),
  rows: [{ label: 'Fees', value: '<script>' }],
  labels: { documentTitle: 'Receipt', generatedLabel: 'Generated', disclaimer: 'For information only.' },
}

test('whatever a receipt tells, it tells literally', () => {
  // Parsing the page back shows both mistakes: a raw sign would turn into an element, and one
  // escaped twice would show in the text.
  const page = new DOMParser().parseFromString(buildReceiptHtml(receipt), 'text/html')
  expect(page.querySelectorAll('b, script')).toHaveLength(0)
  expect(page.querySelector('h2')?.textContent).toBe(receipt.merchantName)
  expect(page.querySelector('table')?.textContent).toBe('Fees<script>')
  expect(page.querySelector('header')?.textContent).toContain('Generated: 05.03.2025')
})

let now = 0
/** Presses too close to each other would count as one. */
const share = async () => {
  // The clock goes on by a second with each press and is not set back between tests, so the first
  // press of a test also keeps its distance from the last one before it.
  vi.spyOn(Date, 'now').mockReturnValue((now += 1000))
  fireEvent.click(screen.getByRole('button', { name: 'Share PDF' }))
  await act(async () => {})
}
const isBusy = () => screen.getByRole('button', { name: 'Share PDF' }).getAttribute('aria-busy') === 'true'

async function open(transactionId: string) {
  render(<ReceiptModal open onClose={() => {}} title="Bob" amount="-$25" when="5 Jul" transactionId={transactionId} rows={receipt.rows} />, inApp)
  await screen.findByText('Share PDF')
}

beforeEach(() => {
  // Object.keys gives a list of its own, so deleting inside the loop skips no file.
  for (const name of cached()) delete cachedFiles[name]
  Object.assign(fileSharing, { isAvailable: true, fails: false })
})

test('the button is busy until the system’s sheet has gone, and the same receipt stays one file', async () => {
  // Each call of the mock puts its own resolver here, so a round has to call it before the next
  // press.
  let leave = () => {}
  const shareFile = vi.spyOn(sharing, 'shareFile').mockImplementation(() => new Promise((resolve) => (leave = resolve)))
  await open('../../mv 1/é')
  for (const times of [1, 2]) {
    await share()
    await waitFor(() => expect(shareFile).toHaveBeenCalledTimes(times))
    expect(isBusy()).toBe(true)
    await act(async () => leave())
    expect(isBusy()).toBe(false)
  }
  // Each sign outside letters, digits, dot, underscore and hyphen becomes one underscore, so the
  // slash and the "é" at the end give two. Both rounds led to this one name.
  expect(cached()).toEqual(['receipt_.._.._mv_1__.pdf'])
  expect(shareFile).toHaveBeenLastCalledWith(files.cachedFile('receipt_.._.._mv_1__.pdf'), expect.objectContaining({ mimeType: 'application/pdf' }))
})

// The third column lists the files left after the failed try. Whether sharing is possible is asked
// before anything is printed, hence none in the first case; in the second the file is already in
// place when sharing fails.
test.each([
  ['without a way to share nothing is written', { isAvailable: false }, []],
  ['when sharing fails the file stays', { fails: true }, ['receipt_mv-1.pdf']],
])('%s, and the person can try again', async (_, trouble, left) => {
  Object.assign(fileSharing, trouble)
  await open('mv-1')
  await share()
  expect(await screen.findByText('Couldn’t share the receipt')).toBeTruthy()
  expect([cached(), isBusy()]).toEqual([left, false])
  Object.assign(fileSharing, { isAvailable: true, fails: false })
  await share()
  await waitFor(() => expect(cached()).toEqual(['receipt_mv-1.pdf']))
})

test('a sign-out leaves no receipt behind', async () => {
  await open('mv-1')
  await share()
  await waitFor(() => expect(cached()).toEqual(['receipt_mv-1.pdf']))
  cleanUpSession()
  // Nothing is awaited in between, so the files must be gone when cleanUpSession returns.
  expect(cached()).toEqual([])
})
