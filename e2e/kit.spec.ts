import type { Locator, Page } from '@playwright/test'
import { button } from './person'
import { expect, play, test } from './world'

const raiseKeyboard = (page: Page, height: number) => play(page, 'keyboard', { height })
const frame = async (element: Locator) => {
  const box = (await element.boundingBox())!
  return { ...box, bottom: box.y + box.height }
}

test('a button takes taps, Enter and Space, but no finger that slides off', async ({ page }) => {
  await page.goto('/gallery?page=buttons')
  const send = button(page, 'Send').first()
  const presses = async (count: number) => {
    await expect(page.getByText(`${count} presses`)).toBeVisible()
    // The guard lets the next press through.
    await page.waitForTimeout(450)
  }
  await send.dblclick()
  await presses(1)
  await send.focus()
  await page.keyboard.press('Enter')
  await presses(2)
  await page.keyboard.press('Space')
  await presses(3)

  const { x, y } = await frame(send)
  await page.mouse.move(x + 10, y + 10)
  await page.mouse.down()
  await expect(send).toHaveCSS('background-color', 'rgb(232, 232, 232)')
  await page.mouse.move(x + 40, y + 10)
  await page.mouse.up()
  await expect(send).toHaveCSS('background-color', 'rgb(255, 255, 255)')
  await presses(3)
})

test('a form keeps the focused field above the keyboard and its floating footer', async ({ page }) => {
  await page.goto('/gallery?page=form')
  await page.getByLabel('First name').focus()
  await raiseKeyboard(page, 300)
  const footer = page.getByText('Keyboard shown, 300 high')
  for (const name of ['Last name', 'Street', 'House number', 'Postcode', 'City', 'Region']) {
    await page.keyboard.press('Enter')
    await expect(page.getByLabel(name)).toBeFocused()
    await expect.poll(async () => (await frame(page.getByLabel(name))).bottom).toBeLessThanOrEqual((await frame(footer)).y)
  }
  await button(page, 'Close the keyboard').first().click()
  await expect(page.getByText('Keyboard hidden')).toBeVisible()
})

test('a toast at the bottom stands just above the keyboard', async ({ page }) => {
  await page.goto('/gallery?page=toasts')
  await raiseKeyboard(page, 300)
  await page.getByPlaceholder('A field').focus()
  // A finger would close the keyboard.
  await button(page, 'Error').last().dispatchEvent('click')
  const text = await frame(page.getByText('Something went wrong'))
  // 12 below the pill, and half of what the pill is higher than its text.
  expect(text.bottom).toBe(844 - 300 - 12 - (48 - text.height) / 2)
})
