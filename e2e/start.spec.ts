import { lockScreen } from './person'
import { expect, test } from './world'

test('signed out, the logo gives way to the welcome page, and no page behind the sign-in opens', async ({ page }) => {
  await page.goto('/')
  await expect(page.getByTestId('animation')).toBeVisible()
  await expect(page.getByTestId('animation')).toBeHidden()
  for (const address of ['/send/search?q=bob', '/pay/bob', '/earn', '/nowhere']) {
    await page.goto(address)
    await expect(page).toHaveURL('/')
  }
  await expect(lockScreen(page)).toBeHidden()
})
