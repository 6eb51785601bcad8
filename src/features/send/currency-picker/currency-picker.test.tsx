// @vitest-environment jsdom
import { cleanup, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { supportedTokenToOption, type TokenOption } from '@/api'
import { inApp } from '@/testing/in-app'
import { pass } from '@/testing/waiting'
import { SendCurrencyPicker } from '.'

/**
 * The names given for USDC and EURC do not reach the screen: their rows read "US Dollar" and
 * "Euro". Ids are in small letters, such as "eurc".
 */
const held = (symbol: string, name: string, assetClass?: 'metal'): TokenOption => ({
  ...supportedTokenToOption({ symbol, name, decimals: 6, assetClass }),
  balance: '5',
})
const currencies = [held('USDC', 'USD Coin'), held('SOL', 'Solana'), held('EURC', 'Euro Coin'), held('GOLD', 'Gold', 'metal')]

const choose = vi.fn()
/**
 * Returns the element without rendering it, so that a test can pass it to `render` and later, with
 * other props, to `rerender`.
 */
const draw = (props: Partial<Parameters<typeof SendCurrencyPicker>[0]> = {}) => (
  <SendCurrencyPicker
    currencies={currencies}
    value="sol"
    onValueChange={choose}
    title="Currency"
    searchPlaceholder="Search"
    emptyTitle="No results"
    emptySubtitle=""
    tabLabels={{ fiat: 'Fiat', crypto: 'Crypto', metal: 'Metals' }}
    {...props}
  />
)

const press = async (element: HTMLElement) => {
  // The clock is faked, so the time that the press needs to take effect has to be passed by hand.
  fireEvent.click(element)
  await pass(1000)
}
const open = () => press(screen.getByRole('button', { name: /^Currency, / }))
const tab = (label: string) => press(screen.getByText(label))
const search = async (text: string) => {
  fireEvent.change(screen.getByRole('textbox'), { target: { value: text } })
  await pass()
}
/**
 * The `queryAll` form gives an empty list instead of throwing, which lets a test state that the
 * drawer is closed.
 */
const rows = () => screen.queryAllByRole('radio')
const texts = () => rows().map(({ textContent }) => textContent)

beforeEach(() => {
  vi.useFakeTimers()
  choose.mockClear()
})
afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

test('it opens at the chosen currency, a choice is reported and closes it, and the next opening shows all again', async () => {
  render(draw(), inApp)
  await open()
  // "sol" is chosen, so the drawer opens at crypto, where Solana is the only one.
  expect(texts()).toEqual(['Solana5 SOL'])
  expect(rows()[0]!.getAttribute('aria-checked')).toBe('true')
  await tab('Fiat')
  await search(' eur ')
  await press(rows()[0]!)
  expect(choose.mock.calls).toEqual([['eurc']])
  expect(rows()).toEqual([])
  await open()
  // The mock does not change `value`, so the second opening starts at crypto again and the tab
  // must be pressed anew. Both rows show because the search " eur " was dropped on closing.
  await tab('Fiat')
  expect(texts()).toEqual(['US Dollar$5', 'Euro€5'])
})

test.each([
  ['a search stays within its tab', 'Fiat', 'sol', []],
  ['money is found by its code', 'Fiat', ' usd', ['US Dollar$5']],
  ['and not by its token', 'Fiat', 'usdc', []],
  ['metals have a tab of their own', 'Metals', '', ['Gold5 GOLD']],
])('%s', async (_, label, text, found) => {
  render(draw(), inApp)
  await open()
  await tab(label)
  await search(text)
  expect(texts()).toEqual(found)
  expect(screen.queryAllByText('No results')).toHaveLength(found.length ? 0 : 1)
})

test('when the last currency of the open tab is gone, the others show', async () => {
  const { rerender } = render(draw(), inApp)
  await open()
  // Without Solana the crypto class is empty, so the open tab falls back to the first class left,
  // which is fiat.
  rerender(draw({ currencies: currencies.filter(({ id }) => id !== 'sol') }))
  expect(texts()).toEqual(['US Dollar$5', 'Euro€5'])
  // Only one class remains, and a single tab is not drawn.
  rerender(draw({ currencies: currencies.filter(({ kind }) => kind === 'fiat') }))
  expect(screen.queryByText('Fiat')).toBeNull()
})

test('a locked one shows its balance and opens nothing, and without currencies there is none', () => {
  // "gone" matches no id, so the trigger shows the first currency, the dollar with its $5.
  const { container, rerender } = render(draw({ locked: true, value: 'gone' }), inApp)
  expect(screen.getByText('$5')).toBeTruthy()
  expect(screen.queryByRole('button')).toBeNull()
  rerender(draw({ currencies: [] }))
  expect(container.textContent).toBe('')
})
