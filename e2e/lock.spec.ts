import type { Page } from '@playwright/test'
import { button, enterByMail, expectSoon, field, lockScreen, placeOf, press, text, typePasscode, unlock } from './person'
import { operate, prepare } from './phone'
import { expect, play, test } from './world'

const leave = async (page: Page) => {
  // Right after a touch the app stays open.
  await page.waitForTimeout(1600)
  await play(page, 'app', { state: 'background' })
}

test('who is signed in unlocks by passcode, and finds the page that they left behind the next lock', async ({ page, world }) => {
  await world.signIn(page, 'ada')
  await press(page, 'Use passcode')
  await typePasscode(page, '111111')
  await expect(page.getByRole('alert')).toHaveText('Incorrect passcode. Please try again.')
  await expect(button(page, 'Home')).toBeHidden()
  await typePasscode(page, '123456')
  await expect(lockScreen(page)).toBeHidden()
  await expect(button(page, 'Home')).toBeVisible()

  await play(page, 'linksIn', { open: 'ulvera://pay/Bob_2' })
  await expect(page).toHaveURL('/send/search?q=Bob_2')
  await expect(button(page, 'Home')).toBeHidden()
  await leave(page)
  await expect(lockScreen(page)).toBeVisible()
  await expect(button(page, 'Use passcode')).toBeHidden()
  await play(page, 'app', { state: 'active' })
  await unlock(page)
  await expect(page).toHaveURL('/send/search?q=Bob_2')
  await page.goBack()
  await expect(button(page, 'Home')).toBeVisible()
})

test('digits typed on a keyboard reach the lock alone: neither the PIN beneath it nor, below the question for a face, the lock itself', async ({ page, world }) => {
  const { cards } = await world.control<{ cards: { id: string }[] }>('GET', '/people/ada')
  await world.openHome(page, 'ada')
  await play(page, 'linksIn', { open: `ulvera://card/${cards[0]!.id}/set-pin` })
  await placeOf(button(page, '5'))
  await button(page, '5').focus()
  await page.keyboard.type('2')
  await expect(text(page, '1 of 4')).toBeVisible()
  await leave(page)
  await play(page, 'app', { state: 'active' })
  await expect(button(page, 'Use passcode')).toBeVisible()
  await page.keyboard.type('99')
  await press(page, 'Use passcode')
  await page.keyboard.type('123')
  await expect(text(page, '3 of 6')).toBeVisible()
  await page.keyboard.type('456')
  await expect(lockScreen(page)).toBeHidden()
  await expect(text(page, '1 of 4')).toBeVisible()
})

test('an outside page that had the focus hears nothing of the passcode', async ({ page, world }) => {
  await prepare(page, { pictures: { camera: 'granted' } })
  await world.control('PATCH', '/people/ada', { due: 'not_started' })
  await world.openHome(page, 'ada')
  await play(page, 'linksIn', { open: 'ulvera://profile/account/kyc-due-hosted' })
  await press(page, 'Approve all')
  await press(page, 'Continue')
  await page.locator('iframe').contentFrame().getByRole('button', { name: 'Approve' }).focus()
  await leave(page)
  await play(page, 'app', { state: 'active' })
  await press(page, 'Use passcode')
  await page.keyboard.type('123456')
  await expect(lockScreen(page)).toBeHidden()
})

test.describe('on a wide window', () => {
  test.use({ viewport: { width: 1280, height: 844 } })

  test('the phone hears the keyboard from the start, below the logo too, after a reload, and after the panel has been used', async ({ page, world }) => {
    // Without a question for a face nothing has to be pressed first.
    await prepare(page, { biometrics: { hardware: false } })
    const phone = page.frameLocator('iframe')
    const opensBy = async (digits: string) => {
      await expect(phone.getByText('Enter passcode')).toBeVisible()
      await page.keyboard.type(digits)
      await expect(phone.getByRole('button', { name: 'Portfolio' })).toBeVisible()
    }
    const fieldOfPanel = page.getByLabel('Region')

    await world.signIn(page, 'ada')
    await opensBy('123456')
    await page.reload()
    await opensBy('123456')
    await fieldOfPanel.focus()
    await page.getByRole('link', { name: 'nikos' }).click()
    await opensBy('123456')
    await page.reload()
    await fieldOfPanel.focus()
    await phone.getByRole('button', { name: '1' }).click()
    await opensBy('23456')
  })
})

test('without an enrolled face the biometric key goes at its first press, and stays away', async ({ page, world }) => {
  await world.openHome(page, 'ada')
  await leave(page)
  await play(page, 'app', { state: 'active' })
  await press(page, 'Use passcode')
  await play(page, 'biometrics', { enrolled: false })
  await press(page, 'Biometric unlock')
  await expect(button(page, 'Biometric unlock')).toBeHidden()
  await typePasscode(page, '123456')
  await expect(lockScreen(page)).toBeHidden()
  await play(page, 'biometrics', { enrolled: true })
  await leave(page)
  await play(page, 'app', { state: 'active' })
  await expect(button(page, '1')).toBeVisible()
  await expect(button(page, 'Biometric unlock')).toBeHidden()
})

test('a link, a lost network and a session that comes late lead nobody past the lock, nor a sign-in onto the account', async ({ page, world }) => {
  test.slow()
  await page.clock.install()
  await world.signIn(page, 'ada')
  await expect(lockScreen(page)).toBeVisible()
  await world.control('PUT', '/auth', { loadAfterMs: 15_000 })
  await page.goto('/passcode')
  // The service has 20 s.
  await expectSoon(page, text(page, "We can't reach our service right now."))
  await expect(page).toHaveURL('/')
  // Who signs up is offered a passkey at the end, which would be one for the owner's account.
  await page.goto('/sign-in?intent=signup')
  await expectSoon(page, page.getByPlaceholder('name@example.com'))
  await page.getByPlaceholder('name@example.com').fill('bob@ulvera.example')
  await press(page, 'Continue')
  await expect(lockScreen(page)).toBeVisible({ timeout: 20_000 })
  expect(world.requestLog().filter(({ path }) => path.includes('/email/'))).toEqual([])
  await typePasscode(page, '123456')
  await expect(button(page, 'Home')).toBeVisible()
})

test('a silent service is named, nobody seems signed out meanwhile, and the lock comes by itself', async ({ page, world }) => {
  await page.clock.install()
  await world.signIn(page, 'ada')
  await expect(lockScreen(page)).toBeVisible()
  await world.control('PUT', '/auth', { loadAfterMs: null })
  await page.reload()
  await expectSoon(page, text(page, "We can't reach our service right now."))
  await expect(button(page, 'Log In')).toBeHidden()
  await world.control('PUT', '/auth', { loadAfterMs: 0 })
  await expectSoon(page, lockScreen(page))
})

test('whoever picks up the phone at the last step of sign-up finds the lock, and adds no passkey of their own', async ({ page, world }) => {
  await page.goto('/')
  await enterByMail(page, world, 'Sign Up', 'bob@ulvera.example')
  await expect(page).toHaveURL('/passcode')
  await typePasscode(page, '654321654321')
  await press(page, 'Not now')
  await expect(button(page, 'Enable passkeys')).toBeVisible()
  await play(page, 'app', { state: 'background' })
  await play(page, 'app', { state: 'active' })
  await expect(lockScreen(page)).toBeVisible()
  await expect(button(page, 'Enable passkeys')).toBeHidden()
  await typePasscode(page, '654321')
  await expect(button(page, 'Home')).toBeVisible()
})

test('whoever holds the open phone does not get the account: what would take it along or end it only locks, and the owner presses again', async ({ page, world }) => {
  await page.clock.install()
  await world.openHome(page, 'ada')
  const changes = async () =>
    (await world.control<{ method: string; path: string }[]>('GET', '/requests')).filter(
      ({ method, path }) => method === 'DELETE' || (method === 'PATCH' && path.endsWith('/user')) || (method === 'POST' && path.endsWith('/passkeys')),
    )
  const onlyLocks = async (name: string) => {
    await page.clock.fastForward(61_000)
    await press(page, name)
    await expect(lockScreen(page)).toBeVisible()
    await unlock(page)
    await expect(button(page, name)).toBeEnabled()
  }

  await play(page, 'linksIn', { open: 'ulvera://profile/account/email' })
  await field(page, 'Email address').fill('eve@ulvera.example')
  await onlyLocks('Continue')
  await expect(field(page, 'Email address')).toHaveValue('eve@ulvera.example')
  await play(page, 'linksIn', { open: 'ulvera://profile/backup-access' })
  await onlyLocks('Add Passkey')
  await play(page, 'linksIn', { open: 'ulvera://profile/account' })
  await press(page, /^Close Account/)
  await onlyLocks('Close account')
  expect(await changes()).toEqual([])

  await press(page, 'Close account')
  await expect(button(page, 'Log In')).toBeVisible()
})

test('after a reinstall the old session is over before anybody can choose a passcode for it', async ({ page, world }) => {
  await world.openHome(page, 'ada')
  const { id } = await world.control<{ id: string }>('POST', '/rules', { path: '*/logout', times: 0, drop: true })
  await operate(page, 'documents', 'reinstall')
  await page.waitForTimeout(5000)
  await page.reload()
  await expect.poll(() => world.requestLog().filter(({ path }) => path.endsWith('/logout')).length).toBeGreaterThan(2)
  await expect(page.getByText('Create passcode')).toBeHidden()
  await expect(button(page, 'Home')).toBeHidden()
  await world.control('DELETE', `/rules/${id}`)
  await expect(button(page, 'Log In')).toBeVisible()
})

test('whoever finds a phone at "Create passcode" chooses none: after a long absence or a new start its owner logs in again', async ({ page, world }) => {
  await page.clock.install()
  await page.goto('/')
  await enterByMail(page, world, 'Log In', 'ada@ulvera.example')
  await expect(page).toHaveURL('/passcode')
  await typePasscode(page, '9')
  await play(page, 'app', { state: 'background' })
  await page.clock.fastForward(300_000)
  await play(page, 'app', { state: 'active' })
  await expect(button(page, 'Log In')).toBeVisible()

  await enterByMail(page, world, 'Log In', 'ada@ulvera.example')
  await expect(page).toHaveURL('/passcode')
  const { id } = await world.control<{ id: string }>('POST', '/rules', { path: '*/logout', times: 0, status: 500 })
  await world.control('DELETE', '/requests')
  await page.reload()
  await expect.poll(() => world.requestLog().filter(({ path }) => path.endsWith('/logout')).length).toBeGreaterThan(1)
  await expect(page.getByText('Create passcode')).toBeHidden()
  await world.control('DELETE', `/rules/${id}`)
  await expect(button(page, 'Log In')).toBeVisible()
})

test('a phone that was set up from a backup asks for a new passcode, not for one that it never had', async ({ page, world }) => {
  await page.addInitScript(() => localStorage.setItem('secure/auth-biometric-enabled', JSON.stringify({ value: 'true', options: null })))
  await page.goto('/')
  await enterByMail(page, world, 'Log In', 'ada@ulvera.example')
  await expect(page).toHaveURL('/passcode')
  await typePasscode(page, '654321654321')
  await press(page, 'Not now')
  await expect(button(page, 'Home')).toBeVisible()
})

for (const minutes of [61, -61]) {
  test(`a clock that is ${minutes} minutes off causes no storm of requests`, async ({ page, world }) => {
    await page.clock.install({ time: Date.now() + minutes * 60_000 })
    await world.openHome(page, 'ada')
    await page.waitForTimeout(3000)
    await world.control('DELETE', '/requests')
    await page.waitForTimeout(9000)
    const asked = world.requestLog().map(({ method, path }) => `${method} ${path}`)
    expect(asked.filter((call) => call.includes('refresh'))).toEqual([])
    expect(asked.length).toBeLessThan(12)
  })
}
