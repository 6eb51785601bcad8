/*
 * Loses or leaves unread the answer to a payment, then tries to pay again, and checks that the app
 * names the earlier payment before more money goes out. The tests share one way there: confirm
 * brings up the page, slide sends, and payUnheard does both while the server's answer is dropped.
 * What really happened is read from Bob's balance and the request log, not from the app's words.
 */
import type { Page } from '@playwright/test'
import { field, press, text, unlock } from './person'
import { expect, play, test, type World } from './world'

/** Bob is to get money, and the page that confirms it is in front. */
async function confirm(page: Page, amount: string) {
  await press(page, 'Send')
  await press(page, /^Bob/)
  // The keyboard types into whatever has the focus, so the amount would be lost if it came too
  // early.
  await expect(field(page, '$')).toBeFocused()
  await page.keyboard.type(amount)
  await press(page, 'Continue')
}

async function slide(page: Page) {
  // Until the page has come in, it takes no touch.
  await page.waitForTimeout(500)
  await page.getByLabel('Slide up to send').hover()
  await page.mouse.down()
  // Ten steps give the page moves in between, as a finger would. The way ends at 35 percent of the
  // height from the top, which is 280 on a page 800 high.
  await page.mouse.move(page.viewportSize()!.width / 2, page.viewportSize()!.height * 0.35, { steps: 10 })
  await page.mouse.up()
}

const says = (page: Page, words: string | RegExp) => expect(page.getByText(words)).toBeVisible({ timeout: 20_000 })

const UNKNOWN = /^We don’t know yet whether your \$5 to Bob.* from \d\d:\d\d went through/
/**
 * Tied to both ends, so no further sentence may stand beside it. The wildcard leaves room for the
 * rest of Bob's name.
 */
const WENT_THROUGH = /^Your \$5 to Bob.* from \d\d:\d\d went through\. Nothing more was sent\.$/

const bobHolds = async (world: World) => (await world.control<{ balances: Record<string, string> }>('GET', '/people/bob')).balances
const submits = (world: World) => world.requestLog().filter(({ path }) => path.endsWith('/transfers/submit')).length

async function payUnheard(page: Page, world: World, failure: object) {
  await world.withoutTopUpHint('ada')
  await world.openHome(page, 'ada')
  // The rule also catches repeated submits, and stays until it is deleted by its id at the end;
  // otherwise later payments would lose their answers too.
  const { id } = await world.control<{ id: string }>('POST', '/rules', { path: '/transfers/submit', drop: true, times: 0, ...failure })
  await confirm(page, '5')
  await slide(page)
  await says(page, UNKNOWN)
  await expect(text(page, 'Something went wrong')).toHaveCount(0)
  await world.control('DELETE', `/rules/${id}`)
}

test('after a restart a lost payment is found, however slow the storage, and named before another one goes out', async ({ page, world }) => {
  await payUnheard(page, world, { carryOut: true })
  // Browsers may repeat a lost call by themselves.
  const sent = submits(world)
  // Held before the reload, so the restarted app cannot yet read which payments are open. The
  // slide then has two seconds in which it could wrongly send.
  await play(page, 'secureStorage', { hangs: 'open-payments' })
  await page.reload()
  await unlock(page)
  await confirm(page, '5')
  await slide(page)
  await page.waitForTimeout(2000)
  await play(page, 'secureStorage', { hangs: '' })
  await says(page, WENT_THROUGH)
  // The count is unchanged since before the reload, and Bob holds one payment of 5.
  expect([submits(world), await bobHolds(world)]).toEqual([sent, { USDC: '5' }])
  expect(world.requestLog().filter(({ path }) => path.endsWith('/transfers/resolve'))).toHaveLength(1)

  await press(page, 'Okay')
  // The end has been read now, so the same payment counts as a new one: 5 and 5 make 10.
  await confirm(page, '5')
  await slide(page)
  await expect(text(page, 'You sent')).toBeVisible({ timeout: 20_000 })
  expect(await bobHolds(world)).toEqual({ USDC: '10' })
})

test('another amount hears of the first one, and the next slide pays it', async ({ page, world }) => {
  await payUnheard(page, world, { carryOut: true })
  await page.goBack()
  await field(page, '$').fill('6')
  await press(page, 'Continue')
  await slide(page)
  await says(page, WENT_THROUGH)
  // This slide told of the first payment and sent nothing. The next one pays the 6, which makes
  // 11.
  expect(await bobHolds(world)).toEqual({ USDC: '5' })
  await press(page, 'Try again')
  await slide(page)
  await expect(text(page, 'You sent')).toBeVisible({ timeout: 20_000 })
  expect(await bobHolds(world)).toEqual({ USDC: '11' })
})

test('whoever leaves the app at once has not read the end, which is named before the same goes out again', async ({ page, world }) => {
  await world.withoutTopUpHint('ada')
  await world.openHome(page, 'ada')
  await confirm(page, '5')
  await slide(page)
  await play(page, 'app', { state: 'background' })
  await expect.poll(() => bobHolds(world), { timeout: 20_000 }).toEqual({ USDC: '5' })
  // Gives the app time to reach the end of the payment in the background, where nobody reads it.
  await page.waitForTimeout(5000)
  await page.reload()
  await unlock(page)
  await confirm(page, '5')
  await slide(page)
  await says(page, WENT_THROUGH)
  expect(await bobHolds(world)).toEqual({ USDC: '5' })
})
