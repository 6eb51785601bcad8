// @vitest-environment jsdom
import { cleanup, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { LEGAL_LINKS } from '@/navigation/legal-links'
import { settings } from '@/platform/settings'
import { inApp } from '@/testing/in-app'
import { phone } from '@/testing/phone'
import { ProfileContactScreen } from './ProfileContactScreen'
import { ProfileLegalScreen } from './ProfileLegalScreen'

afterEach(cleanup)

/**
 * Presses the rows in page order and leaves out Back, which would otherwise count as a button too.
 */
const pressAll = () =>
  screen
    .getAllByRole('button')
    .filter((button) => button.getAttribute('aria-label') !== 'Back')
    .forEach((row) => fireEvent.click(row))

test('each legal document opens its own address', () => {
  render(<ProfileLegalScreen onBack={vi.fn()} />, inApp)
  pressAll()
  // Both sides are sorted, since the order of the rows need not be that of LEGAL_LINKS.
  expect(phone().linksOut.opened.toSorted()).toEqual(Object.values(LEGAL_LINKS).toSorted())
})

test('without a mail app the mail opens as a page, and without any app nothing happens', async () => {
  // Starts from an empty list, so the counts below cover this test's presses only.
  Object.assign(phone().linksOut, { hasMailApp: false, opened: [] })
  render(<ProfileContactScreen onBack={vi.fn()} />, inApp)
  pressAll()
  await vi.waitFor(() => expect(phone().linksOut.opened).toHaveLength(3))
  // Queries are cut off before comparing. The mail row is second on the page, but its address
  // arrives last.
  expect(phone().linksOut.opened.map((address) => address.split('?')[0])).toEqual([settings.communityUrl, settings.callBookingUrl, settings.webMailUrl])

  Object.assign(phone().linksOut, { hasBrowser: false })
  // Date.now gives a fixed moment one second ahead from here on, which sets the second round of
  // presses apart from the first.
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 1000)
  pressAll()
  // That nothing opens cannot be waited for, so the test gives the presses 20 ms of real time to
  // do it.
  await new Promise((resolve) => setTimeout(resolve, 20))
  expect(phone().linksOut.opened).toHaveLength(3)
})
