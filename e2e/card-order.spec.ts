import type { Page } from '@playwright/test'
import { button, press, text, typePasscode, unlock } from './person'
import { expect, play, test, type World } from './world'

const orders = (world: World) => world.requestLog().filter(({ method, path }) => method === 'POST' && path === '/cards').length

const onCards = (world: World, rule: object) => world.control('POST', '/rules', { method: 'POST', path: '/cards', ...rule })

async function order(page: Page, world: World) {
  await world.openHome(page, 'issuer-approved')
  await press(page, 'Get')
  await press(page, 'Issue card')
}

const cardHasLanded = (page: Page) => expect(button(page, 'Add manually on Google Wallet')).toBeEnabled({ timeout: 15_000 })

test('a card is ordered from home, lands, gets its PIN, and is there to be filled', async ({ page, world }) => {
  await order(page, world)
  await expect(button(page, 'Close')).toHaveCount(0)
  await cardHasLanded(page)
  // The phone's own Back leads on to the PIN, and from there never to the order.
  await page.goBack()
  await expect(text(page, 'Set your card PIN')).toBeVisible()
  await expect(page).toHaveURL(/set-pin/)

  await typePasscode(page, '2580')
  await expect(text(page, 'Confirm your card PIN')).toBeVisible()
  await page.goBack()
  await expect(text(page, 'Set your card PIN')).toBeVisible()
  await typePasscode(page, '25802581')
  await expect(text(page, "PIN codes don't match. Please try again.")).toBeVisible()
  await typePasscode(page, '2580')
  await expect(page).toHaveURL('/')
  await press(page, /^Ulvera card ••/)
  await expect(text(page, 'Spending balance')).toBeVisible()
  await expect(text(page, 'Set your PIN')).toHaveCount(0)
  await page.goBack()
  await expect(page).toHaveURL('/')
  expect(orders(world)).toBe(1)
})

test('an order that lost its answer still made a card, and one only', async ({ page, world }) => {
  await onCards(world, { carryOut: true, drop: true })
  await order(page, world)
  await cardHasLanded(page)
  await press(page, 'Close')
  await expect(text(page, 'Set your card PIN')).toBeVisible()
  await page.goBack()
  await expect(page).toHaveURL('/')
  await press(page, /^Ulvera card ••/)
  await expect(text(page, 'Set your PIN')).toBeVisible()
  expect((await world.control<{ cards: object[] }>('GET', '/people/issuer-approved')).cards).toHaveLength(1)
})

test('a link and a reload order nothing, and lead to the offer', async ({ page, world }) => {
  await order(page, world)
  await cardHasLanded(page)
  await page.reload()
  await unlock(page)
  await expect(text(page, "You've used all free cards in your plan")).toBeVisible()
  for (const address of ['/open-card/issuing', '/open-card/issuing?order=1']) {
    await play(page, 'linksIn', { open: address })
    await expect(page).toHaveURL('/open-card')
  }
  expect(orders(world)).toBe(1)
})

for (const { name, refusal, says, leadsTo } of [
  {
    name: 'too many cards',
    refusal: { reason: 'card_limit_reached', cardLimit: 2 },
    says: 'You can have up to 2 active cards. Lock or close one of them first.',
    leadsTo: '/',
  },
  {
    name: 'too many orders',
    refusal: { reason: 'card_issue_rate_limited', retryAfterSeconds: 5400 },
    says: 'Too many cards were issued recently. Try again in 2 hours.',
    leadsTo: '/',
  },
  {
    name: 'an identity that is not verified',
    refusal: { applicationStatus: 'needsVerification', message: 'Verify first.' },
    says: 'Verify first.',
    leadsTo: /^\/profile\/account\/kyc/,
  },
  {
    name: 'agreements that are open',
    refusal: { missingAgreements: ['esign'], message: 'Accept first.' },
    says: 'Accept first.',
    leadsTo: /^\/profile\/account\/kyc-flow\/agreements/,
  },
]) {
  test(`${name}: the order says so and leads on`, async ({ page, world }) => {
    await onCards(world, { status: 409, body: refusal })
    await order(page, world)
    await expect(text(page, says)).toBeVisible()
    await expect.poll(() => new URL(page.url()).pathname).toMatch(typeof leadsTo === 'string' ? new RegExp(`^${leadsTo}$`) : leadsTo)
    expect(orders(world)).toBe(1)
  })
}
