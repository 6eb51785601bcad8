// @vitest-environment jsdom
import { act, fireEvent, render, waitFor } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { tokenLogo } from '@/icons'
import { inApp } from '@/testing/in-app'
import type { TransactionRowModel } from '../row-model'
import { TokenLogo } from './TokenLogo'
import { TransactionIcon } from './TransactionIcon'

const draw = (element: React.ReactElement) => render(element, inApp)
const pictures = (container: HTMLElement) => Array.from(container.querySelectorAll('img'), ({ src }) => src)
/**
 * Gives the colours in document order, the picture's disc before the badge's circle, which is the
 * order that the table below expects.
 */
const colours = (container: HTMLElement) =>
  Array.from(container.querySelectorAll<HTMLElement>('[style*="background-color"], circle'), (disc) => {
    // A disc has its colour in the style, the badge in the fill of an SVG circle.
    const colour = disc.style.backgroundColor || disc.getAttribute('fill')!
    // Assigning to a real style object brings hex and rgb notations into one form, so that they
    // can be compared as text.
    return Object.assign(document.createElement('i').style, { color: colour }).color
  })

// Set anew before each test, so a 404 given in one does not reach the next. Each call makes its
// own Response, because a body can be read only once.
beforeEach(
  () =>
    void vi.stubGlobal(
      'fetch',
      vi.fn(async () => new Response('<svg/>')),
    ),
)

// The lower case row shows that the lookup of a currency minds letter case while that of a logo
// does not: 'usdc' gets the coin's logo, not the flag.
test.each([
  ['a stablecoin shows its country', { symbol: 'USDC', uri: 'http://a/b.png' }, '/us.png'],
  ['or its own logo', { symbol: 'USDC', coin: true }, String(tokenLogo('USDC'))],
  ['in lower case it is a token like any other', { symbol: 'usdc' }, String(tokenLogo('USDC'))],
  ['the app’s own logo comes before any address', { symbol: 'WETH', uri: 'http://a/b.png' }, String(tokenLogo('ETH'))],
  ['what the app does not know comes from its address', { symbol: 'MOSS', uri: 'http://a/b.png' }, 'http://a/b.png'],
])('%s', (_, logo, source) => {
  const { container } = draw(<TokenLogo {...logo} size={40} />)
  expect(pictures(container)).toEqual([expect.stringContaining(source)])
})

/**
 * The stubbed answer '<svg/>', percent-encoded as a data address.
 */
const SVG = 'data:image/svg+xml,%3Csvg%2F%3E'

test('a drawing is known by its address, and shown as an image', async () => {
  // Both the upper case ending and the query after it have to be seen through for this to count as
  // a drawing.
  const { container } = draw(<TokenLogo uri="http://a/pebble.SVG?x=1" size={40} />)
  await waitFor(() => expect(pictures(container)).toEqual([SVG]))
})

test('an address that fails as a photo is tried as a drawing, and the next one anew', async () => {
  const { container, rerender } = draw(<TokenLogo uri="http://a/plume" size={40} />)
  // The environment loads no images by itself, so the failure is fired by hand.
  fireEvent.error(container.querySelector('img')!)
  await waitFor(() => expect(pictures(container)).toEqual([SVG]))
  // The same component stays mounted and still remembers the first address as failed. The new one
  // must start as a photo all the same.
  rerender(<TokenLogo uri="http://a/moss" size={40} />)
  expect(pictures(container)).toEqual(['http://a/moss'])
})

test('a drawing that cannot be loaded leaves its place empty', async () => {
  vi.mocked(fetch).mockResolvedValue(new Response('Not found', { status: 404 }))
  const { container } = draw(<TokenLogo uri="http://a/gone.svg" size={40} />)
  // Lets the failed fetch settle first; without this the check could pass merely because nothing
  // had arrived yet.
  await act(async () => {})
  expect(pictures(container)).toEqual([])
})

test('a friend whose picture cannot be loaded shows initials', async () => {
  vi.mocked(fetch).mockResolvedValue(new Response('Not found', { status: 404 }))
  const { container } = draw(<TransactionIcon transaction={{ kind: 'send', tokens: [], ...bob } as unknown as TransactionRowModel} />)
  // Two failures are needed to reach the initials: this one for the photo, then the 404 when the
  // address is tried as a drawing.
  fireEvent.error(container.querySelector('img')!)
  await waitFor(() => expect(container.textContent).toBe('BL'))
})

/**
 * The expected colours in the form that colours() returns; glass is the see-through disc behind a
 * payment without a category.
 */
const [orange, purple, red, green, blue, glass] = [
  'rgb(232, 106, 44)',
  'rgb(170, 80, 236)',
  'rgb(255, 61, 45)',
  'rgb(52, 200, 90)',
  'rgb(0, 124, 255)',
  'rgba(255, 255, 255, 0.1)',
]
const usdc = { currency: 'USD', symbol: 'USDC', countryCode: 'US' }
const bob = { counterpartyAvatarUrl: 'http://a/bob.png', counterpartyInitials: 'BL', counterpartyAddress: 'K' }

// Each row holds a name, the changes to a plain send, the colours of picture and badge in that
// order, and the pictures shown. A pending bank transfer gives orange twice, once for the bank and
// once for the clock.
test.each<[string, Partial<TransactionRowModel>, string[], string[]]>([
  ['a move to the card', { spendingBalanceMove: 'to', ...bob }, [purple, blue], []],
  ['a purchase without trouble has no badge', { kind: 'payment', category: 'cafes', status: 'completed' }, [orange], []],
  ['a declined one has', { kind: 'payment', category: 'cafes', status: 'failed' }, [orange, red], []],
  ['a merchant’s picture replaces the category, not the badge', { category: 'cafes', status: 'refunded', ...bob }, [green], ['http://a/bob.png']],
  ['a card payment without a category', { kind: 'payment', status: 'failed' }, [glass], []],
  ['a bank comes before people', { rail: 'bank', status: 'pending', ...bob }, [orange, orange], []],
  ['people before tokens', { tokens: [usdc], ...bob }, [blue], ['http://a/bob.png']],
  ['tokens before addresses', { tokens: [usdc], counterpartyAddress: 'K' }, [blue], ['us.png']],
  ['an unknown sender of an unknown token', { kind: 'receive' }, [purple, blue], []],
  ['an exchange has two tokens and no badge', { kind: 'swap', status: 'failed', tokens: [usdc, { ...usdc, countryCode: 'EU' }] }, [], ['us.png', 'eu.png']],
])('%s', (_, changes, discs, sources) => {
  // A plain send has no status, so its badge is the blue one with the outgoing arrow.
  const transaction = { kind: 'send', tokens: [], ...changes } as unknown as TransactionRowModel
  const { container } = draw(<TransactionIcon transaction={transaction} />)
  // Whole lists are compared, so a badge or picture too many fails as well as a missing one.
  expect(colours(container)).toEqual(discs)
  expect(pictures(container)).toEqual(sources.map((source) => expect.stringContaining(source)))
})
