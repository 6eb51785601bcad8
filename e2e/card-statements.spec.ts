import type { Page } from '@playwright/test'
import { button, press, text, unlock } from './person'
import { cachedFiles, operate, played } from './phone'
import { expect, play, test, type World } from './world'

const shared = async (page: Page) => (await played<string[]>(page, 'fileSharing', 'shared')).length
const reads = async (world: World) => (await world.control<object[]>('GET', '/requests?path=/cards/statements')).length

const months = new Intl.DateTimeFormat('en', { month: 'short', timeZone: 'UTC' })

type Person = { cards: { id: string; createdAt: string }[] }

test('a month’s statement is made, shared, and made again when the phone has lost it; a sign-out takes it away', async ({ page, world }) => {
  const { cards } = await world.control<Person>('GET', '/people/ada')
  const [{ id, createdAt }] = cards as [Person['cards'][number]]
  await world.openHome(page, 'ada')
  await page.goto(`/card/${id}/statement`)
  await unlock(page)

  // The one month that has none.
  const first = new Date(createdAt)
  const second = new Date(Date.UTC(first.getUTCFullYear(), first.getUTCMonth() + 1))
  await expect(text(page, 'Virtual')).toBeVisible()
  for (let year = new Date().getFullYear() - 1; year >= second.getUTCFullYear(); year -= 1) await press(page, String(year))
  const chip = button(page, months.format(second))
  await chip.click()
  await press(page, 'Generate statement')
  await expect(text(page, "We couldn't load a statement for this period")).toBeVisible()
  await expect(text(page, 'Preparing Your Statement')).toBeHidden()
  await expect(chip).toHaveAttribute('aria-pressed', 'true')

  await press(page, months.format(new Date(Date.UTC(second.getUTCFullYear(), second.getUTCMonth() + 1))))
  await world.control('POST', '/rules', { path: '/cards/statements/*', delayMs: 800 })
  await press(page, 'Generate statement')
  await expect(text(page, 'Preparing Your Statement')).toBeVisible()
  await expect(page).toHaveURL(/preview\?from=\d{4}-\d\d-01&to=/)
  await press(page, 'Share')
  await expect.poll(() => shared(page)).toBe(1)
  expect(await reads(world)).toBe(2)

  await operate(page, 'cache', 'empty')
  expect(await cachedFiles(page)).toEqual([])
  await press(page, 'Share')
  await expect.poll(() => shared(page)).toBe(2)
  expect(await reads(world)).toBe(3)
  expect(await cachedFiles(page)).toEqual([expect.stringMatching(/^statement_\d{4}_\d\d\.pdf$/)])

  await play(page, 'fileSharing', { fails: true })
  await press(page, 'Share')
  await expect(text(page, 'Couldn’t share the statement')).toBeVisible()

  await world.control('PUT', '/auth', { revoke: true })
  await expect(button(page, 'Log In')).toBeVisible({ timeout: 20_000 })
  expect(await cachedFiles(page)).toEqual([])
})

test('a payment in a shop is in the card’s list after a pull, tells its details, and stands on home, too', async ({ page, world }) => {
  const { cards } = await world.control<Person>('GET', '/people/ada')
  await world.withoutTopUpHint('ada')
  await world.openHome(page, 'ada')
  await page.goto(`/card/${cards[0]!.id}/transactions`)
  await unlock(page)
  await expect(button(page, /Harbour Grill/).last()).toBeVisible()
  await expect(button(page, /Move to Spending Balance/).last()).toBeVisible()

  await world.control('POST', '/movements', { person: 'ada', type: 'spend', amount: 777, merchantName: 'Night Kiosk' })
  await page.mouse.move(195, 600)
  await page.mouse.wheel(0, -200)
  await press(page, /Night Kiosk.*7\.77/)
  await expect(text(page, 'Cards USD balance')).toBeVisible()
  await press(page, /View Receipt/)
  await expect(text(page, 'MCC code')).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(text(page, 'MCC code')).toBeHidden()
  await page.keyboard.press('Escape')
  await expect(text(page, 'Cards USD balance')).toBeHidden()
  await press(page, 'Back')
  await expect(button(page, /Night Kiosk/)).toBeVisible()
})

test('neither an unknown card nor a day that no calendar has makes a page', async ({ page, world }) => {
  const { cards } = await world.control<Person>('GET', '/people/ada')
  await world.openHome(page, 'ada')
  for (const address of [
    '/card/nobodys/statement',
    '/card/nobodys/statement/preview?from=2026-01-01&to=2026-01-31',
    `/card/${cards[0]!.id}/statement/preview?from=2026-02-30&to=2026-03-31`,
  ]) {
    await page.goto(address)
    await expect(page).toHaveURL(({ pathname }) => pathname === '/')
  }
})
