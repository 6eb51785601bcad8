// @vitest-environment jsdom
import { fireEvent, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { inApp } from '@/testing/in-app'
import { HomeHeaderRow, type HomeHeaderProps } from './HomeHeaderRow'
import { QuickActions } from './QuickActions'

/**
 * Hoisted, because the mock factory below is moved above the imports and needs it.
 */
const router = vi.hoisted(() => ({ push: vi.fn() }))
vi.mock('expo-router', () => ({ useRouter: () => router }))

/**
 * Finds a button by its accessible name, so a changed label fails these tests too.
 */
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }))
const draw = (header: HomeHeaderProps = {}) => render(<HomeHeaderRow {...header} />, inApp).container

test('two quick actions at once open one screen', () => {
  const [onDeposit, onSend] = [vi.fn(), vi.fn()]
  // The two handlers are separate mocks, which shows that the guard is shared by the actions and
  // not kept for each.
  render(<QuickActions onDeposit={onDeposit} onSend={onSend} hiddenActions={['swap']} />, inApp)
  press('Deposit')
  press('Send')
  // The second press comes before the guard is free again and is dropped: one call for the
  // deposit, none for sending.
  expect([onDeposit, onSend].map(({ mock }) => mock.calls.length)).toEqual([1, 0])
  expect(screen.queryByRole('button', { name: 'Swap' })).toBeNull()
})

test.each([
  ['a picture', { initials: 'AB', avatarUrl: '/ada.png' }, '', 1],
  ['an empty address gives the initials', { initials: 'AB', avatarUrl: '' }, 'AB', 0],
  ['nobody known', {}, '?', 0],
])('the avatar shows who it is: %s', (_, header, text, pictures) => {
  // Text and pictures are both counted, so that initials behind a picture would be noticed.
  const row = draw(header)
  expect(row.textContent).toBe(text)
  expect(row.querySelectorAll('img')).toHaveLength(pictures)
})

test('without actions the portfolio still opens, and activity is off', () => {
  // No handlers at all: the portfolio falls back to its route, while activity has nothing to open.
  draw()
  press('Portfolio')
  expect(router.push.mock.calls).toEqual([['/portfolio']])
  expect(screen.getByRole('button', { name: 'Activity' }).getAttribute('aria-disabled')).toBe('true')
})
