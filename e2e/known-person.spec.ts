import { button, enterByMail, lockScreen, press, typePasscode } from './person'
import { expect, test } from './world'

test('a known person needs a passcode on a new device, and none of the other steps; next time only the lock', async ({ page, world }) => {
  const logIn = () => enterByMail(page, world, 'Log In', 'ada@ulvera.example')
  const home = button(page, 'Portfolio')

  await page.goto('/')
  await logIn()
  await expect(page).toHaveURL('/passcode')
  // Beneath it there is only the sign-in.
  await expect(button(page, 'Back')).toBeHidden()
  await page.goBack()
  await expect(page.getByText('Create passcode')).toBeVisible()
  await typePasscode(page, '123456123456')
  await press(page, 'Enable Face ID')
  await press(page, 'Cancel')
  // Her passcode is stored, and still home waits for her answer.
  await expect(page.getByText('Not now')).toBeVisible()
  await expect(page).toHaveURL('/passcode')
  await press(page, 'Not now')
  await expect(home).toBeVisible()
  await expect(lockScreen(page)).toBeHidden()

  await world.control('PUT', '/auth', { revoke: true })
  await page.reload()
  await logIn()
  await expect(lockScreen(page)).toBeVisible()
  await typePasscode(page, '123456')
  await expect(home).toBeVisible()
})

test('opened in a lift, the app finds its person by itself once the line is back', async ({ page, world }) => {
  await world.openHome(page, 'ada')
  await world.control('PUT', '/auth', { load: 'failed-once' })
  await page.goto('/')
  await expect(lockScreen(page)).toBeVisible({ timeout: 20_000 })
})
