import { expect, test } from './world'

test.use({ viewport: { width: 1280, height: 800 } })

test('whoever signs up finds both codes beside the app, and narrowing the window leaves the app whole', async ({ page }) => {
  await page.goto('/')
  const app = page.frameLocator('iframe')
  await app.getByRole('button', { name: 'Sign Up' }).click()
  await app.getByPlaceholder('name@example.com').fill('john@new.example')
  await app.getByRole('button', { name: 'Continue', exact: true }).click()
  await expect(page.getByText('For john@new.example')).toBeVisible()
  await app.getByLabel('One-time code').fill(await page.getByLabel('One-time code').innerText())
  await app.getByRole('button', { name: 'I have an access code' }).click()
  await app.getByPlaceholder('e.g. ABCDEF12').fill(await page.getByLabel('Access code').innerText())
  await expect(app.getByText('Code recognized')).toBeVisible()

  await page.setViewportSize({ width: 360, height: 640 })
  await expect(app.getByText('Code recognized')).toBeInViewport({ ratio: 1 })
  expect(await page.locator('iframe').boundingBox()).toEqual({ x: 0, y: 0, width: 360, height: 640 })
})

test('a fresh page tells of a typing error, and begins anew once it is mended', async ({ page }) => {
  await page.route('**/entry-*.js', (route) => route.fulfill({ status: 500, json: { message: 'Unexpected token' } }))
  await page.goto('/')
  const app = page.frameLocator('iframe')
  await expect(app.getByText('Unexpected token')).toBeVisible()
  await page.unrouteAll()
  await expect(app.getByRole('button', { name: 'Sign Up' })).toBeVisible()
})
