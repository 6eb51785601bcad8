import jsQR from 'jsqr'
import type { Page } from '@playwright/test'
import { PNG } from 'pngjs'
import { button, copied, field, lockAndUnlock, press, shared, text, unlock } from './person'
import { operate } from './phone'
import { expect, test, type World } from './world'

async function openDrawer(page: Page, world: World, person = 'ada') {
  await world.withoutTopUpHint('ada')
  await world.openHome(page, person)
  await press(page, 'Deposit')
  await expect(text(page, 'Choose currency or asset to deposit')).toBeVisible()
}

async function toAddress(page: Page, asset: RegExp) {
  await press(page, asset)
  await press(page, /^Crypto Address/)
  await press(page, 'I understand')
}

const addressOf = async (world: World, person: string) => (await world.control<{ wallet: { address: string } }>('GET', `/people/${person}`)).wallet.address

/** A phone reads it from the code on the page, once that stands still. */
const expectScanned = (page: Page, value: string) =>
  expect(async () => {
    const { x, y, width, height } = (await page.locator('svg[width="197"]').last().boundingBox({ timeout: 1000 }))!
    const { data, ...size } = PNG.sync.read(await page.screenshot({ clip: { x: x - 16, y: y - 8, width: width + 32, height: height + 16 } }))
    expect(jsQR(new Uint8ClampedArray(data), size.width, size.height)?.data).toBe(value)
  }).toPass({ timeout: 15_000 })

test('gold comes to the address that the code shows, and that is copied and shared', async ({ page, world, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await openDrawer(page, world)
  await press(page, 'Precious Metals')
  await toAddress(page, /^Gold/)
  await expect(text(page, 'Receive Gold').last()).toBeVisible()

  const address = await addressOf(world, 'ada')
  await expectScanned(page, address)
  await press(page, 'Copy address')
  await expect(text(page, 'Copied')).toBeVisible()
  expect(await copied(page)).toBe(address)
  await press(page, 'Share')
  expect(await shared(page)).toEqual([
    `Asset: GOLD\nNetwork: Solana\nAddress: ${address}\nTransfer only the selected asset on the specified network to this address. Other tokens will be lost.`,
  ])
})

test('without a wallet there is nothing to scan, copy or share, until it comes', async ({ page, world }) => {
  await openDrawer(page, world, 'noa')
  await toAddress(page, /^Euro/)
  await expect(text(page, '-')).toBeVisible()
  await expect(page.locator('svg[width="197"]')).toHaveCount(0)
  await expect(button(page, 'Copy address')).toBeDisabled()
  await expect(button(page, 'Share')).toBeDisabled()
})

test('an address waits for wallet and tokens, and goes when its token cannot be known', async ({ page, world }) => {
  await world.control('PUT', '/delays', { '/wallets': 6000, '/tokens': 6000 })
  await openDrawer(page, world)
  await toAddress(page, /^United States Dollar/)
  await expect(text(page, 'Receive USDC').last()).toBeVisible({ timeout: 10_000 })
  await expectScanned(page, await addressOf(world, 'ada'))

  await world.control('PUT', '/delays', {})
  await world.control('POST', '/rules', { path: '/tokens', status: 500, times: 0 })
  await page.reload()
  await press(page, 'Recognise me')
  await press(page, 'Deposit')
  await toAddress(page, /^United States Dollar/)
  await expect(text(page, 'Deposit USD').last()).toBeVisible()
})

test('the pay link is shared from its code', async ({ page, world, baseURL }) => {
  await openDrawer(page, world)
  await press(page, /^Euro/)
  await press(page, /^QR Code/)
  await press(page, 'Share link')
  expect(await shared(page)).toEqual([`Pay me on Ulvera: ${baseURL}/pay/ada`])
})

test('whichever way the drawer is left, it begins anew; a lock only hides it', async ({ page, world }) => {
  await openDrawer(page, world)
  const dragDown = async () => {
    await page.mouse.move(195, 110)
    await page.mouse.down()
    await page.mouse.move(195, 800, { steps: 12 })
    await page.mouse.up()
  }
  const phonesBack = () => operate(page, 'backButton', 'press')
  for (const leave of [() => press(page, 'Close'), () => page.mouse.click(195, 20), dragDown, () => page.keyboard.press('Escape'), phonesBack]) {
    await press(page, /^Euro/)
    await expect(text(page, 'Deposit EUR').last()).toBeVisible()
    await page.waitForTimeout(500)
    await leave()
    await expect(text(page, 'Deposit EUR')).toHaveCount(0)
    await expect(page).toHaveURL('/')
    await press(page, 'Deposit')
    await expect(text(page, 'Choose currency or asset to deposit')).toBeVisible()
    await page.waitForTimeout(500)
  }

  await press(page, /^Euro/)
  await lockAndUnlock(page)
  await expect(text(page, 'Deposit EUR').last()).toBeVisible()
})

test('by Apple Pay, an amount keeps its digits in the other unit, and "Okay" leads home', async ({ page, world }) => {
  await world.openHome(page, 'nikos')
  await expect(button(page, 'Deposit')).toBeVisible()
  const goTo = async (path: string) => {
    await page.goto(path)
    await unlock(page)
  }
  await goTo('/deposit/crypto/sol/apple-pay')
  await expect(text(page, 'Buy SOL')).toBeVisible()
  await field(page, 'SOL').pressSequentially('1234,56789')
  await expect(field(page, 'SOL')).toHaveValue('1.234,56789')
  await press(page, 'Switch amount currency')
  await expect(field(page, '€')).toHaveValue('1.234,56789')
  await field(page, '€').press('End')
  await field(page, '€').press('5')
  await expect(field(page, '€')).toHaveValue('1.234,56789')
  await field(page, '€').press('Backspace')
  await expect(field(page, '€')).toHaveValue('1.234,56')

  await goTo('/deposit/fiat/eur/apple-pay')
  await press(page, '50 €')
  await page.waitForTimeout(500)
  await press(page, 'Pay')
  await expect(text(page, '50,00 €')).toBeVisible()
  await page.waitForTimeout(500)
  await press(page, 'Okay')
  await expect(page).toHaveURL('/')

  await goTo('/deposit/fiat/yen/apple-pay')
  await expect(page).not.toHaveURL(/deposit/)
  await expect(button(page, 'Deposit')).toBeVisible()
})

test('a card is named and deleted, and nothing of it is kept', async ({ page, world }) => {
  await world.openHome(page, 'nikos')
  await page.goto('/deposit/crypto/sol/add-card')
  await unlock(page)
  await field(page, 'Card number').fill('5555555555554444')
  await field(page, 'Expiry date').fill('1230')
  await field(page, 'CVV').fill('123')
  await press(page, 'Continue')
  await press(page, '•••• 4444')
  await press(page, 'Change name')
  await field(page, 'Name').fill('Holiday')
  await press(page, 'Save')
  await expect(button(page, 'Holiday')).toBeAttached()
  await press(page, 'Delete card')
  await press(page, 'Delete card')
  await expect(page).toHaveURL('/deposit/crypto/sol/add-card')
  await expect(field(page, 'Card number')).toHaveValue('')
})
