import { operate } from './phone'
import { expect, test } from './world'

test('an outside page is dark before its first script, and starts again each time its process dies', async ({ page }) => {
  await page.goto('/gallery?page=web pages')
  const shown = page.frameLocator('iframe')
  const START = 'at its first script: dark, marked'
  const heard = page.getByText(START)
  await expect(heard).toHaveText(START)
  for (const deaths of [1, 2]) {
    await operate(page, 'webPage', 'endProcess')
    await expect(heard).toHaveText([START, ...Array(deaths).fill(`the page has died\n${START}`)].join('\n'))
    await expect(shown.getByRole('heading')).toHaveCSS('color', 'rgb(255, 255, 255)')
  }

  await shown.getByRole('link').click()
  await expect(page.getByText('kept from https://example.org/done')).toBeVisible()
  await expect(shown.getByRole('heading')).toBeVisible()
})
