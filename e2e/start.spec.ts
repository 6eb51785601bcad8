import { expect, test } from './world'

test('the app shows its name', async ({ page, world }) => {
  await page.goto('/')
  await expect(page.getByText('Ulvera').first()).toBeVisible()
  expect(world.apiUrl).toContain('localhost')
})
