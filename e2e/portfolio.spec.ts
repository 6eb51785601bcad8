import type { Page } from '@playwright/test'
import { expectSoon, press, text } from './person'
import { expect, test } from './world'

/** Home with the same total lies beneath, and has the overview made ahead. */
const inFront = (page: Page, shown: string) => text(page, shown).filter({ visible: true }).last()

test('the portfolio has the total of home, and each kind its page', async ({ page, world }) => {
  await world.openHome(page, 'ada')
  await page.goto('/portfolio')
  await press(page, 'Recognise me')
  await expect(inFront(page, '$1,910.00')).toBeVisible()
  await inFront(page, 'Crypto').click()
  await expect(text(page, '2 SOL')).toBeVisible()

  // The ring listens to swipes, and leaves upward ones to the page.
  const swipe = async (dx: number) => {
    await page.mouse.move(195, 250)
    await page.mouse.down()
    await page.mouse.move(195 + dx / 2, 250, { steps: 3 })
    await page.mouse.move(195 + dx, 250, { steps: 3 })
    await page.mouse.up()
  }
  // A page that still slides in hears nothing.
  await expect(async () => {
    await swipe(-100)
    await expect(text(page, 'No stocks yet')).toBeVisible({ timeout: 2000 })
  }).toPass()
  // The arc of the money, on the right.
  await page.mouse.click(345, 270)
  await expect(text(page, 'US Dollar')).toBeVisible()
  await press(page, 'Slide 4')
  await expect(text(page, '0.5 GOLD')).toBeVisible()
  await press(page, 'Close')
  await expect(page).toHaveURL(/\/$/)
})

test('what cannot be read is neither zero nor empty, and comes by itself', async ({ page, world }) => {
  await page.clock.install()
  const { id } = await world.control<{ id: string }>('POST', '/rules', { method: 'GET', path: '/portfolio', times: 0, status: 500 })
  await world.openHome(page, 'ada')
  await press(page, 'Portfolio')
  await expect(inFront(page, "Your balance can't be shown right now.")).toBeVisible()
  await expect(page.getByText(/\$0|Your portfolio is empty/)).toHaveCount(0)
  await world.control('DELETE', `/rules/${id}`)
  await expectSoon(page, inFront(page, '$1,910.00'))
  await expect(text(page, 'Total assets')).toBeVisible()
})

test('what has no price is not called zero, and gold has a place of its own once the tokens are known', async ({ page, world }) => {
  await page.clock.install()
  await world.withoutTopUpHint('ada')
  await world.control('PUT', '/market', { prices: { SOL: null, PLUME: null, GOLD: null } })
  const { id } = await world.control<{ id: string }>('POST', '/rules', { method: 'GET', path: '/tokens', times: 0, status: 503 })
  await world.openHome(page, 'ada')
  await press(page, 'Total balance')
  await expect(text(page, 'Investments')).toBeVisible()
  // Her savings.
  await expect(text(page, '$0')).toHaveCount(1)
  await press(page, 'Close')

  await press(page, 'Portfolio')
  await expect(inFront(page, '4 Assets')).toBeVisible()
  await expect(inFront(page, 'Invest in stocks')).toBeVisible()
  await expect(text(page, 'Precious Metals')).toHaveCount(0)
  await world.control('DELETE', `/rules/${id}`)
  await expectSoon(page, inFront(page, '1 Investment'))
  await inFront(page, 'Precious Metals').click()
  await expect(text(page, '0.5 GOLD')).toBeVisible()
  await expect(text(page, '$0.00')).toHaveCount(0)
  await world.control('PUT', '/market', { prices: { GOLD: '75' } })
  await expectSoon(page, inFront(page, '$37.50'))
})
