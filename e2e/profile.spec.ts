import type { Page } from '@playwright/test'
import { button, enterByMail, field, press, text, unlock } from './person'
import { played } from './phone'
import { expect, play, test, type World } from './world'

const openHub = async (page: Page, world: World, person: string) => {
  if (person === 'ada') await world.withoutTopUpHint('ada')
  await world.openHome(page, person)
  await press(page, 'Profile')
  await expect(page).toHaveURL('/profile')
}
const openAccount = async (page: Page) => {
  await press(page, /^Account/)
  await expect(page).toHaveURL('/profile/account')
}
/** The paths of what the app has read. */
const reads = async (world: World) =>
  (await world.control<{ method: string; path: string }[]>('GET', '/requests')).filter(({ method }) => method === 'GET').map(({ path }) => path)

test('each row of the hub opens its page and leads back, and the hub reads next to nothing', async ({ page, world }) => {
  await world.withoutTopUpHint('ada')
  await world.openHome(page, 'ada')
  await expect(text(page, 'Harbour Grill')).toBeVisible()
  await page.waitForTimeout(1000)
  await world.control('DELETE', '/requests')
  await press(page, 'Profile')
  await expect(text(page, '0 passkeys')).toBeVisible()
  const own = ['/passkeys', '/referral/me/roles']
  const ofHub = async () => (await reads(world)).filter((path) => /passkeys|referral|users|kyc/.test(path))
  expect((await ofHub()).sort()).toEqual(own)

  for (const [name, address] of [
    [/^Account/, '/profile/account'],
    ['QR Code', '/profile/qr'],
    [/^Backup Access/, '/profile/backup-access'],
    [/^FAQ/, '/profile/faq'],
    [/^Learning Center/, '/profile/learning-center'],
    [/^Contact Us/, '/profile/contact'],
    [/^Legal/, '/profile/legal'],
  ] as const) {
    await press(page, name)
    await expect(page).toHaveURL(address)
    if (name === 'QR Code') await press(page, 'Allow')
    await page.waitForTimeout(500)
    await button(page, /^(Back|Close)$/)
      .first()
      .click()
    await expect(page).toHaveURL('/profile')
  }
  await press(page, 'Close')
  await expect(page).toHaveURL('/')
  await world.control('DELETE', '/requests')
  await press(page, 'Profile')
  await expect(text(page, '0 passkeys')).toBeVisible()
  expect(await ofHub()).toEqual([])
})

test('a page of the profile that was opened by its address leads back to the hub', async ({ page, world }) => {
  await world.openHome(page, 'ada')
  await page.goto('/profile/account/email')
  await unlock(page)
  await press(page, 'Back')
  await expect(page).toHaveURL('/profile')
  // Both are switched off.
  for (const name of ['phone', 'ulvera-tag']) {
    await page.goto(`/profile/account/${name}`)
    await unlock(page)
    await expect(page).toHaveURL('/profile/account')
  }
})

test('language and currency follow at once, and stay after a reload', async ({ page, world }) => {
  await openHub(page, world, 'nikos')
  await expect(button(page, /^Main Currency.*EUR/)).toBeVisible()
  await press(page, /^Language/)
  await press(page, /^Ελληνικά/)
  await expect(button(page, /^Γλώσσα.*EL/)).toBeVisible()
  await press(page, /^Κύριο νόμισμα/)
  await press(page, /USD/)
  await expect(button(page, /^Κύριο νόμισμα.*USD/)).toBeVisible()
  await page.waitForTimeout(500)
  await page.reload()
  await unlock(page)
  await expect(button(page, /^Κύριο νόμισμα.*USD/)).toBeVisible()
  await press(page, 'Κλείσιμο')
  await expect(page.getByText(/\$/).first()).toBeVisible()
  await expect(page.getByText(/€/)).toBeHidden()
})

const PICTURE = {
  name: 'me.png',
  mimeType: 'image/png',
  buffer: Buffer.from('iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==', 'base64'),
}

test('a new picture shows on home too, and a camera that was refused for good leads to the settings', async ({ page, world }) => {
  const pictureOf = async () => (await world.control<{ me: { avatarUrl: string | null } }>('GET', '/people/ada')).me.avatarUrl
  await openHub(page, world, 'ada')
  await play(page, 'pictures', { camera: 'granted', gallery: 'granted' })
  let before = await pictureOf()
  for (const way of ['Take a photo', 'Select from gallery']) {
    await press(page, 'Change avatar')
    const chooser = page.waitForEvent('filechooser')
    await press(page, way)
    await (await chooser).setFiles(PICTURE)
    await expect.poll(pictureOf).not.toBe(before)
    before = await pictureOf()
    await expect(button(page, 'Change avatar').locator(`img[src="${before}"]`)).toBeVisible()
  }
  await press(page, 'Change avatar')
  await press(page, 'Delete')
  await expect(button(page, 'Change avatar')).toHaveText('AB')

  await play(page, 'pictures', { camera: 'refused' })
  await press(page, 'Change avatar')
  await press(page, 'Take a photo')
  await press(page, 'Open settings')
  await expect.poll(() => played(page, 'linksOut', 'opened')).toEqual(['settings'])
  await press(page, 'Close')
  await expect(button(page, 'Profile')).toHaveText('AB')
})

test('whether others find somebody ends where the backend stands', async ({ page, world }) => {
  const isFound = async () => (await world.control<{ me: { isSearchable?: boolean } }>('GET', '/people/hana')).me.isSearchable
  await openHub(page, world, 'hana')
  const control = page.getByRole('switch', { name: 'Discoverable in search' })
  await expect(control).not.toBeChecked()
  await control.click()
  await expect(control).toBeChecked()
  await expect.poll(isFound).toBe(true)

  await world.control('POST', '/rules', { method: 'PATCH', path: '/users/me', times: 2, status: 500, delayMs: 400 })
  await control.click()
  await control.click()
  await page.waitForTimeout(1500)
  await expect(control).toBeChecked()
  expect(await isFound()).toBe(true)
})

test('a first address is added with the code from its mailbox, after a wrong one', async ({ page, world }) => {
  await openHub(page, world, 'iris')
  await openAccount(page)
  await press(page, /^Email/)
  await expect(text(page, 'Add email')).toBeVisible()
  await field(page, 'Email address').fill('Iris@New.example')
  await press(page, 'Continue')
  await page.getByLabel('One-time code').fill('000000')
  await press(page, 'Okay')
  // The service shows the new address a moment later.
  await world.control('PUT', '/auth', { credentialAfterRefreshes: 2 })
  const [mail] = await world.control<{ code: string }[]>('GET', '/mailbox?to=iris@new.example')
  await page.getByLabel('One-time code').fill(mail!.code)
  await press(page, 'Done')
  await expect(page).toHaveURL('/profile/account')
  await expect(button(page, 'Email iris@new.example')).toBeVisible()
})

test('a failed log-out can be tried again, and a closed account begins anew', async ({ page, world }) => {
  await openHub(page, world, 'bob')
  await openAccount(page)
  await world.control('PUT', '/auth', { logout: { fail: true, delayMs: 0 } })
  await press(page, 'Log Out')
  await expect(text(page, 'Could not sign out. Please try again.')).toBeVisible()
  await press(page, 'Done')
  await world.control('PUT', '/auth', { logout: { fail: false, delayMs: 0 } })
  await press(page, 'Log Out')
  await expect(button(page, 'Sign Up')).toBeVisible()

  await openHub(page, world, 'bob')
  await openAccount(page)
  await world.control('POST', '/rules', { method: 'DELETE', path: '/users/me', times: 1, status: 409, body: { message: 'No.' } })
  for (const last of [false, true]) {
    await press(page, /^Close Account/)
    await press(page, 'Close account')
    if (last) break
    await expect(text(page, 'Could not close the account. Please try again.')).toBeVisible()
    await press(page, 'Done')
  }
  await expect(button(page, 'Sign Up')).toBeVisible()
  await enterByMail(page, world, 'Sign Up', 'bob@ulvera.example')
  await expect(page).toHaveURL(/referral-code/)
})
