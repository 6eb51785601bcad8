// @vitest-environment jsdom
import { fireEvent, render } from '@testing-library/react'
import { expect, test } from 'vitest'
import { inApp } from '@/testing/in-app'
import { avatarBackgroundFor } from '@/ui/tokens'
import { RecipientIcon, SavedRecipientMiniIcon } from '.'
import type { SendRecipient } from '../recipient'

/**
 * These carry only the fields the icons read, hence the casts to `SendRecipient` further down.
 */
const friend = { kind: 'friend', initials: 'OL' }
const pictured = { ...friend, avatarUrl: 'http://a/otto.png' }
/**
 * `other` has no network, so it takes the branch for cards that are not Visa, which shows letters
 * and no drawing.
 */
const [wallet, visa, other, bank] = [{ kind: 'cryptoWallet' }, { kind: 'card', network: 'visa' }, { kind: 'card' }, { kind: 'bankAccount', countryCode: 'DE' }]

/**
 * Widths come in document order, the drawing on the disc before that of the badge. Pictures, flags
 * and letters are no svg and don't count.
 */
const widths = (container: HTMLElement) => Array.from(container.querySelectorAll('svg'), (svg) => Number(svg.getAttribute('width')))

test.each([
  ['a friend’s badge bears the app’s mark', friend, 40, [9]],
  ['which stays visible on a small one', friend, 24, [6]],
  ['a Visa card', visa, 40, [20, 12]],
  ['a small one', visa, 24, [12, 8]],
  ['a wallet has no badge', wallet, 40, [20]],
  ['a bank’s badge is a flag', bank, 72, [36]],
  ['nobody known', { kind: 'pigeon' }, 40, []],
])('%s', (_, recipient, size, drawings) => {
  const { container } = render(<RecipientIcon recipient={recipient as SendRecipient} size={size} />, inApp)
  expect(widths(container)).toEqual(drawings)
})

test('a friend shows a picture or, on a colour of their own, initials', () => {
  const { container, rerender } = render(<RecipientIcon recipient={pictured as SendRecipient} />, inApp)
  expect([container.textContent, container.querySelector('img')?.src]).toEqual(['', 'http://a/otto.png'])
  // The failure is fired by hand, and the avatar falls back to initials.
  fireEvent.error(container.querySelector('img')!)
  expect(container.textContent).toBe('OL')
  rerender(<RecipientIcon recipient={friend as SendRecipient} />)
  expect([container.textContent, container.querySelector('img')]).toEqual(['OL', null])
  // Passing the colour through a real element gives it the notation jsdom writes, so that it can
  // be found in the markup.
  const probe = document.createElement('i')
  probe.style.backgroundColor = avatarBackgroundFor('OL')
  expect(container.innerHTML).toContain(probe.style.backgroundColor)
})

test('a plain avatar loses its badge, but a bank keeps its flag', () => {
  const plain = (recipient: object) => render(<RecipientIcon recipient={recipient as SendRecipient} showKindBadge={false} />, inApp).container
  expect([friend, visa, other].map((recipient) => widths(plain(recipient)))).toEqual([[], [20], [20]])
  // The letters of its badge would show up as text, which counting drawings would miss.
  expect(plain(other).textContent).toBe('')
  expect(plain(bank).querySelector('img')?.src).toContain('/de.png')
})

test('only what is saved without a face has a small mark', () => {
  // The default size is 16, and the drawing takes half of it.
  const marks = [wallet, bank, friend, visa].map((recipient) => widths(render(<SavedRecipientMiniIcon recipient={recipient as SendRecipient} />, inApp).container))
  expect(marks).toEqual([[8], [8], [], []])
})
