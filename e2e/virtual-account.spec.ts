import type { Page, Request } from '@playwright/test'
import { button, copied, expectSoon, lockAndUnlock, press, shared, text, unlock } from './person'
import { expect, test, type World } from './world'

async function openChoice(page: Page, world: World, person = 'ada') {
  await world.withoutTopUpHint(person)
  await world.openHome(page, person)
  await fromHome(page)
}

async function fromHome(page: Page) {
  await press(page, 'Deposit')
  await press(page, /^United States Dollar/)
  await press(page, /^Account Details/)
  await expect(text(page, 'Choose account').last()).toBeVisible()
}

/** To the question in which currency the account shall settle. */
async function askForPounds(page: Page) {
  // The tabs move on under the second tap.
  await button(page, 'GBP').dblclick({ delay: 60 })
  await press(page, 'Activate GBP Account')
  await press(page, 'Activate Faster Payments account')
  await expect(button(page, 'Confirm & activate')).toBeInViewport({ ratio: 1 })
}

const confirm = (page: Page) => press(page, 'Confirm & activate')

const swipe = async (page: Page, by: number) => {
  await page.mouse.move(195, 420)
  await page.mouse.down()
  await page.mouse.move(195 + by, 425, { steps: 8 })
  await page.mouse.up()
}

const calls = (world: World, call: string) => world.requestLog().filter(({ method, path }) => `${method} ${path}`.endsWith(call)).length

const ownAccounts = async (world: World) => (await world.control<{ virtualAccounts: { currency: string }[] }>('GET', '/people/ada')).virtualAccounts.length

test('an account in pounds is opened; its details come by themselves, and are copied and shared', async ({ page, world, context }) => {
  await page.clock.install()
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await openChoice(page, world)
  await askForPounds(page)
  await confirm(page)
  await expect(text(page, 'Details are being prepared')).toBeVisible()
  await expect.poll(() => calls(world, 'GET /fiat/channels'), 'one for each step').toBe(3)

  await world.control('PUT', '/clock', { advanceMs: 60_000 })
  await expectSoon(page, text(page, '04-00-04'))
  await press(page, 'Copy Sort Code')
  await expect(text(page, 'Copied')).toBeVisible()
  expect(await copied(page)).toBe('04-00-04')
  await press(page, 'Share')
  expect(await shared(page)).toEqual([
    expect.stringMatching(/^Beneficiary: Ada Berg\nAccount number: \d{8}\nSort Code: 04-00-04\nBank Name: Sandbox Bank\nBank Address: Main Street 1, Berlin, 10115, DE$/),
  ])
})

test('whatever becomes of the answer, one account is opened, and nothing closes meanwhile', async ({ page, world }) => {
  await openChoice(page, world)
  await askForPounds(page)
  const { id } = await world.control<{ id: string }>('POST', '/rules', {
    method: 'POST',
    path: '/fiat/virtual-accounts',
    carryOut: true,
    drop: true,
    delayMs: 1500,
    times: 0,
  })
  await confirm(page)
  await page.mouse.move(195, 105)
  await page.mouse.down()
  await page.mouse.move(195, 800, { steps: 12 })
  await page.mouse.up()
  await page.keyboard.press('Escape')
  await expect(text(page, 'United States Dollar').last()).toBeInViewport()
  await expect(text(page, 'Network error. Check your connection and try again.').last()).toBeVisible({ timeout: 20_000 })
  await world.control('DELETE', `/rules/${id}`)

  // Whoever gives up finds the account all the same.
  await press(page, 'Close')
  await expect(button(page, 'Activated')).toBeDisabled()
  await press(page, 'Back')
  await press(page, 'GBP')
  await press(page, 'Account details')
  await expect(text(page, 'UK Bank Account')).toBeVisible()
  expect(await ownAccounts(world)).toBe(1)
})

test('the lock leaves the account that is shown, and forgets no choice', async ({ page, world }) => {
  await openChoice(page, world, 'nikos')
  await press(page, 'Account details')
  await expect(text(page, 'ACH routing number')).toBeVisible()
  await page.waitForTimeout(500)
  await swipe(page, -100)
  await expect(text(page, 'EUR Bank Account')).toBeVisible()
  await lockAndUnlock(page)
  await expect(text(page, 'IBAN')).toBeVisible()
  await expect(text(page, 'ACH routing number')).toHaveCount(0)
  await press(page, 'Back')
  await press(page, 'Account details')
  await expect(text(page, 'ACH routing number')).toBeVisible()
})

/** The answer comes while the app is locked. */
async function confirmBehindLock(page: Page) {
  const isOpening = (request: Request) => request.method() === 'POST' && request.url().endsWith('/fiat/virtual-accounts')
  let letGo = () => {}
  const held = new Promise<void>((resolve) => (letGo = resolve))
  await page.route('**/fiat/virtual-accounts', async (route) => {
    if (isOpening(route.request())) await held
    await route.continue()
  })
  const answered = page.waitForResponse((answer) => isOpening(answer.request()))
  await confirm(page)
  await lockAndUnlock(page, async () => {
    letGo()
    await answered
  })
  await page.unroute('**/fiat/virtual-accounts')
}

test('however the opening of an account ends behind the lock, it is seen afterwards', async ({ page, world }) => {
  await openChoice(page, world)
  await press(page, 'AED')
  await press(page, 'Activate AED Account')
  await press(page, 'Activate MENA LOCAL account')
  await confirmBehindLock(page)
  await expect(page).toHaveURL(/\/deposit\/fiat\/aed\/endorsement/)
  await press(page, 'Back')
  await press(page, 'Back')

  await press(page, 'EUR')
  await lockAndUnlock(page)
  await press(page, 'Activate EUR Account')
  await press(page, 'Activate SEPA account')
  await press(page, /^United States Dollar/)
  await lockAndUnlock(page)
  await world.control('POST', '/rules', { method: 'POST', path: '/fiat/virtual-accounts', status: 502 })
  await confirmBehindLock(page)
  await expect(text(page, "The account is being set up on the provider's side. Try again in a minute.").last()).toBeVisible()
  await confirmBehindLock(page)
  await expect(text(page, 'Details are being prepared')).toBeVisible()
  const { virtualAccounts } = await world.control<{ virtualAccounts: object[] }>('GET', '/people/ada')
  expect(virtualAccounts).toMatchObject([{ currency: 'EUR', schema: 'bank_sepa', currencyOut: 'USDC' }])
})

test('whoever has not been checked sees what there is, and is led to the check and back', async ({ page, world }) => {
  await openChoice(page, world, 'bob')
  for (const currency of ['USD', 'EUR', 'GBP', 'AED', 'AUD', 'BRL', 'MXN', 'NGN']) await expect(button(page, currency)).toBeAttached()
  await expect(button(page, 'COP')).toHaveCount(0)
  await press(page, 'SWIFT')
  await expect(text(page, '0.80%')).toBeVisible()
  await press(page, 'Verify identity & activate')
  await expect(button(page, 'Verify in the app')).toBeVisible()
  await press(page, 'Back')
  await expect(page).toHaveURL('/')
})

test('a refused settlement currency leaves the choice, and another one goes through', async ({ page, world }) => {
  await openChoice(page, world)
  await press(page, 'Activate USD Account')
  await press(page, 'Activate ACH / WIRE account')
  await press(page, /^Euro/)
  await confirm(page)
  await expect(text(page, 'This currency is not available for this corridor. Pick another one.').last()).toBeVisible()
  await press(page, /^United States Dollar/)
  await confirm(page)
  await expect(text(page, 'Details are being prepared')).toBeVisible()
})

test('dirhams need an approval first; once it is there, the last question comes by itself, and only once', async ({ page, world }) => {
  await page.clock.install()
  await openChoice(page, world)
  await press(page, 'AED')
  await press(page, 'Activate AED Account')
  const askForApproval = async () => {
    await press(page, 'Activate MENA LOCAL account')
    await confirm(page)
    await expect(page).toHaveURL('/deposit/fiat/aed/endorsement?code=aed_local&schema=bank_mena_local')
    await expect(text(page, 'Account terms')).toBeVisible()
    await page.waitForTimeout(500)
  }
  await askForApproval()
  await page.goBack()
  await expect(page).toHaveURL('/')
  await expect(button(page, 'Activate MENA LOCAL account')).toBeVisible()

  await askForApproval()
  for (const agreement of await page.getByRole('checkbox').all()) await agreement.click()
  await press(page, 'Continue')
  await press(page, 'Allow')
  await page.frameLocator('iframe').getByText('Finish').click()
  await press(page, 'Back')
  await expectSoon(page, text(page, 'Choose settlement currency').last())
  await page.waitForTimeout(500)
  await press(page, 'Close')
  await expect(text(page, 'Choose settlement currency')).toHaveCount(0)
  await press(page, 'Activate MENA LOCAL account')
  await confirm(page)
  await expect(text(page, 'AE Bank Account')).toBeVisible()
  await page.waitForTimeout(500)
  await press(page, 'Back')
  await press(page, 'Back')
  await expect(text(page, 'Choose account').last()).toBeVisible()
})

test('an endorsement without a code leads home', async ({ page, world }) => {
  await world.openHome(page, 'ada')
  await page.goto('/deposit/fiat/aed/endorsement')
  await unlock(page)
  await expect(page).toHaveURL('/')
})

test('a swipe leads through all accounts, a tab to the other kinds; what is known stays when it cannot be read again', async ({ page, world }) => {
  await openChoice(page, world, 'nikos')
  await press(page, 'Account details')
  await expect(text(page, 'ACH routing number')).toBeVisible()
  await page.waitForTimeout(500)
  for (const [by, account] of [
    [-100, 'EUR Bank Account'],
    [-100, 'UK Bank Account'],
    [-100, 'UK Bank Account'],
    [100, 'EUR Bank Account'],
  ] as const) {
    await swipe(page, by)
    await expect(text(page, account)).toBeVisible()
    await page.waitForTimeout(300)
  }
  expect(calls(world, 'GET /fiat/virtual-accounts')).toBe(1)

  await press(page, 'SEPA Instant')
  const { id } = await world.control<{ id: string }>('POST', '/rules', { method: 'GET', path: '/fiat/*', status: 500, times: 0 })
  await press(page, 'Activate SEPA Instant Account')
  await confirm(page)
  await expect(text(page, 'Details are being prepared')).toBeVisible()
  await press(page, 'SEPA')
  await expect(text(page, 'IBAN')).toBeVisible()
  await press(page, 'Back')
  await expect(button(page, 'Account details')).toBeVisible()

  await page.reload()
  await unlock(page)
  await fromHome(page)
  await expect(text(page, "We couldn't load your virtual account. Try again in a moment.")).toBeVisible()
  await world.control('DELETE', `/rules/${id}`)
  await press(page, 'Try again')
  await expect(button(page, 'Account details')).toBeVisible()
})
