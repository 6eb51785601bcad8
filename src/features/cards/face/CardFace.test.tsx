// @vitest-environment jsdom
import { fireEvent, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { inApp } from '@/testing/in-app'
import { carouselRooms } from './CardCarousel'
import { CardFace, type CardFaceProps } from './CardFace'
import { CARD_PERSPECTIVE_ASPECT_RATIO } from './CardStage'

const card = { number: '************4821', last4: '4821', tier: 'VIRTUAL', locked: false, expiry: '03/29', cvv: '•••' }
/**
 * Returns the text of this one render. Earlier renders of the same test stay in the document, so
 * `screen` finds the buttons of all of them.
 */
const draw = (props: Partial<CardFaceProps> = {}) => render(<CardFace card={card} {...props} />, inApp).container.textContent

test.each([
  ['a masked card', card, '************4821'],
  ['a revealed one', { ...card, number: '4000123456784821' }, '4000123456784821'],
  ['one with fifteen digits', { ...card, number: '370012345678482' }, '370012345678482'],
  ['one whose number is on its way', { ...card, number: '' }, '4821'],
])('%s shows its number in fours', (_, shown, number) => {
  // Without a chip the number is the only text left. Fifteen digits split into 3700, 1234, 5678
  // and 482; an empty number leaves just the last four, as the places to fill hold no text.
  expect(draw({ card: shown, chip: null })).toBe(number)
  const groups = number.match(/.{1,4}/g) ?? []
  expect(groups.every((group) => screen.queryAllByText(group).length > 0)).toBe(true)
})

test('the chip is the tier, a text or nothing', () => {
  expect(draw()).toContain('VIRTUAL')
  // Only undefined falls back to the tier, which is why null can mean no chip.
  expect(draw({ chip: '$12' })).toMatch(/4821\$12$/)
  expect(draw({ chip: null })).toMatch(/4821$/)
})

test('only a known number of an open card can be copied', () => {
  const copy = vi.fn()
  draw({ onCopyNumber: copy, card: { ...card, locked: true } })
  draw({ onCopyNumber: copy, card: { ...card, number: '' } })
  expect(screen.queryAllByRole('button')).toEqual([])
  draw({ onCopyNumber: copy })
  for (const button of screen.getAllByRole('button', { name: 'Copy card number' })) fireEvent.click(button)
  // Two, because the number itself and the icon in the corner are separate buttons with the same
  // label.
  expect(copy).toHaveBeenCalledTimes(2)
})

test('the back offers its expiry and a security code that is known, and a locked card has no back', () => {
  const copy = vi.fn()
  const buttons = () => screen.queryAllByRole('button').map((button) => button.getAttribute('aria-label'))
  draw({ revealed: true, onCopyField: copy, card: { ...card, locked: true } })
  // A locked card draws its front even when revealed, and the front has no use for `onCopyField`.
  expect(buttons()).toEqual([])
  const view = render(<CardFace revealed card={card} onCopyField={copy} />, inApp)
  expect(buttons()).toEqual(['EXP DATE'])
  view.rerender(<CardFace revealed card={{ ...card, cvv: '418' }} onCopyField={copy} />)
  for (const button of screen.getAllByRole('button')) fireEvent.click(button)
  expect(copy.mock.calls).toEqual([['03/29'], ['418']])
})

// For 393 the face is 393 - 32 = 361 wide and 222 high. Its near edge grows to 222 × 1200 / (1200
// - 180.5) ≈ 261.3, and half the excess, 19.65, rounds up to 20 above. Below, the shadow's 40 is
// larger and wins: 20 + 222 + 40 = 282.
test.each([
  [393, { above: 20, below: 40, height: 282 }],
  [360, { above: 16, below: 40, height: 257 }],
])('on a page %d wide a card has room to turn', (width, rooms) => {
  expect(carouselRooms(width)).toEqual(rooms)
})

test('a stage is as high as the picture of the card that lies on it', () => {
  expect(CARD_PERSPECTIVE_ASPECT_RATIO).toBeCloseTo(3.35253, 5)
})
