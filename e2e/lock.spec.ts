import type { Page } from '@playwright/test'
import { expect, test } from './world'

type Device = { app: { state: string }; biometrics: { enrolled: boolean }; linksIn: { open: string } }

const set = (page: Page, change: (device: Device) => void) =>
  page.evaluate(`(${change.toString()})(window.device)`)
const lockScreen = (page: Page) => page.getByText('Enter passcode')
const key = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const type = async (page: Page, passcode: string) => {
  for (const digit of passcode) await key(page, digit).click()
}
const leave = async (page: Page) => {
  // Right after a touch the app stays open.
  await page.waitForTimeout(1600)
  await set(page, (device) => void (device.app.state = 'background'))
}

test('who is signed in unlocks by passcode, and finds the page that they left behind the next lock', async ({ page, world }) => {
  await world.signIn(page, 'ada')
  await key(page, 'Use passcode').click()
  await type(page, '111111')
  await expect(page.getByRole('alert')).toHaveText('Incorrect passcode. Please try again.')
  await expect(key(page, 'Home')).toBeHidden()
  await type(page, '123456')
  await expect(lockScreen(page)).toBeHidden()
  await expect(key(page, 'Home')).toBeVisible()

  await set(page, (device) => void (device.linksIn.open = 'ulvera://pay/Bob_2'))
  await expect(page).toHaveURL('/send/search?q=Bob_2')
  await expect(key(page, 'Home')).toBeHidden()
  await leave(page)
  await expect(lockScreen(page)).toBeVisible()
  await expect(key(page, 'Use passcode')).toBeHidden()
  await set(page, (device) => void (device.app.state = 'active'))
  await key(page, 'Recognise me').click()
  await expect(lockScreen(page)).toBeHidden()
  await expect(page).toHaveURL('/send/search?q=Bob_2')
  await page.goBack()
  await expect(key(page, 'Home')).toBeVisible()
})

test('without an enrolled face the biometric key goes at its first press, and stays away', async ({ page, world }) => {
  await world.openHome(page, 'ada')
  await leave(page)
  await set(page, (device) => void (device.app.state = 'active'))
  await key(page, 'Use passcode').click()
  await set(page, (device) => void (device.biometrics.enrolled = false))
  await key(page, 'Biometric unlock').click()
  await expect(key(page, 'Biometric unlock')).toBeHidden()
  await type(page, '123456')
  await expect(lockScreen(page)).toBeHidden()
  await set(page, (device) => void (device.biometrics.enrolled = true))
  await leave(page)
  await set(page, (device) => void (device.app.state = 'active'))
  await expect(key(page, '1')).toBeVisible()
  await expect(key(page, 'Biometric unlock')).toBeHidden()
})
