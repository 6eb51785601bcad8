// @vitest-environment jsdom
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import type { TransactionHistoryItem } from '@/api'
import { startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import * as clipboard from '@/platform/clipboard'
import { inApp } from '@/testing/in-app'
import { settled } from '@/testing/waiting'
import { movement } from '../fake-movement'
import { TransactionDetailsPopup } from './TransactionDetailsPopup'

// Vitest lifts this call above the imports, so the sheet's code meets the fake backend instead of
// real HTTP. The factory imports it dynamically because a static import would not be ready by
// then.
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)

const STRANGER = '7xKXtg2CW87d97TXJSDpbD5j'

/**
 * Has a fixed fee, a rate and a currency but no `payoutAmount`, so there is a fees line and none
 * for what the receiver gets.
 */
const payout = movement({ type: 'off_ramp', status: 'processing', receipt: { fixedFeeInToken: '1', payoutCurrency: 'EUR', fxRate: 1.08 } })
/**
 * With SOL at 150 in the fake portfolio, these 2 SOL are the $300 expected below.
 */
const toStranger = movement({ token: 'SOL', counterpartyAddress: STRANGER, txSignature: 'sig' })

const sheet = (item?: TransactionHistoryItem) => <TransactionDetailsPopup item={item} onClose={() => {}} />

/**
 * The returned function rerenders the same mounted popup, so a test can watch the state it keeps
 * from one item to the next. Called with nothing, it passes `undefined`, which closes the sheet.
 */
async function open(item: TransactionHistoryItem) {
  const { rerender } = render(sheet(item), inApp)
  await screen.findByText('Support')
  await settled()
  return (next?: TransactionHistoryItem) => rerender(sheet(next))
}

beforeEach(() => {
  // The client is shared by the whole module, so answers cached in one test would otherwise reach
  // the next.
  queryClient.clear()
  startBackend({
    'GET /cards': [],
    'GET /tokens': [],
    'GET /portfolio': { balances: [{ token: 'SOL', amount: '1', decimals: 9, priceUsd: '150' }], totalMarketValueUsd: '0', solanaAddress: 'K' },
  })
})

test('an open sheet follows its movement and stays unfolded; another movement starts folded', async () => {
  const show = await open(payout)
  fireEvent.click(screen.getByText('Status'))
  expect(screen.getByText('In progress…')).toBeTruthy()
  // A new object with the old id: the popup takes it over, while the unfolded status section stays
  // as it was.
  show({ ...payout, status: 'completed' })
  expect(screen.getByText('Successful')).toBeTruthy()
  expect(screen.getByText('Transfer complete')).toBeTruthy()
  show({ ...payout, id: 'mv-2' })
  expect(screen.queryByText('Transfer complete')).toBeNull()
  // Without an item the last entry is still drawn, so its title can be found.
  show(undefined)
  expect(screen.getByText('Cash out')).toBeTruthy()
})

test('a fresh copy of the movement closes its receipt', async () => {
  const show = await open(payout)
  fireEvent.click(screen.getByText('View Receipt'))
  await screen.findByText('Share PDF')
  // The same object again is a mere rerender and leaves the receipt alone.
  show(payout)
  expect(screen.getByText('Share PDF')).toBeTruthy()
  // Equal fields do not help here: the popup compares by reference, so a copy resets the receipt.
  show({ ...payout })
  await waitFor(() => expect(screen.queryByText('Share PDF')).toBeNull())
})

test('an address counts as copied only once the clipboard has it', async () => {
  // Later holds the resolver of the second write, which lets the test decide when the clipboard
  // has the address.
  let accept = () => {}
  const write = vi.spyOn(clipboard, 'writeClipboard').mockRejectedValueOnce(new Error('refused'))
  await open(toStranger)
  const copy = async () => {
    // Presses too close to each other count as one.
    vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 1000)
    fireEvent.click(screen.getByRole('button', { name: 'Recipient' }))
    // Gives the promise callbacks of the press a chance to run before anything is checked.
    await act(async () => {})
  }
  await copy()
  write.mockReturnValueOnce(new Promise((resolve) => (accept = resolve)))
  await copy()
  // Shows that both presses reached the clipboard, so the missing "Copied" comes from the refused
  // and the pending write, not from a swallowed press.
  expect(write.mock.calls).toEqual([[STRANGER], [STRANGER]])
  expect(screen.queryByText('Copied')).toBeNull()
  await act(async () => accept())
  expect(await screen.findByText('Copied')).toBeTruthy()
})

/**
 * Filtering keeps this order, so the expected labels of a case follow this list and not their
 * places on the screen.
 */
const LABELS = [
  'Status',
  'You send',
  'Fees',
  'Rate',
  'Paid from',
  'Received into',
  'Recipient',
  'Network',
  'You sell',
  'You get',
  'Fee',
  'View on explorer',
  'View Receipt',
]

// Each case gives its name, the movement, texts that must be there at least once, and exactly
// those of `LABELS` that may show. A label that appears without being expected fails the case too.
test.each<[string, TransactionHistoryItem, string[], string[]]>([
  ['a friend needs no address', movement({ counterpartyUsername: 'bob', txSignature: 'sig' }), ['-$2'], ['Status', 'Paid from', 'View Receipt']],
  ['a stranger has one, on the chain', toStranger, ['-2 SOL', '-$300'], ['Status', 'Paid from', 'Recipient', 'Network', 'View on explorer']],
  [
    'tokens that only seem to have a signature are not looked for',
    movement({ type: 'p2p_receive', token: 'SOL', txSignature: 'receive:1' }),
    ['2 SOL', '$300'],
    ['Status', 'Received into', 'Network', 'View Receipt'],
  ],
  ['a move to the card has two sides and nothing else', movement({ type: 'collateral_deposit', txSignature: 'sig' }), ['$2'], ['Paid from', 'Received into']],
  ['a payout hides its rate', payout, ['-$2'], ['Status', 'You send', 'Fees', 'Paid from', 'View Receipt']],
  [
    'an exchange tells its rate and its fee, even of nothing',
    movement({ type: 'swap', txSignature: 'sig', metadata: { toToken: 'SOL', toAmount: '0.5', fee: '0' } }),
    ['-$2', '+0.5 SOL', '1 USD = 0.25 SOL'],
    ['Status', 'Rate', 'You sell', 'You get', 'Fee', 'View on explorer'],
  ],
  ['or waits for what it gives', movement({ type: 'swap' }), ['-$2'], ['Status', 'You sell', 'View Receipt']],
])('%s', async (_, item, texts, labels) => {
  await open(item)
  for (const text of texts) expect(screen.getAllByText(text)).not.toHaveLength(0)
  // `queryByText` throws on several matches, so a label drawn twice also fails.
  expect(LABELS.filter((label) => screen.queryByText(label))).toEqual(labels)
})

test('a movement that cannot be drawn costs its own sheet, and the next one is drawn again', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  // The number 7 passes the truthiness check of `hasRecipientDetails`, then `recipientCountry`
  // calls `slice` on it and throws while the sheet renders. `open` cannot be used here, as it
  // waits for the support row.
  const { rerender } = render(sheet({ ...payout, receipt: { recipient: { iban: 7 } } } as never), inApp)
  expect(await screen.findByText('Something went wrong')).toBeTruthy()
  rerender(sheet(toStranger))
  expect(await screen.findByText('Support')).toBeTruthy()
  expect(screen.queryByText('Something went wrong')).toBeNull()
})
