/*
 * Checks the very first start without a session: the logo, the way to the welcome page and the
 * texts of another language. Requests for the text files are held or refused in the browser, so
 * both late and absent texts can be tried.
 */
import { lockScreen } from './person'
import { expect, test } from './world'

test.use({ hasLogo: true })

test('signed out, the logo gives way to the welcome page, and no page behind the sign-in opens', async ({ page }) => {
  await page.goto('/')
  await expect(page.getByTestId('animation')).toBeVisible()
  await expect(page.getByTestId('animation')).toBeHidden()
  // Later than this, a session of the first minute would count as one of an earlier installation, and end.
  await expect.poll(() => page.evaluate(() => localStorage.getItem('documents/install-marker'))).not.toBeNull()
  // The addresses include one with a lone percent sign, which is no valid encoding and must lead
  // to the welcome page like the rest.
  for (const address of ['/send/search?q=bob', '/pay/bob', '/pay/100%', '/earn', '/nowhere']) {
    await page.goto(address)
    await expect(page).toHaveURL('/')
  }
  await expect(lockScreen(page)).toBeHidden()
})

test.describe('in Greek', () => {
  test.use({ locale: 'el-GR' })
  const texts = '**/js/web/index-*.js'

  test('the start waits for the texts, and writes nothing in English before', async ({ page }) => {
    let send = () => {}
    const late = new Promise<void>((resolve) => (send = resolve))
    // The request is held until send is called, which keeps the app waiting for its texts as long
    // as the test wants.
    await page.route(texts, (route) => late.then(() => route.continue()))
    await page.goto('/')
    await expect(page.getByTestId('animation')).toBeVisible()
    // A count of 0 would pass at once, so the app gets half a second in which it could wrongly
    // write a heading.
    await page.waitForTimeout(500)
    await expect(page.locator('h1')).toHaveCount(0)
    send()
    await expect(page.getByRole('button', { name: 'Σύνδεση' })).toBeVisible()
  })

  test('English stands in where the texts cannot be had', async ({ page }) => {
    await page.route(texts, (route) => route.abort())
    await page.goto('/')
    await expect(page.getByRole('button', { name: 'Log In' })).toBeVisible()
  })
})
