import type { Page } from '@playwright/test'
import { button, field, press, text } from './person'
import { expect, play, test } from './world'

const WALLET = 'So11111111111111111111111111111111111111112'

type Scanner = { isOn: boolean; torch: boolean }
const scanner = (page: Page) => page.evaluate(() => ({ ...(window as unknown as { device: { scanner?: Scanner } }).device.scanner }))

async function scan(page: Page, code: string) {
  await expect.poll(() => scanner(page)).toMatchObject({ isOn: true })
  await play(page, 'scanner', { sees: code })
}

test.beforeEach(({ world }) => world.withoutTopUpHint('ada'))

test('a scanned pay link opens the search, and Back leads to where the scanner was opened', async ({ page, world, baseURL }) => {
  await world.openHome(page, 'ada')
  for (const opener of ['/', '/profile']) {
    if (opener === '/') await press(page, 'Scan QR code')
    else {
      await press(page, 'Profile')
      await press(page, 'QR Code')
    }
    await expect(page).toHaveURL('/profile/qr')
    if (opener === '/') await press(page, 'Allow')
    await scan(page, `${baseURL}/pay/bob_2`)
    await expect(page).toHaveURL('/send/search?q=bob_2')
    await expect(text(page, 'Bob Finch').last()).toBeVisible()
    await page.goBack()
    await expect(page).toHaveURL(opener)
  }
  await page.goBack()
  await expect(page).toHaveURL('/')
})

test('a form that waits for a code keeps what was typed in it', async ({ page, world }) => {
  await world.openHome(page, 'ada')
  await press(page, 'Send')
  await play(page, 'linksIn', { open: '/send/add-wallet-recipient' })
  await field(page, 'Name').fill('Savings')
  await press(page, 'Scan QR code')
  await press(page, 'Allow')
  await scan(page, WALLET)
  await expect(field(page, 'Wallet address')).toHaveValue(WALLET)
  await expect(field(page, 'Name')).toHaveValue('Savings')
  // Each scan counts, and brings what the code says.
  for (const code of [WALLET, 'x%20y']) {
    await field(page, 'Wallet address').fill('So1')
    await press(page, 'Scan QR code')
    await scan(page, code)
    await expect(field(page, 'Wallet address')).toHaveValue(code)
  }
  await page.goBack()
  await expect(page).toHaveURL('/send/recipient')
})

test('the camera runs only while it is seen, and the torch stays chosen', async ({ page, world }) => {
  await world.openHome(page, 'ada')
  await press(page, 'Scan QR code')
  await press(page, 'Allow')
  const camera = () => scanner(page)
  await press(page, 'Flash')
  await expect.poll(camera).toMatchObject({ isOn: true, torch: true })
  await press(page, 'Receive')
  await expect.poll(camera).toMatchObject({ isOn: false, torch: false })
  await expect(text(page, '@ada')).toBeVisible()
  await press(page, 'Send')
  await expect.poll(camera).toMatchObject({ isOn: true, torch: true })
  await play(page, 'linksIn', { open: '/activity' })
  await expect.poll(camera).toMatchObject({ isOn: false })
})

test('a swipe of 50 points changes the tab, and a shorter one does not', async ({ page, world }) => {
  await world.openHome(page, 'ada')
  await press(page, 'Scan QR code')
  await press(page, 'Allow')
  const swipe = async (points: number) => {
    await page.waitForTimeout(400)
    await page.mouse.move(200, 450)
    await page.mouse.down()
    await page.mouse.move(200 + points, 450, { steps: 8 })
    await page.mouse.up()
    await page.waitForTimeout(400)
    return (await scanner(page)).isOn
  }
  const outcomes = []
  for (const points of [-49, -50, 49, 50]) outcomes.push(await swipe(points))
  expect(outcomes).toEqual([true, false, false, true])
})

test('a passkey whose removal lost its answer is gone, and a new one is told as such', async ({ page, world }) => {
  await world.openHome(page, 'pia')
  await play(page, 'linksIn', { open: '/profile/backup-access' })
  await world.control('POST', '/rules', { method: 'DELETE', path: '*passkeys*', carryOut: true, drop: true, times: 0 })
  await press(page, 'Passkey')
  await press(page, 'Remove passkey')
  await expect(text(page, 'Passkey has been deleted')).toBeVisible()
  await press(page, 'Done')
  await expect(button(page, 'Passkey')).toBeHidden()

  await world.control('PUT', '/prompts', { passkey: 'cancel' })
  await press(page, 'Add Passkey')
  await page.waitForTimeout(1000)
  await expect(page.getByRole('alert')).toBeHidden()
  await world.control('PUT', '/prompts', { passkey: 'success' })
  await press(page, 'Add Passkey')
  await expect(text(page, 'Passkey has been added')).toBeVisible()
  await press(page, 'Done')
  await expect(page.getByText('This device already has a passkey')).toBeVisible()
})
