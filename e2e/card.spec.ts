import type { Page } from '@playwright/test'
import { button, copied, expectSoon, lockAndUnlock, placeOf, press, text } from './person'
import { expect, test } from './world'

const NUMBER = '4528563202984821'

/** Rows change places after some presses, and the second tap of a double tap lands on another one. */
async function tapTwice(page: Page, name: RegExp) {
  const { x, y, height } = await placeOf(button(page, name))
  const tap = () => page.mouse.click(x + 100, y + height / 2)
  // Nobody waits for a busy machine before their second tap.
  await Promise.all([tap(), page.waitForTimeout(120)])
  await tap()
  await page.waitForTimeout(500)
}

test.beforeEach(async ({ context, world }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await world.withoutTopUpHint('ada')
})

test('ada copies her card, turns it over, and blocks and activates the card in front', async ({ page, world }) => {
  await world.openHome(page, 'ada')
  await press(page, /Ulvera card ••4821/)
  await button(page, 'Copy card number').last().click()
  await expect.poll(() => copied(page)).toBe(NUMBER)
  const place = await placeOf(button(page, 'Copy card number').last())

  await press(page, /^Show Details/)
  await page.getByRole('button', { name: 'CVV', exact: true }).click()
  await expect.poll(() => copied(page)).toMatch(/^\d{3}$/)
  await press(page, 'EXP DATE')
  await expect.poll(() => copied(page)).toMatch(/^03\/\d\d$/)
  await page.mouse.click(place.x + 10, place.y + 10)
  await expect(button(page, 'Copy card number')).toHaveCount(0)
  expect(await copied(page)).not.toBe(NUMBER)

  await press(page, 'Slide 2')
  await expect(button(page, /^Unblock Card/)).toBeVisible()
  await press(page, /^Settings/)
  await expect(page).toHaveURL('/card/card-2/settings')
  await page.goBack()

  await press(page, 'Slide 3')
  await press(page, /^Activate Card/)
  await expect(button(page, /^Show Details/)).toBeVisible()

  await press(page, 'Slide 1')
  await expect(text(page, 'Harbour Grill').last()).toBeVisible()
  await tapTwice(page, /^Block Card/)
  await expect(button(page, /^Unblock Card/)).toBeVisible()
  await expect(page).toHaveURL('/card/card-1')

  await page.reload()
  await press(page, 'Recognise me')
  await expect(button(page, /^Unblock Card/)).toBeVisible()
  await tapTwice(page, /^Unblock Card/)
  await expect(button(page, /^Show Details/)).toBeVisible()
  const changes = world.requestLog().filter(({ method, path }) => method === 'PATCH' && path === '/cards/card-1')
  expect(changes.map(({ body }) => body)).toEqual([{ status: 'locked' }, { status: 'active' }])
})

test('what a card cannot tell stays unknown, a refusal turns it back, and a card that is not there leads home', async ({ page, world }) => {
  await page.clock.install()
  const refuse = (path: string) => world.control<{ id: string }>('POST', '/rules', { path, times: 0, status: 500, body: { message: 'Not now.' } })
  const rules = [await refuse('/cards/balance'), await refuse('/cards/transactions'), await refuse('/cards/*/secrets')]
  await world.openHome(page, 'ada')
  await press(page, /Ulvera card ••4821/)
  await expect(text(page, 'Spending balance')).toBeVisible()
  await press(page, /^Show Details/)
  await expect(text(page, 'Not now.')).toBeVisible()
  await expect(button(page, /^Show Details/)).toBeVisible()
  await expect(text(page, '$0.00')).toHaveCount(0)
  await expect(text(page, 'Your activity for this card will appear here')).toHaveCount(0)

  for (const { id } of rules) await world.control('DELETE', `/rules/${id}`)
  await press(page, 'Copy card number')
  await expect.poll(() => copied(page)).toBe(NUMBER)
  await expectSoon(page, text(page, '$100.00'))
  await expect(text(page, 'Harbour Grill').last()).toBeVisible()

  await page.goto('/card/nobody')
  await press(page, 'Recognise me')
  await expect(text(page, '$1,910.00')).toBeVisible()
  expect(new URL(page.url()).pathname).toBe('/')
})

test('a press while the next card comes does nothing to the last one', async ({ page, world }) => {
  const { cards } = await world.control<{ cards: { status: string }[] }>('GET', '/people/ada')
  await world.control('PATCH', '/people/ada', { cards: cards.slice(0, 2).map((card) => ({ ...card, status: 'active' })) })
  await world.openHome(page, 'ada')
  await press(page, /Ulvera card ••4821/)
  await expect(text(page, 'Harbour Grill').last()).toBeVisible()
  const { x, y, height } = await placeOf(button(page, /^Block Card/))
  await press(page, 'Slide 2')
  await page.waitForTimeout(200)
  await page.mouse.click(x + 100, y + height / 2)
  await page.waitForTimeout(1000)
  await press(page, /^Block Card/)
  await expect(button(page, /^Unblock Card/)).toBeVisible()
  const changed = world.requestLog().filter(({ method, path }) => method === 'PATCH' && path.startsWith('/cards/'))
  expect(changed.map(({ path }) => path)).toEqual(['/cards/card-2'])
})

test('whoever blocks a card and puts the phone away reads that it is not blocked once they are back, on whichever page', async ({ page, world }) => {
  const refusal = await world.control<{ id: string }>('POST', '/rules', { method: 'PATCH', path: '/cards/*', held: true, status: 503 })
  await world.openHome(page, 'ada')
  await press(page, /Ulvera card ••4821/)
  await press(page, /^Block Card/)
  await press(page, 'Close')
  await press(page, 'Send')
  await lockAndUnlock(page, async () => {
    await world.control('DELETE', `/rules/${refusal.id}`)
    await expect.poll(() => world.requestLog().find(({ method }) => method === 'PATCH')?.status).toBe(503)
    await expect(text(page, 'Card ••4821 is not blocked')).toHaveCount(0)
  })
  await expect(text(page, 'Card ••4821 is not blocked')).toBeVisible()
  await press(page, 'Okay')
  await expect(text(page, 'Card ••4821 is not blocked')).toHaveCount(0)
})
