import { button, field, press, text } from './person'
import { expect, test } from './world'

test('a refused limit says so and changes nothing, a lock that fails is no lock, and a closed card is gone for good', async ({ page, world }) => {
  await world.withoutTopUpHint('ada')
  const refuse = (message: string) => world.control('POST', '/rules', { method: 'PATCH', path: '/cards/*', status: 422, delayMs: 2000, body: { message } })
  await world.openHome(page, 'ada')
  await press(page, /Ulvera card ••4821/)
  await press(page, /^Settings/)
  await press(page, /^Spending Limit/)
  await expect(text(page, 'Monthly limit: $500')).toBeVisible()

  await press(page, 'Change limit')
  await field(page, '$').fill('0.00')
  await expect(button(page, 'Set a limit')).toBeDisabled()
  await refuse('This limit is too low.')
  await field(page, '$').fill('12.5')
  await press(page, 'Set a limit')
  await expect(text(page, 'Monthly limit: $12.50')).toBeVisible()
  await expect(text(page, 'This limit is too low.')).toBeVisible()
  await expect(text(page, 'Monthly limit: $500')).toBeVisible()

  await page.goBack()
  await press(page, /^Close Card/)
  await refuse('Not now.')
  await press(page, 'Lock Card')
  // Meanwhile the card counts as locked, and its sheet stays as it was.
  await expect(button(page, 'Close Card').last()).toBeDisabled()
  await expect(text(page, 'You can temporarily block your ••4821 card and unblock it later')).toBeVisible()
  await expect(text(page, 'Not now.')).toBeVisible()
  await expect(button(page, 'Lock Card')).toHaveCount(0)
  await expect(text(page, 'Your card has been locked, you can unlock it at any time')).toHaveCount(0)

  await press(page, /^Close Card/)
  await button(page, 'Close Card').last().click()
  await expect(text(page, 'Your card has been closed')).toBeVisible()
  await press(page, 'Okay')
  await expect(page).toHaveURL('/')
  await expect(button(page, /Ulvera card ••4821/)).toHaveCount(0)
})
