/*
 * Sends money through all its steps, from the amount over the review to the slide, and checks that
 * each payment happens exactly once. The flow begins at sendTo, which leaves the focus in the
 * amount, and slide or the keys give the final consent. Afterwards holds reads the balances from
 * the backend and requestLog shows what was asked, since the page alone could not reveal a double
 * payment. Lost answers, the lock and pay links are put in between these steps to disturb them.
 */
import type { Page } from '@playwright/test'
import { button, field, lockAndUnlock, lockScreen, placeOf, press, text, unlock } from './person'
import { expect, play, test, type World } from './world'

/** Ada has chosen a recipient, and types. */
async function sendTo(page: Page, world: World, name: RegExp) {
  await world.withoutTopUpHint('ada')
  await world.openHome(page, 'ada')
  await press(page, 'Send')
  await press(page, name)
  // The tests type with the bare keyboard next, so the keys would go astray if the field had no
  // focus yet.
  await expect(field(page, '$')).toBeFocused()
}

/** From the handle at rest up to the middle of the screen, where the amount stands. The finger stays there. */
async function slideUp(page: Page) {
  const handle = page.getByLabel('Slide up to send')
  // Until the page has come in, it takes no touch.
  await page.waitForTimeout(500)
  await handle.hover()
  await page.mouse.down()
  // Ten steps give the handle a series of moves to follow, as a finger would, and not one jump.
  await page.mouse.move(page.viewportSize()!.width / 2, page.viewportSize()!.height * 0.35, { steps: 10 })
}

async function slide(page: Page) {
  await slideUp(page)
  await page.mouse.up()
}

/**
 * Balances come as text by coin, so amounts are compared exactly and without rounding.
 */
const holds = async (world: World, person: string) => (await world.control<{ balances: Record<string, string> }>('GET', `/people/${person}`)).balances

/** Each submit is carried out, and its answer lost. */
async function losingAnswers(world: World) {
  const { id } = await world.control<{ id: string }>('POST', '/rules', { path: '/transfers/submit', carryOut: true, drop: true, times: 0 })
  // The caller gets back the way to end the loss, and so decides which try is the first to hear an
  // answer.
  return () => world.control('DELETE', `/rules/${id}`)
}

test('a friend gets money with a message, and home tells of it', async ({ page, world }) => {
  await sendTo(page, world, /^Bob/)
  await page.keyboard.type('5')
  // The blanks around the message must be gone in what is sent: the prepared memo is "Lunch".
  await field(page, 'Add a message (optional)').fill(' Lunch ')
  await press(page, 'Continue')
  await slide(page)
  await expect(text(page, 'You sent')).toBeVisible({ timeout: 20_000 })
  await press(page, 'Okay')
  await expect(page).toHaveURL('/')
  await expect(button(page, /^To Bob Finch.*-\$5$/).first()).toBeVisible()
  // The whole record is compared, so Bob has received 5 USDC once and nothing in any other coin.
  expect(await holds(world, 'bob')).toEqual({ USDC: '5' })
  const prepared = world.requestLog().find(({ path }) => path.endsWith('/transfers/prepare'))
  expect(prepared?.body).toMatchObject({ amount: '5', memo: 'Lunch' })
})

test('an amount stays where it is when two lines come below it, also above the keyboard', async ({ page, world }) => {
  await sendTo(page, world, /^Bob/)
  await play(page, 'keyboard', { height: 336 })
  await press(page, /\$1,250/)
  await press(page, 'Crypto')
  await page.getByRole('radio', { name: /^SOL/ }).click()
  const amount = field(page, 'SOL')
  await expect(amount).toBeFocused()
  const { y } = await placeOf(amount)
  await page.keyboard.type('1.9999')
  // The two lines have to be there before the amount is measured again, or the comparison would
  // prove nothing.
  await expect(page.getByText(/keep at least/)).toBeVisible()
  expect((await amount.boundingBox())!.y).toBe(y)
})

test('somebody without a tag is paid once more from the recent ones', async ({ page, world }) => {
  await world.openHome(page, 'nikos')
  await press(page, 'Send')
  const search = 'Exact name, @tag, solana address or banking info'
  await press(page, search)
  await field(page, search).fill('Otto Lind')
  // The first round pays from the search. Its end opens the recent entry, which leads back to the
  // same search, and from there the second round pays again.
  for (const amount of ['3', '4']) {
    await press(page, /^Otto Lind/)
    await expect(page).toHaveURL('/send/amount')
    await page.keyboard.type(amount)
    await press(page, 'Continue')
    await slide(page)
    await expect(text(page, 'You sent')).toBeVisible({ timeout: 20_000 })
    await press(page, 'Okay')
    await press(page, 'Send')
    await press(page, /^Otto Lind/)
    await expect(page).toHaveURL('/send/search?q=Otto%20Lind')
  }
})

test('whoever tries again pays once, from the error as from the amount', async ({ page, world }) => {
  await sendTo(page, world, /^Bob/)
  await page.keyboard.type('5')
  await press(page, 'Continue')
  // From here on a submit moves the money but leaves the app without an answer, so the first slide
  // has already paid.
  const end = await losingAnswers(world)
  await slide(page)
  await expect(page.getByText(/^We don’t know yet/)).toBeVisible({ timeout: 20_000 })
  // This is the first way to try again: back to an earlier step and through the flow once more.
  // The second is the button on the error itself.
  await page.goBack()
  await expect(button(page, 'Continue')).toBeVisible()
  await press(page, 'Continue')
  await slide(page)
  await expect(page.getByText(/^We don’t know yet/)).toBeVisible({ timeout: 20_000 })
  // The loss ends before the last try, so that this one can learn how the payment went.
  await end()
  await press(page, 'Try again')
  await slide(page)
  await expect(page.getByText(/went through\. Nothing more was sent\.$/)).toBeVisible({ timeout: 20_000 })
  // Three slides of 5 would make 15 if each counted. Bob holds 5, so the later ones were
  // recognised as the same payment.
  expect(await holds(world, 'bob')).toEqual({ USDC: '5' })
})

test('a finger that is lifted behind the lock pays nothing', async ({ page, world }) => {
  await sendTo(page, world, /^Bob/)
  await page.keyboard.type('5')
  await press(page, 'Continue')
  // The finger stays down at the end of the slide, so the consent is still open when the lock
  // comes.
  await slideUp(page)
  // Right after a touch the app stays open.
  await page.waitForTimeout(1600)
  await play(page, 'app', { state: 'background' })
  await play(page, 'app', { state: 'active' })
  await expect(lockScreen(page)).toBeVisible()
  await page.mouse.up()
  await unlock(page)
  await expect(text(page, 'Slide up to send')).toBeVisible()
  // Not even a transfer has been prepared, since any path with "/transfers/" would show up here.
  expect(world.requestLog().filter(({ path }) => path.includes('/transfers/'))).toEqual([])
  await slide(page)
  await expect(text(page, 'You sent')).toBeVisible({ timeout: 20_000 })
})

test('keys send the money once, while a tap sends nothing, and neither does a key behind the lock', async ({ page, world }) => {
  await sendTo(page, world, /^Bob/)
  await page.keyboard.type('5')
  await press(page, 'Continue')
  const handle = button(page, 'Slide up to send')
  // A mere tap on the handle must not count as consent. That nothing was sent is checked further
  // down, together with the keys behind the lock.
  await handle.click()
  await handle.focus()
  await lockAndUnlock(page, async () => {
    // Calling click on the element itself reaches it although the lock lies over it, which a click
    // by the mouse would not.
    await page.getByLabel('Slide up to send').evaluate((behind: HTMLElement) => behind.click())
    await page.keyboard.press('Enter')
  })
  await expect(handle).toBeEnabled()
  expect(world.requestLog().filter(({ path }) => path.includes('/transfers/'))).toEqual([])
  await handle.focus()
  // Three presses in a row, by both keys that activate a button, must pay 5 and not 10 or 15.
  for (const key of ['Enter', 'Enter', 'Space']) await page.keyboard.press(key)
  await expect(page.getByRole('alert')).toContainText('You sent', { timeout: 20_000 })
  expect(await holds(world, 'bob')).toEqual({ USDC: '5' })
})

test('a payout shows what arrives and what it costs, and keeps what was typed on the way back', async ({ page, world }) => {
  // Whoever has been checked is not asked to the check, however late that is known.
  await world.control('POST', '/rules', { path: '/kyc/status', delayMs: 8000 })
  await sendTo(page, world, /^Jonas/)
  await page.keyboard.type('100')
  await press(page, /^Receiver gets €/)
  await expect(text(page, 'Recipient receives')).toBeVisible()
  await press(page, 'Okay')
  await expect(field(page, '$')).toBeFocused()
  await field(page, 'Memo (optional)').fill('Rent for May')
  await press(page, 'Continue')
  await expect(text(page, 'Rent for May')).toBeVisible()
  await press(page, 'Back')
  // The page that was left may still hold a field of the same name, so the last one is read.
  await expect(field(page, 'Memo (optional)').last()).toHaveValue('Rent for May')
  await press(page, 'Continue')
  // Both steps have a button called "Continue". The pause lets the next page come in, so that the
  // second press does not land on the old one.
  await page.waitForTimeout(500)
  await press(page, 'Continue')
  await slide(page)
  await expect(text(page, 'You sent')).toBeVisible({ timeout: 20_000 })
  // Ada has other coins as well, which toMatchObject leaves out of the comparison.
  expect(await holds(world, 'ada')).toMatchObject({ USDC: '1150.5' })
  // Typing asks once, and every later step takes the same price.
  expect(world.requestLog().filter(({ path }) => path.endsWith('/withdraw/quote'))).toHaveLength(1)
})

test('a payment that a pay link has covered goes on to its own friend', async ({ page, world }) => {
  await sendTo(page, world, /^Bob/)
  await page.keyboard.type('5')
  // The link opens a second choice of recipient over the unfinished payment to Bob.
  await play(page, 'linksIn', { open: 'ulvera://pay/nikos' })
  await press(page, /@nikos/)
  await expect(page).toHaveURL('/send/amount')
  await page.waitForTimeout(500)
  await press(page, 'Back')
  // After the way back, the payment must still be Bob's and its 5 still typed, although Nikos was
  // chosen last.
  await press(page, 'Continue')
  await slide(page)
  await expect(text(page, 'You sent')).toBeVisible({ timeout: 20_000 })
  expect(await holds(world, 'bob')).toEqual({ USDC: '5' })
})

test('a deleted recipient leads back to the choice of another, and no further', async ({ page, world }) => {
  await sendTo(page, world, /^Jonas/)
  await press(page, 'Jonas')
  await press(page, 'Delete recipient')
  // The first press asks for confirmation under the same words, and the second one gives it.
  await press(page, 'Delete recipient')
  await expect(page).toHaveURL('/send/recipient')
  // A further step back could come late, so the address is looked at again after a second.
  await page.waitForTimeout(1000)
  await expect(page).toHaveURL('/send/recipient')
})

test('steps opened by their address lead home', async ({ page, world }) => {
  await world.openHome(page, 'ada')
  for (const step of ['amount', 'review', 'confirm']) {
    await page.goto(`/send/${step}`)
    // Loading an address starts the app anew, so it asks for the unlock at each step, and with no
    // payment begun it goes home.
    await press(page, 'Recognise me')
    await expect(page).toHaveURL('/')
  }
})
