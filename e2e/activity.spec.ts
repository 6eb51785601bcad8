import type { Page } from '@playwright/test'
import { expect, test } from './world'

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })
const text = (page: Page, shown: string) => page.getByText(shown, { exact: true }).last()

/** Opened by its address, a page stands behind the lock. */
async function openPage(page: Page, address: string) {
  await page.goto(address)
  await button(page, 'Recognise me').click()
  await expect(page.getByText('Enter passcode')).toBeHidden()
}

test('the list can be narrowed to an asset and widened again, and what was not applied is forgotten', async ({ page, world }) => {
  const exchange = button(page, /USD → SOL/).last()
  const cardPayment = button(page, /Harbour Grill/).last()
  const cashOut = button(page, /Cash out/).last()
  const tap = (name: string) => page.getByRole('button', { name, exact: true }).last().click()
  const search = page.getByRole('textbox', { name: 'Search assets...' })

  await world.control('PATCH', '/people/ada', { me: { featureFlags: { isCardTopUpShow: false } } })
  await world.openHome(page, 'ada')
  await tap('All')
  await expect(cardPayment).toBeVisible()
  await expect(cashOut).toBeVisible()

  await button(page, 'Showing All assets').click()
  await search.fill(' EU ')
  await expect(button(page, /Euro/)).toBeVisible()
  await expect(button(page, /US Dollar/)).toBeHidden()
  await tap('Crypto')
  await expect(text(page, 'No results')).toBeVisible()
  await expect(button(page, 'Clear')).toHaveCount(1)
  await tap('Fiat')
  await tap('Clear')
  await tap('Close')
  await expect(search).toBeHidden()

  await button(page, 'Showing All assets').click()
  await expect(search).toHaveValue('')
  for (const tab of ['Fiat', 'Crypto', 'Precious Metals']) {
    await tap(tab)
    await tap('Clear')
  }
  await expect(button(page, 'Apply')).toBeDisabled()
  await tap('Crypto')
  await button(page, /Solana/).click()
  await tap('Apply')
  await expect(button(page, 'Showing Solana')).toBeVisible()
  await expect(exchange).toBeVisible()
  await expect(cardPayment).toBeHidden()
  await expect(cashOut).toBeHidden()

  await button(page, 'Showing Solana').click()
  for (const tab of ['Fiat', 'Precious Metals']) {
    await tap(tab)
    await tap('Select all')
  }
  await tap('Crypto')
  await tap('Clear')
  await tap('Select all')
  await tap('Apply')
  await expect(button(page, 'Showing All assets')).toBeVisible()
  await expect(cardPayment).toBeVisible()
})

test('opened by its address, a movement shows its details over the list, which has home beneath it', async ({ page, world }) => {
  const move = (fields: object) => world.control<{ id: string }[]>('POST', '/movements', { person: 'nikos', type: 'deposit', token: 'USDC', ...fields })
  const [deposit] = await move({ amount: '108' })
  await move({ amount: '5', createdAt: 'one fine day' })
  await world.control('POST', '/rules', { method: 'GET', path: '/portfolio/history', times: 1, delayMs: 3000 })
  await world.openHome(page, 'nikos')
  await openPage(page, `/activity/${deposit!.id}`)
  await expect(text(page, 'Successful')).toBeVisible()
  await button(page, 'Close').last().click()
  await expect(text(page, 'Successful')).toBeHidden()
  await expect(button(page, /Deposit.*100 €/).last()).toBeVisible()

  await move({ amount: '216', status: 'pending' })
  await expect(button(page, /Deposit Pending.*200 €/).last()).toBeInViewport({ timeout: 15_000 })

  await openPage(page, '/activity')
  await page.reload()
  await button(page, 'Recognise me').click()
  await button(page, 'Back').last().click()
  await expect(page).toHaveURL('/')
  await expect(text(page, 'Total balance')).toBeVisible()
})

test('ten thousand movements scroll by with few of them drawn', async ({ page, world }) => {
  await world.control('POST', '/movements/many', { person: 'nikos' })
  await world.openHome(page, 'nikos')
  await page.getByRole('button', { name: 'All', exact: true }).click()
  await expect(button(page, 'Showing All assets')).toBeVisible()
  await page.mouse.move(195, 500)
  let most = 0
  for (let turn = 0; turn < 40; turn++) {
    await page.mouse.wheel(0, 2500)
    most = Math.max(most, await page.getByRole('button').count())
  }
  expect(most).toBeGreaterThan(8)
  expect(most).toBeLessThan(100)
  await page.getByRole('button').nth(Math.floor(most / 2)).click()
  await expect(button(page, /Support/)).toBeVisible()
})
