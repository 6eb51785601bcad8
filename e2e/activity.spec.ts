/*
 * Checks the list of movements in a browser: filtering by asset, opening a movement by its
 * address, very long lists, keeping the scroll position, and failed reads. The tests prepare a
 * person's data through world, open home and then act through the helpers from person. Movements
 * and rules are sent to the server by control requests while a page is open, so the tests wait for
 * the page to catch up before they compare.
 */
import type { Locator, Page } from '@playwright/test'
import { button, expectSoon, lockAndUnlock, placeOf, press, text, unlock } from './person'
import { expect, test } from './world'

/** Opened by its address, a page stands behind the lock. */
async function openPage(page: Page, address: string) {
  await page.goto(address)
  await unlock(page)
}

/** Gives the place where the row has come to rest. */
async function scrollTo(page: Page, row: Locator) {
  // The wheel acts wherever the pointer is, so the pointer is first put over the list.
  await page.mouse.move(195, 500)
  // A page that still slides in does not scroll.
  await expect(async () => {
    // Each try turns the wheel by 900 and gives the row two seconds to come into view; toPass
    // repeats this until it succeeds or the test runs out of time.
    await page.mouse.wheel(0, 900)
    await expect(row).toBeInViewport({ timeout: 2000 })
  }).toPass()
  // The row may come into view while the page is still moving. The callers compare this place
  // exactly with a later one, so it has to settle first.
  await page.waitForTimeout(1000)
  return row.boundingBox()
}

test('the list can be narrowed to an asset and widened again, and what was not applied is forgotten', async ({ page, world }) => {
  // A locator looks afresh at each use, so these rows can be named before the list is open. Where
  // several elements match, last() takes the final one.
  const exchange = button(page, /USD → SOL/).last()
  const cardPayment = button(page, /Harbour Grill/).last()
  const cashOut = button(page, /Cash out/).last()
  const search = page.getByRole('textbox', { name: 'Search assets...' })

  await world.withoutTopUpHint('ada')
  await world.openHome(page, 'ada')
  await press(page, 'All')
  await expect(cardPayment).toBeVisible()
  await expect(cashOut).toBeVisible()

  await press(page, 'Showing All assets')
  // The spaces around EU must not spoil the match: Euro stays and US Dollar drops out.
  await search.fill(' EU ')
  await expect(button(page, /Euro/)).toBeVisible()
  await expect(button(page, /US Dollar/)).toBeHidden()
  // The search text still applies on the next tab, where nothing matches it.
  await press(page, 'Crypto')
  await expect(text(page, 'No results').last()).toBeVisible()
  await expect(button(page, /Clear/)).toHaveCount(1)
  await press(page, 'Fiat')
  // Fiat is cleared but the picker is closed without Apply, so the label must still say all assets
  // and the search must be empty when it opens again.
  await press(page, 'Clear')
  await press(page, 'Close')
  await expect(search).toBeHidden()

  await press(page, 'Showing All assets')
  await expect(search).toHaveValue('')
  for (const tab of ['Fiat', 'Crypto', 'Precious Metals']) {
    await press(page, tab)
    await press(page, 'Clear')
  }
  // With all three tabs cleared nothing is selected, and such a choice cannot be applied.
  await expect(button(page, 'Apply')).toBeDisabled()
  await press(page, 'Crypto')
  await press(page, /Solana/)
  await press(page, 'Apply')
  await expect(button(page, 'Showing Solana')).toBeVisible()
  // The exchange from USD to SOL stays because Solana is one of its two sides; the card payment
  // and the cash out do not involve it.
  await expect(exchange).toBeVisible()
  await expect(cardPayment).toBeHidden()
  await expect(cashOut).toBeHidden()

  await press(page, 'Showing Solana')
  for (const tab of ['Fiat', 'Precious Metals']) {
    await press(page, tab)
    await press(page, 'Select all')
  }
  // Crypto holds only Solana at this point, so it is cleared and then selected whole. With the
  // other two tabs full as well, the label returns to all assets.
  await press(page, 'Crypto')
  await press(page, 'Clear')
  await press(page, 'Select all')
  await press(page, 'Apply')
  await expect(button(page, 'Showing All assets')).toBeVisible()
  await expect(cardPayment).toBeVisible()
})

test('opened by its address, a movement shows its details over the list, which has home beneath it', async ({ page, world }) => {
  // Installed before a page opens, so the app's timers run on the controlled clock from the start.
  await page.clock.install()
  // Each call names only what differs from a USDC deposit by nikos. The answer is a list, from
  // which the next line takes the first entry.
  const move = (fields: object) => world.control<{ id: string }[]>('POST', '/movements', { person: 'nikos', type: 'deposit', token: 'USDC', ...fields })
  const [deposit] = await move({ amount: '108' })
  // The creation time of this one is no date at all; the other deposit must still open and be
  // listed beside it.
  await move({ amount: '5', createdAt: 'one fine day' })
  // Holds one read of the history back by three seconds, so the details are asked for around a
  // slow answer.
  await world.control('POST', '/rules', { method: 'GET', path: '/portfolio/history', times: 1, delayMs: 3000 })
  await world.openHome(page, 'nikos')
  await openPage(page, `/activity/${deposit!.id}`)
  await expect(text(page, 'Successful').last()).toBeVisible()
  await press(page, 'Close')
  await expect(text(page, 'Successful').last()).toBeHidden()
  // The amounts fit a rate of 1.08 to the euro: 108 / 1.08 gives 100 €, and the 216 added below
  // gives 200 €.
  await expect(button(page, /Deposit.*100 €/).last()).toBeVisible()

  await move({ amount: '216', status: 'pending' })
  await expectSoon(page, button(page, /Deposit Pending.*200 €/).last())
  await expect(button(page, /Deposit Pending.*200 €/).last()).toBeInViewport()

  await openPage(page, '/activity')
  // After a reload the list is the page that was loaded, yet Back must still lead to home.
  await page.reload()
  await unlock(page)
  await press(page, 'Back')
  await expect(page).toHaveURL('/')
  await expect(text(page, 'Total balance').last()).toBeVisible()
})

test('ten thousand movements scroll by with few of them drawn', async ({ page, world }) => {
  await world.control('POST', '/movements/many', { person: 'nikos' })
  await world.openHome(page, 'nikos')
  await press(page, 'All')
  await expect(button(page, 'Showing All assets')).toBeVisible()
  await page.mouse.move(195, 500)
  // Holds the largest number of buttons found after any of the 40 turns. More than 8 shows that
  // rows are being drawn, fewer than 100 that the ten thousand are not all drawn together.
  let most = 0
  for (let turn = 0; turn < 40; turn++) {
    await page.mouse.wheel(0, 2500)
    most = Math.max(most, await page.getByRole('button').count())
  }
  expect(most).toBeGreaterThan(8)
  expect(most).toBeLessThan(100)
  // Picks a button about halfway along, for example index 20 when the most was 41, to check that a
  // row still opens after the long scroll.
  await page
    .getByRole('button')
    .nth(Math.floor(most / 2))
    .click()
  await expect(button(page, /Support/)).toBeVisible()
})

test('the rows come without a word that there are none, and stay where one left them', async ({ page, world }) => {
  await world.withoutTopUpHint('ada')
  await world.openHome(page, 'ada')
  await expect(button(page, /^Harbour Grill/)).toBeVisible()
  // A message that flashes up could slip between two checks. The observer therefore looks at each
  // change and leaves a lasting mark on the body; it is in place before the list opens. It watches
  // children only, so setting the attribute does not call it again.
  await page.evaluate(() => {
    const look = () => document.body.textContent!.includes('any transactions yet') && document.body.setAttribute('data-said-none', '')
    new MutationObserver(look).observe(document.body, { childList: true, subtree: true })
  })
  await press(page, 'All')
  await expect(button(page, /^Northline Trains/).first()).toBeVisible()
  await expect(page.locator('[data-said-none]')).toHaveCount(0)

  const row = button(page, /^Fuel & Go/).last()
  const place = await scrollTo(page, row)
  await lockAndUnlock(page)
  await expect(row).toBeVisible()
  // Compares position and size exactly, so the list must return to the very place it had before
  // the lock.
  expect(await row.boundingBox()).toEqual(place)
})

test('money that arrives leaves the rows where they are for whoever reads further down', async ({ page, world }) => {
  await world.withoutTopUpHint('ada')
  await world.openHome(page, 'ada')
  await press(page, 'All')
  await expect(button(page, 'Showing All assets')).toBeVisible()
  const row = button(page, /^Fuel & Go/).last()
  const place = await scrollTo(page, row)

  // Counts the history requests that have a status in the log; those without one are left out.
  const reads = () => world.requestLog().filter(({ path, status }) => path.endsWith('/portfolio/history') && status).length
  await world.control('POST', '/movements', { person: 'ada', type: 'deposit', amount: '34.56', token: 'USDC' })
  // Counted after the deposit was added, so a higher number means that a read ended once the
  // deposit existed.
  const before = reads()
  await expect.poll(reads, { timeout: 20_000 }).toBeGreaterThan(before)
  // Gives the rows time to be redrawn; compared too early, the place would be unchanged in any
  // case.
  await page.waitForTimeout(1000)
  expect(await row.boundingBox()).toEqual(place)
  // Scrolling back up shows that the deposit did arrive, so the row above kept its place despite a
  // longer list.
  await page.mouse.wheel(0, -3000)
  await expect(button(page, /\$34\.56/).last()).toBeInViewport()
})

test('while a list cannot be read, home and this page say so, no row moves, and a double tap on the line brings it back and opens nothing', async ({ page, world }) => {
  await page.clock.install()
  const line = button(page, "Some wallet transactions can't be shown right now. Try again").last()
  const payment = button(page, /To Bob Finch.*-\$7$/).last()
  const newest = button(page, /Harbour Grill/).last()
  await world.withoutTopUpHint('ada')
  await world.openHome(page, 'ada')
  const place = await placeOf(newest)
  // The id is kept so that the rule that fails the history reads with 503 can be removed later on.
  const { id } = await world.control<{ id: string }>('POST', '/rules', { method: 'GET', path: '/portfolio/history', times: 0, status: 503 })
  const { id: counterparty } = await world.control<{ id: string }>('GET', '/people/bob')
  // Added while the history fails, so this payment can serve below as the sign that reading works
  // again.
  await world.control('POST', '/movements', { person: 'ada', type: 'p2p_send', amount: '7', counterparty })
  await expectSoon(page, line)
  // The line that reports the failure must not push the newest row from its place.
  expect(await placeOf(newest)).toEqual(place)

  await press(page, 'All')
  await expect(page).toHaveURL('/activity')
  // Measured while the line is still there, since it goes away once a read succeeds. The double
  // click then aims at bare coordinates, the middle of the line, so its second half may meet
  // whatever has moved there; no Close button may show, as that would mean a movement had opened.
  const { x, y, width, height } = await placeOf(line)
  await world.control('DELETE', `/rules/${id}`)
  await page.mouse.dblclick(x + width / 2, y + height / 2)
  await expect(payment).toBeVisible()
  await expect(line).toBeHidden()
  await expect(button(page, 'Close')).toBeHidden()
})
