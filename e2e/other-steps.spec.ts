import type { Page } from '@playwright/test'
import { button, enterByMail, field, lockScreen, press, text } from './person'
import { expect, play, test, type World } from './world'

/** Ada has just logged in, and has a passcode still to choose. */
async function stopAtPasscode(page: Page, world: World) {
  await page.goto('/')
  await enterByMail(page, world, 'Log In', 'ada@ulvera.example')
  await expect(page).toHaveURL('/passcode')
}

/** Without a reload, after which she would have to log in again. */
const open = (page: Page, path: string) => play(page, 'linksIn', { open: `ulvera:/${path}` })

async function savedBy(world: World) {
  const log = await world.control<{ method: string; path: string; body: unknown }[]>('GET', '/requests?path=/users/me')
  return log.filter(({ method }) => method === 'PATCH').map(({ body }) => body)
}

test('country and birth date are saved from pages of their own, which lead on to the step that is due', async ({ page, world }) => {
  await stopAtPasscode(page, world)

  await open(page, '/country-of-residence')
  await press(page, 'Select country')
  await field(page, 'Search country').fill('+30')
  await page.getByRole('radio').click()
  await press(page, 'Greece')
  await field(page, 'Search country').fill('an')
  await expect(text(page, 'Afghanistan')).toBeInViewport()
  await press(page, 'Close')
  await world.control('POST', '/rules', { method: 'PATCH', path: '/users/me', status: 500 })
  await press(page, 'Continue')
  await expect(page.getByRole('alert')).toHaveText('Could not save your information. Please try again.')
  await press(page, 'Continue')
  await expect(page).toHaveURL('/passcode')

  await open(page, '/date-of-birth')
  const thisYear = new Date().getFullYear()
  await field(page, 'dd.mm.yyyy').fill(`0101${thisYear - 10}`)
  await press(page, 'Continue')
  const refusal = page.getByText('You are a bit too young for Ulvera')
  await expect(refusal).toBeVisible()
  await press(page, 'Okay')
  await expect(refusal).toBeHidden()
  await expect(field(page, 'dd.mm.yyyy')).toHaveValue(`01.01.${thisYear - 10}`)
  await field(page, 'dd.mm.yyyy').fill('05031990')
  await press(page, 'Continue')
  await expect(page).toHaveURL('/passcode')

  const country = { country: 'GR', locale: 'en' }
  expect(await savedBy(world)).toEqual([country, country, { dateOfBirth: '1990-03-05' }])
})

test('an address is found by its postcode, and saved with what was typed beside it', async ({ page, world }) => {
  await stopAtPasscode(page, world)
  await open(page, '/home-address')
  await field(page, 'Apartment / Suite (optional)').fill('Flat 2')
  await press(page, 'ZIP code')
  await expect(field(page, 'ZIP code').last()).toBeFocused()
  await page.keyboard.type('sw1a2')
  const found = text(page, '10 Downing Street, Westminster, London')
  await found.click()
  await expect(found).toBeHidden()
  await expect(field(page, 'State / City')).toHaveValue('Westminster, London')
  await field(page, 'State / City').fill(' ')
  await field(page, 'State / City').press('Enter')
  await expect(button(page, 'Continue')).toBeDisabled()
  await field(page, 'State / City').fill('London')
  await field(page, 'State / City').press('Enter')
  await expect(page).toHaveURL('/passcode')

  expect(await savedBy(world)).toEqual([{ address: '10 Downing Street', city: 'London', zipCode: 'SW1A 2AA', apartment: 'Flat 2' }])
})

/** Whoever may not open a page comes to the first one, which leads on to the step that is due. */
async function expectClosed(page: Page, path: string, step: string) {
  await Promise.all([page.waitForURL('/'), open(page, path)])
  await expect(page).toHaveURL(step)
}

const expectNoNewAddress = (page: Page, step: string) => expectClosed(page, '/link-email', step)

test('after a long absence or a new start nobody finds the name, address or birth date of whoever was logging in', async ({ page, world }) => {
  await page.clock.install()
  await page.goto('/')
  await enterByMail(page, world, 'Log In', 'theo@ulvera.example')
  await expect(page).toHaveURL('/passcode-restore')
  await open(page, '/home-address')
  await expect(field(page, 'State / City')).toBeVisible()
  await leaveFor(page, 300_000)
  await expect(page).toHaveURL('/passcode-restore')
  await page.reload()
  await expect(text(page, 'Enter your passcode')).toBeVisible()
  for (const path of ['/home-address', '/date-of-birth', '/country-of-residence', '/kyc/name', '/kyc/address']) await expectClosed(page, path, '/passcode-restore')
})

test('whoever finds a phone in the middle of a sign-up or a log-in adds no address of their own to the account', async ({ page, world }) => {
  await page.clock.install()
  await page.goto('/')
  await enterByMail(page, world, 'Sign Up', 'nina@new.example')
  await expect(page).toHaveURL('/referral-code')
  await expectNoNewAddress(page, '/referral-code')
  await page.reload()
  await expect(page.getByText('First in line')).toBeVisible()
  await expectNoNewAddress(page, '/referral-code')
  await press(page, 'Log out')

  await enterByMail(page, world, 'Log In', 'theo@ulvera.example')
  await expect(page).toHaveURL('/passcode-restore')
  await expectNoNewAddress(page, '/passcode-restore')
  await leaveFor(page, 600_000)
  await expectNoNewAddress(page, '/passcode-restore')
})

async function leaveFor(page: Page, ms: number) {
  await play(page, 'app', { state: 'background' })
  await page.clock.fastForward(ms)
  await play(page, 'app', { state: 'active' })
}

/** Her passkey is her only way in. */
async function logInAsIris(page: Page) {
  await page.goto('/')
  await press(page, 'Log In')
  await press(page, 'Continue with Passkeys')
  await expect(page).toHaveURL('/passcode')
}

test('whoever adds an address and is away for long before its code comes has to log in again', async ({ page, world }) => {
  await page.clock.install()
  await logInAsIris(page)
  await open(page, '/link-email')
  await field(page, 'name@example.com').fill('iris@new.example')
  await press(page, 'Continue')
  await expectMails(world, 1)
  await leaveFor(page, 299_000)
  await expect(page.getByLabel('One-time code')).toBeVisible()
  await leaveFor(page, 300_000)
  await expect(button(page, 'Log In')).toBeVisible()
})

test('an address that was confirmed while the service was slow needs no second code', async ({ page, world }) => {
  await logInAsIris(page)
  await world.control('PUT', '/auth', { credentialAfterRefreshes: 1000 })
  await page.clock.install()
  await open(page, '/link-email')
  await field(page, 'name@example.com').fill(' Iris@New.example ')
  await press(page, 'Continue')
  const [mail] = await expectMails(world, 1)
  await page.getByLabel('One-time code').fill(mail!.code)
  await expect(page.getByText('Verification is still pending. Please try again in a moment.')).toBeVisible()
  await press(page, 'Okay')

  await world.control('PUT', '/auth', { credentialAfterRefreshes: 0, changesNeedCode: false })
  await page.clock.fastForward(60_000)
  await press(page, 'Resend code')
  await expect(page).toHaveURL('/passcode')
  await expect(page.getByText('Code successfully resent')).toBeHidden()
  await expectMails(world, 1)
})

async function expectMails(world: World, count: number) {
  await expect.poll(async () => (await world.control<unknown[]>('GET', '/mailbox')).length).toBe(count)
  return world.control<{ code: string }[]>('GET', '/mailbox')
}

test('the plans stay beneath the step that they lead to, and Back from them leads on as well', async ({ page, world }) => {
  await stopAtPasscode(page, world)
  await open(page, '/plans')
  await press(page, 'Elite')
  await press(page, /^Annual/)
  await expect(button(page, 'Get started for $24.99')).toBeDisabled()
  await press(page, 'Free')
  await press(page, 'Get started for free')
  await expect(page).toHaveURL('/passcode')
  await press(page, 'Back')
  await expect(text(page, 'Financial Freedom')).toBeVisible()
  await page.goBack()
  await expect(page).toHaveURL('/passcode')

  await open(page, '/home-address')
  await press(page, 'Back')
  await expect(page).toHaveURL('/passcode')
})

test('only the plans open for somebody who is signed out, or through', async ({ page, world }) => {
  const pages = ['/country-of-residence', '/date-of-birth', '/home-address', '/link-email', '/phone-number']
  for (const path of pages) {
    await page.goto(path)
    await expect(button(page, 'Log In')).toBeVisible()
    await expect(page).toHaveURL('/')
  }
  await page.goto('/plans')
  await press(page, 'Get started for free')
  await expect(page.getByRole('alert')).toBeVisible()

  await world.signIn(page, 'ada')
  await expect(lockScreen(page)).toBeVisible()
  for (const path of [...pages, '/plans']) {
    await page.goto(path)
    await expect(lockScreen(page)).toBeVisible()
    await expect(page).toHaveURL('/')
  }
})

test('on a small phone the search for a postcode keeps its keyboard', async ({ page, world }) => {
  await page.setViewportSize({ width: 320, height: 568 })
  await stopAtPasscode(page, world)
  await open(page, '/home-address')
  await expect(button(page, 'ZIP code')).toBeVisible()
  await play(page, 'keyboard', { height: 250 })
  await press(page, 'ZIP code')
  await expect(page.getByText('Keyboard', { exact: true })).toBeVisible()
  // It would go again as soon as the drawer has made room for it.
  await page.waitForTimeout(1000)
  await page.keyboard.type('rodeo')
  await expect(text(page, '123 Rodeo Drive, Beverly Hills, CA')).toBeInViewport()
})
