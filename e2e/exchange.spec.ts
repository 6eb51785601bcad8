/*
 * Sells Ada's euros for SOL and checks that one confirmed order is carried out once, at the amount
 * and price she saw. review leads from home to the confirming page, and the tests then disturb
 * what follows with lost answers, hanging calls, slow quotes, a new market price or a second
 * exchange on top. The outcome is checked twice: on the page, and in Ada's balance and the request
 * log on the server.
 */
import type { Page } from '@playwright/test'
import { button, field, placeOf, press, text, unlock } from './person'
import { expect, play, test, type World } from './world'

const asset = (page: Page, name: RegExp) => page.getByRole('radio', { name }).last()

/** Ada sells euros for SOL, up to the page where she confirms it. */
async function review(page: Page, world: World, amount: string) {
  await world.withoutTopUpHint('ada')
  await world.openHome(page, 'ada')
  await press(page, 'Swap')
  await press(page, /^GOLD, Balance/)
  await press(page, 'Crypto')
  await asset(page, /^SOL/).click()
  await sellEuros(page, amount)
}

async function sellEuros(page: Page, amount: string) {
  // Counts on dollars being the selling side when the page opens, which also holds for a new
  // exchange after a finished one.
  await press(page, /^USD, Balance/)
  await asset(page, /Euro/).click()
  await field(page, 'You sell').fill(amount)
  await press(page, 'Review')
}

const requests = (world: World, path: string) => world.requestLog().filter((request) => request.path.endsWith(path))

/**
 * Moves the server's clock first, so that an exchange still under way can settle, and then reads
 * the balance. Ada starts with 200: selling 10.5 leaves '189.5', and selling everything leaves no
 * entry, hence undefined.
 */
const euros = async (world: World) => {
  await world.control('PUT', '/clock', { advanceMs: 2000 })
  return (await world.control<{ balances: Record<string, string> }>('GET', '/people/ada')).balances.EURC
}

test('euros become SOL, and home tells of it', async ({ page, world }) => {
  await review(page, world, '10.5')
  await expect(text(page, '-€10.50')).toBeVisible()
  await press(page, 'Confirm exchange')
  await expect(text(page, 'You received')).toBeVisible({ timeout: 20_000 })
  await expect(text(page, 'For €10.50')).toBeVisible()
  await page.goBack()
  await press(page, 'Done')
  await expect(button(page, /EUR → SOL.*€10.50/).first()).toBeVisible()
  expect(await euros(world)).toBe('189.5')

  // A new exchange begins anew, with what was bought last.
  await press(page, 'Swap')
  await expect(field(page, 'You sell')).toHaveValue('')
  await expect(button(page, /^SOL, Balance/)).toBeVisible()
})

test('whoever has read the end of an exchange can make the same one again', async ({ page, world }) => {
  await review(page, world, '10')
  await press(page, 'Confirm exchange')
  await expect(text(page, 'You received')).toBeVisible({ timeout: 20_000 })
  await press(page, 'Done')
  await press(page, 'Swap')
  await sellEuros(page, '10')
  await press(page, 'Confirm exchange')
  await expect(text(page, 'You received')).toBeVisible({ timeout: 20_000 })
  // 200 less twice 10: the second, equal order was carried out and not taken for the first.
  expect(await euros(world)).toBe('180')
})

test('an exchange whose answer was lost is found again, not repeated, though nothing is left to price', async ({ page, world }) => {
  await page.clock.install()
  await review(page, world, '200')
  // Every submit is carried out but goes unanswered until the rule is deleted, so the app's own
  // repeats do not help it either.
  const { id } = await world.control<{ id: string }>('POST', '/rules', { path: '/swap/submit', carryOut: true, drop: true, times: 0 })
  await press(page, 'Confirm exchange')
  await expect(button(page, 'Try again')).toBeVisible({ timeout: 20_000 })
  await world.control('DELETE', `/rules/${id}`)
  // A jump fires a due timer at most once, so three jumps of 15 seconds give a repeating one three
  // turns. The short real pauses let requests come back in between. With all euros gone, none of
  // this may spoil the open order.
  for (const _ of [1, 2, 3]) {
    await page.clock.fastForward(15_000)
    await page.waitForTimeout(300)
  }
  await press(page, 'Try again')
  await expect(text(page, 'You received')).toBeVisible({ timeout: 20_000 })
  // One prepared order in the whole log shows that Try again asked after the old one and did not
  // make another.
  expect(requests(world, '/swap/prepare')).toHaveLength(1)
  expect(await euros(world)).toBeUndefined()
})

test('while an order is sent nobody leaves it, and a reload sends no other', async ({ page, world }) => {
  await review(page, world, '10')
  // The order is carried out while its answer hangs, which keeps the page in its sending state for
  // as long as the test looks.
  await world.control('POST', '/rules', { path: '/swap/submit', carryOut: true, hang: true, times: 0 })
  await press(page, 'Confirm exchange')
  await expect(text(page, 'Sending your order…')).toBeVisible({ timeout: 20_000 })
  await expect(button(page, 'Back').last()).toBeHidden()
  await page.goBack()
  await expect(text(page, 'Sending your order…')).toBeVisible()

  await page.reload()
  await unlock(page)
  await expect(button(page, /EUR → SOL.*€10/).first()).toBeVisible()
  expect(requests(world, '/swap/submit')).toHaveLength(1)
  expect(await euros(world)).toBe('190')
})

test('nobody confirms the price of another amount', async ({ page, world }) => {
  // A slow quote leaves a full second in which the old price could stand beside the new amount.
  await world.control('PUT', '/delays', { '/swap/quote': 1000 })
  await review(page, world, '1')
  await expect(button(page, 'Confirm exchange')).toBeEnabled()
  await press(page, 'Back')
  await field(page, 'You sell').fill('100')
  await press(page, 'Review')
  await expect(text(page, '-€100')).toBeVisible()
  await expect(button(page, 'Confirm exchange')).toBeEnabled()
  // Ten euros buy about 0.0714 SOL in these tests, so 100 have to show about 0.714. The price for
  // 1 euro would begin with 0.007.
  expect(await page.getByText(/^\+.* SOL$/).textContent()).toMatch(/^\+0\.71/)
})

test('who has confirmed a better price sees the new one first, and gets it at the next press', async ({ page, world }) => {
  await review(page, world, '10')
  await expect(text(page, '+0.07142 SOL')).toBeVisible()
  // Changed after the price was shown, so 10 euros now buy half as much, 0.0357 in place of
  // 0.0714.
  await world.control('PUT', '/market', { prices: { SOL: '300' } })
  // Measured once, before the first tap. The taps then go to the same spot, whatever has come to
  // lie there.
  const { x, y, width, height } = await placeOf(button(page, 'Confirm exchange'))
  // Impatient people tap on, and the new price comes up beneath their finger.
  for (let tap = 0; tap < 6; tap += 1) {
    await page.mouse.click(x + width / 2, y + height / 2)
    await page.waitForTimeout(120)
  }
  await expect(text(page, 'The price has changed.')).toBeVisible({ timeout: 20_000 })
  await expect(page.getByText(/^\+0\.0357\d? SOL$/)).toBeVisible()
  // Six taps over most of a second have not confirmed the worse price.
  expect(requests(world, '/swap/submit')).toHaveLength(0)
  await press(page, 'Try again')
  await expect(text(page, 'You received')).toBeVisible({ timeout: 20_000 })
  await expect(page.getByText(/^0\.0358\d* SOL$/)).toBeVisible()
  expect(await euros(world)).toBe('190')
})

test('an exchange that ends beneath another page waits there for whoever comes back', async ({ page, world }) => {
  await review(page, world, '10')
  // Keeps the order waiting for 20 seconds of the server's clock, long enough to open another
  // exchange above it.
  await world.control('POST', '/scripts', { kind: 'exchange', steps: [{ status: 'completed', afterMs: 20_000 }] })
  await press(page, 'Confirm exchange')
  await expect(text(page, 'Waiting for the exchange to complete…')).toBeVisible({ timeout: 20_000 })
  // Even another exchange does not take this end for its own.
  await play(page, 'linksIn', { open: 'ulvera://swap' })
  // Two exchange pages now lie on each other, and the last one is in front.
  await field(page, 'You sell').last().fill('20')
  await press(page, 'Review')
  await expect(button(page, 'Confirm exchange').last()).toBeEnabled()
  // Beyond the 20 seconds, so the first exchange ends now. The three real seconds after it let the
  // app hear of that.
  await world.control('PUT', '/clock', { advanceMs: 30_000 })
  await page.waitForTimeout(3000)
  await expect(button(page, 'Confirm exchange').last()).toBeEnabled()
  // Two steps back, from the price and from the amount, uncover the first exchange, which tells of
  // 10 euros and not of 20.
  await page.goBack()
  await press(page, 'Back')
  await expect(text(page, 'You received')).toBeVisible()
  await expect(text(page, 'For €10')).toBeVisible()
})
