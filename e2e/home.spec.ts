import type { Page } from '@playwright/test'
import { button, expectSoon, press, text } from './person'
import { expect, test } from './world'

const top = async (page: Page, shown: string) => (await text(page, shown).first().boundingBox())!.y

/** A wheel turned on at the top does what a finger does that pulls the page down. */
async function pull(page: Page) {
  await page.mouse.move(195, 600)
  await page.mouse.wheel(0, -200)
}

test('ada sees what she has, swipes through her cards, and finds every other page from home', async ({ page, world }) => {
  await world.openHome(page, 'ada')
  await press(page, 'Later')
  await expect(button(page, 'Later')).toBeHidden()
  await expect(text(page, '$1,910.00')).toBeVisible()

  await press(page, 'Total balance')
  for (const amount of ['$1,466.5', '$343.5', '$100', '$0']) await expect(text(page, amount).last()).toBeVisible()
  await press(page, 'Close')
  await expect(text(page, 'Investments')).toBeHidden()

  const below = await top(page, 'Transactions')
  await press(page, 'Slide 4')
  await expect(text(page, 'New Card')).toBeVisible()
  await expect(button(page, 'Issue Card')).toBeVisible()
  expect(await top(page, 'Transactions')).toBe(below)
  const { cards } = await world.control<{ cards: object[] }>('GET', '/people/ada')
  await world.control('PATCH', '/people/ada', { cards: [...cards, { ...cards[0], id: 'another', last4: '7007' }] })
  await pull(page)
  await expect(button(page, 'Slide 5')).toBeVisible()
  await expect(text(page, '$1,910.00')).toBeVisible()
  await expect(button(page, 'Slide 1')).toHaveAttribute('aria-pressed', 'true')
  // The next card stands half beyond the page, which must not move sideways to show it.
  const movedSideways = await page
    .locator('[aria-label*="••"]')
    .nth(1)
    .evaluate((card) => {
      card.scrollIntoView()
      return Array.from(document.querySelectorAll('*')).filter(({ scrollLeft }) => scrollLeft).length
    })
  expect(movedSideways).toBe(0)

  await press(page, 'Deposit')
  await expect(text(page, 'Choose currency or asset to deposit')).toBeVisible()
  await press(page, 'Close')
  await expect(text(page, 'Choose currency or asset to deposit')).toBeHidden()

  for (const [name, address] of [
    ['Profile', '/profile'],
    ['Portfolio', '/portfolio'],
    ['Scan QR code', '/profile/qr'],
    ['Send', '/send/recipient'],
    ['All', '/activity'],
    ['Swap', '/swap'],
  ] as const) {
    await press(page, name)
    await expect(page).toHaveURL(address)
    if (name === 'Scan QR code') await press(page, 'Allow')
    await button(page, /^(Back|Close)$/)
      .first()
      .click()
    await expect(page).toHaveURL('/')
  }
})

test('what is unknown waits, what is known stays, and a zero is a real one', async ({ page, world }) => {
  await page.clock.install()
  const refuse = (path: string) => world.control<{ id: string }>('POST', '/rules', { method: 'GET', path, times: 0, status: 500 })
  const total = page.getByText(/^\$[\d,]+\.\d\d$/).first()
  const payment = text(page, 'Harbour Grill')
  const movement = text(page, 'Cash out')
  const missing = button(page, "Some wallet transactions can't be shown right now. Try again")
  const card = (money = '') => button(page, `Ulvera card ••4821${money}`)

  await world.withoutTopUpHint('ada')
  const rules = [await refuse('/portfolio'), await refuse('/cards/balance'), await refuse('/portfolio/history')]
  await world.openHome(page, 'ada')
  await expect(payment).toBeVisible()
  await expect(card()).toBeVisible()
  await expect(total).toBeHidden()
  // The bank's list tells of it, too.
  await expect(movement).toBeVisible()
  await expect(missing).toBeVisible()

  for (const { id } of rules) await world.control('DELETE', `/rules/${id}`)
  await pull(page)
  const everything = async () => {
    await expect(total).toHaveText('$1,910.00')
    for (const one of [card(' $100'), payment, movement]) await expect(one).toBeVisible()
    await expect(missing).toBeHidden()
  }
  await everything()
  const asked = world.requestLog().length
  await refuse('*')
  await pull(page)
  await expect
    .poll(
      () =>
        world
          .requestLog()
          .slice(asked)
          .filter(({ status }) => status === 500).length,
    )
    .toBeGreaterThan(8)
  await everything()

  await world.control('POST', '/reset', {})
  await world.openHome(page, 'bob')
  await expect(total).toHaveText('$0.00')
  await expect(button(page, 'Get')).toBeVisible()
  await expect(text(page, 'Your activity will appear here')).toBeVisible()
  await world.control('POST', '/movements', { person: 'bob', type: 'deposit', amount: '12.34', token: 'USDC' })
  // In the total and in its row, both by themselves.
  await expectSoon(page, text(page, '$12.34').filter({ visible: true }).nth(1))
})

test('with the card service down, the rest is summed up until it is back', async ({ page, world }) => {
  await page.clock.install()
  await world.withoutTopUpHint('ada')
  await world.openHome(page, 'ada')
  await expect(text(page, '$1,910.00')).toBeVisible()
  const below = await top(page, 'Transactions')

  const { id } = await world.control<{ id: string }>('POST', '/rules', { method: 'GET', path: '/cards*', times: 0, status: 503 })
  await page.reload()
  await press(page, 'Recognise me')
  await expect(text(page, '$1,810.00')).toBeVisible()
  await expect(text(page, "Without your card's balance").first()).toBeVisible()
  expect(await top(page, 'Transactions')).toBe(below)
  await press(page, 'Total balance')
  await expect(text(page, 'Spending')).toBeVisible()
  await expect(text(page, '$1,466.5')).toBeVisible()
  await expect(text(page, '$100')).toBeHidden()
  await press(page, 'Close')

  await world.control('DELETE', `/rules/${id}`)
  await expectSoon(page, text(page, '$1,910.00'))
  await expect(text(page, "Without your card's balance")).toHaveCount(0)
})
