// @vitest-environment jsdom
import { cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { backend, startBackend } from '@/api/client/fake-backend'
import { inApp } from '@/testing/in-app'
import { AddWalletRecipientScreen } from './AddWalletRecipientScreen'

vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)
// No router is mounted here, so whoever asks for the focus is told that the screen is in front.
vi.mock('expo-router', () => ({ useIsFocused: () => true }))

/**
 * FIRST has to pass the address check, since the second test saves it; SECOND only has to differ
 * from it.
 */
const [FIRST, SECOND] = ['So11111111111111111111111111111111111111112', '7xKXtg2CW87d97TXJSDpbD5jBkheTqA83TZRuJosgAsU']

const onBack = vi.fn()
/**
 * Without arguments both props are undefined, which is the screen before any scan.
 */
const scanned = (address?: string, scan?: string) => <AddWalletRecipientScreen onBack={onBack} scannedAddress={address} scan={scan} />
const field = (name: string) => screen.getByRole<HTMLInputElement>('textbox', { name })
const type = (name: string, value: string) => fireEvent.change(field(name), { target: { value } })

afterEach(cleanup)

test('each scan fills the open form, be it of the same code, and leaves what is corrected afterwards', async () => {
  // The scanned text is there at the first render, so the effect fills the field on mount and the
  // error shows without a touch.
  const { rerender } = render(scanned('https://a.example'), inApp)
  expect(await screen.findByText('This is not a valid Solana wallet address')).toBeTruthy()
  type('Name', 'Savings')
  rerender(scanned(FIRST, '1'))
  expect([field('Wallet address').value, field('Name').value]).toEqual([FIRST, 'Savings'])
  type('Wallet address', 'corrected')
  // Same address, same scan: no dependency of the effect changes, and the correction survives.
  rerender(scanned(FIRST, '1'))
  expect(field('Wallet address').value).toBe('corrected')
  // Scan '2' brings the same address over the corrected text, scan '3' brings another one. Both
  // must overwrite the field.
  for (const [address, scan] of [
    [FIRST, '2'],
    [SECOND, '3'],
  ] as const) {
    rerender(scanned(address, scan))
    expect(field('Wallet address').value).toBe(address)
  }
})

test('a refused address waits for another try, is saved without blanks, and the page closes once', async () => {
  // An error as the answer makes the request fail. It is swapped for a contact before the second
  // try.
  startBackend({ 'POST /contacts/wallets': new TypeError('Network request failed') })
  render(scanned(), inApp)
  // The screen got no `onScanPress`, and so it has no scan button.
  expect(screen.queryByRole('button', { name: 'Scan QR code' })).toBeNull()
  type('Wallet address', ` ${FIRST} `)
  type('Name', ' Savings ')
  // Presses Add once it is enabled, then waits until `count` POSTs were made in all, the failed
  // one included.
  const save = async (count: number) => {
    const add = screen.getByRole('button', { name: 'Add' })
    // A missing attribute counts as enabled too, hence the check against 'true' and not for
    // 'false'.
    await waitFor(() => expect(add.getAttribute('aria-disabled')).not.toBe('true'))
    // Presses too close to each other count as one.
    vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 1000)
    fireEvent.click(add)
    await waitFor(() => expect(backend.asked.filter((call) => call.startsWith('POST'))).toHaveLength(count))
  }
  await save(1)
  backend.answers['POST /contacts/wallets'] = { id: 'w1', label: 'Savings', solanaAddress: FIRST }
  await save(2)
  // The blanks typed around both texts are gone from the request.
  expect(backend.asked.find((call) => call.startsWith('POST'))).toBe(`POST /contacts/wallets {"label":"Savings","solanaAddress":"${FIRST}"}`)
  expect(await screen.findByText('Savings has been added to your recipients')).toBeTruthy()
  // The clock moves on once more, or Okay could be taken for part of the last press.
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 1000)
  fireEvent.click(screen.getByRole('button', { name: 'Okay' }))
  // Escape is another way to close the alert. After Okay it must not call `onBack` a second time.
  fireEvent.keyUp(document, { key: 'Escape' })
  expect(onBack).toHaveBeenCalledTimes(1)
})
