import type { Page } from '@playwright/test'
import { button, lockScreen, press, typePasscode, unlock } from './person'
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
