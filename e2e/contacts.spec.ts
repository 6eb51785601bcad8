import type { Page } from '@playwright/test'
import { button, field, press, text, unlock } from './person'
import { expect, test, type World } from './world'

const THEO = '/people/theo'

async function openRecipients(page: Page, world: World) {
  await world.withoutTopUpHint('ada')
  await world.openHome(page, 'ada')
  await press(page, 'Send')
  await expect(page).toHaveURL('/send/recipient')
}

/** The header has the same button, once the page has been scrolled. */
async function beginFriend(page: Page, tag: string) {
  await button(page, 'Add recipient').first().click()
  await press(page, /Ulvera user/)
  await expect(field(page, 'Exact @tag')).toBeFocused()
  await field(page, 'Exact @tag').fill(tag)
}

const savesOf = (world: World, kind: string) =>
  world
    .requestLog()
    .filter(({ method, path }) => method === 'POST' && path === `/contacts/${kind}`)
    .map(({ body }) => body)

test('a friend is added once, though the answer gets lost, and one step leads back to where they are', async ({ page, world }) => {
  await openRecipients(page, world)
  await beginFriend(page, '@nikos')
  // Lost on the way back: where the sandbox drops a connection, the browser asks again by itself.
  await page.route('**/contacts/friends', async (route) => void (await route.fetch(), await route.abort()), { times: 1 })
  await button(page, 'Add').dblclick()
  await expect(text(page, 'Nikos Pappas has been added to your friends')).toBeVisible()
  await button(page, 'Okay').dblclick()
  await expect(page).toHaveURL('/send/recipient')
  await press(page, 'Friends')
  await expect(text(page, 'Nikos Pappas')).toBeVisible()
  expect(savesOf(world, 'friends')).toHaveLength(1)

  await beginFriend(page, 'nikos')
  await expect(text(page, 'No Ulvera user found')).toBeVisible()
})

test('a scanned address is checked, named and saved', async ({ page, world }) => {
  const { me } = await world.control<{ me: { solanaAddress: string } }>('GET', THEO)
  await world.openHome(page, 'ada')
  await page.goto(`/send/add-wallet-recipient?address=${me.solanaAddress}`)
  await unlock(page)
  await field(page, 'Name').fill(' Theo’s savings ')
  await field(page, 'Wallet address').fill('theo')
  await expect(text(page, 'This is not a valid Solana wallet address')).toBeVisible()
  await expect(button(page, 'Add')).toBeDisabled()
  await field(page, 'Wallet address').fill(me.solanaAddress)
  await button(page, 'Add').dblclick()
  await expect(text(page, 'Theo’s savings has been added to your recipients')).toBeVisible()
  // An alert that still comes in hears nothing.
  await expect(async () => {
    await page.keyboard.press('Escape')
    await expect(page).toHaveURL('/', { timeout: 2000 })
  }).toPass()
  expect(savesOf(world, 'wallets')).toEqual([{ label: 'Theo’s savings', solanaAddress: me.solanaAddress }])
})

test('a card that is typed in leaves no trace behind', async ({ page, world }) => {
  const written: string[] = []
  page.on('console', (message) => written.push(message.text()))
  await world.openHome(page, 'ada')
  await page.goto('/send/add-card-recipient')
  await unlock(page)
  await field(page, 'Card number').pressSequentially('4242424242424242')
  await field(page, 'Expiry date').pressSequentially('1139')
  await field(page, 'CVV').fill('987')
  await press(page, 'Continue')
  await expect(page).toHaveURL('/send/amount')
  const stored = await page.evaluate(() => JSON.stringify([{ ...localStorage }, { ...sessionStorage }, history.state]))
  expect([...written, stored].filter((text) => /4242.?4242|11.?39|"987"/.test(text))).toEqual([])

  await page.goBack()
  for (const name of ['Card number', 'Expiry date', 'CVV']) await expect(field(page, name)).toHaveValue('')
  await expect(button(page, 'Continue')).toBeDisabled()
})
