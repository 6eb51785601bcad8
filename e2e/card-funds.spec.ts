import type { Page } from '@playwright/test'
import { button, expectSoon, press, text, unlock } from './person'
import { expect, test, type World } from './world'

/** Ada's card is in front, and she types how much to move. */
async function openFunds(page: Page, world: World, way: 'Add Funds' | 'Remove Funds', amount: string) {
  await world.withoutTopUpHint('ada')
  await world.openHome(page, 'ada')
  await typeFunds(page, way, amount)
}

async function typeFunds(page: Page, way: 'Add Funds' | 'Remove Funds', amount: string) {
  await press(page, /Ulvera card ••4821/)
  await press(page, way)
  await expect(page.getByRole('textbox').last()).toBeFocused()
  await page.keyboard.type(amount)
}

async function removeAsEuros(page: Page) {
  await press(page, /USD Balance/)
  await page.getByRole('radio', { name: /Euro/ }).last().click()
  await expect(page.getByText(/^Receiver gets/)).toBeVisible()
  await press(page, 'Remove')
}

type Money = { balances: Record<string, string>; collateral: { tokens: { symbol: string; balance: string }[] } }

/** Dollars and euros in the wallet, and the dollars behind the card. */
async function money(world: World): Promise<number[]> {
  const { balances, collateral } = await world.control<Money>('GET', '/people/ada')
  return [balances.USDC, balances.EURC, collateral.tokens[0]?.balance].map(Number)
}

const requests = (world: World, path: string) => world.requestLog().filter((request) => request.path.endsWith(path))

test('dollars go onto the card, which has them at once', async ({ page, world }) => {
  await page.clock.install()
  await openFunds(page, world, 'Add Funds', '20')
  await press(page, 'Add')
  await expect(text(page, 'You added')).toBeVisible({ timeout: 20_000 })
  await press(page, 'Okay')
  await expect(page).toHaveURL('/card/card-1')
  await expect(text(page, '$120.00')).toBeVisible()
  expect(await money(world)).toEqual([1230.5, 200, 140.5])
  // The backend counts it a little later, and then tells of it.
  await world.control('PUT', '/clock', { advanceMs: 20_000 })
  await expectSoon(page, button(page, /Spending Balance.*\$20/).first())
  await expect(text(page, '$120.00')).toBeVisible()
  for (const step of ['resolve', 'prepare', 'submit']) expect(requests(world, `/transfers/${step}`)).toHaveLength(1)
})

test('who waits for a new card to take money goes on to their own, and sees no address', async ({ page, world }) => {
  const { collateral } = await world.control<{ collateral: { depositAddress: string } }>('GET', '/people/ada')
  const set = (depositAddress: string | null) => world.control('PATCH', '/people/ada', { collateral: { depositAddress } })
  await set(null)
  await page.clock.install()
  await world.withoutTopUpHint('ada')
  await world.openHome(page, 'ada')
  await press(page, /Ulvera card ••4821/)
  await press(page, 'Add Funds')
  await expect(text(page, 'Almost ready')).toBeVisible()
  let hasSeenAddress = false
  const address = text(page, collateral.depositAddress)
  address.waitFor().then(
    () => (hasSeenAddress = true),
    () => {},
  )
  await set(collateral.depositAddress)
  await expectSoon(page, button(page, '$20'))
  expect(hasSeenAddress).toBe(false)
  await press(page, 'Back')
  await expect(page).toHaveURL('/card/card-1')

  await page.goto('/card/card-1/top-up')
  await unlock(page)
  await expect(address).toBeVisible()
})

test('dollars come off the card as euros', async ({ page, world }) => {
  await openFunds(page, world, 'Remove Funds', '7')
  await removeAsEuros(page)
  await expect(text(page, 'You removed')).toBeVisible({ timeout: 30_000 })
  const [dollars, euros, card] = await money(world)
  expect([dollars, card]).toEqual([1250.5, 113.5])
  expect(euros).toBeCloseTo(206.45, 1)
})

test('a withdrawal whose answer was lost is found again, not repeated', async ({ page, world }) => {
  await openFunds(page, world, 'Remove Funds', '7')
  const { id } = await world.control<{ id: string }>('POST', '/rules', { path: '/cards/collateral/withdraw/submit', carryOut: true, drop: true, times: 0 })
  await press(page, 'Remove')
  await expect(page.getByRole('alert')).toBeVisible({ timeout: 20_000 })
  await world.control('DELETE', `/rules/${id}`)
  await press(page, 'Try again')
  await expect(text(page, 'You removed')).toBeVisible({ timeout: 20_000 })
  expect(requests(world, '/withdraw/prepare')).toHaveLength(1)
  expect(await money(world)).toEqual([1257.5, 200, 113.5])
})

const says = (page: Page, words: RegExp) => expect(page.getByText(words)).toBeVisible({ timeout: 20_000 })

async function goHome(page: Page, closesApp: boolean) {
  if (closesApp) {
    await page.goto('/')
    return unlock(page)
  }
  for (let url = page.url(); new URL(url).pathname !== '/'; url = page.url()) {
    await page.goBack()
    await expect(page).not.toHaveURL(url)
  }
}

for (const closesApp of [false, true]) {
  const afterwards = closesApp ? ', though the app was closed' : ''

  test(`dollars off the card that she has exchanged herself, without hearing the end, are named before others follow${afterwards}`, async ({ page, world }) => {
    const refusal = await world.control<{ id: string }>('POST', '/rules', { path: '/swap/prepare', status: 422, times: 0 })
    await openFunds(page, world, 'Remove Funds', '7')
    await removeAsEuros(page)
    await says(page, /^Your USD left the card and is in your wallet/)
    await world.control('DELETE', `/rules/${refusal.id}`)

    await goHome(page, closesApp)
    await press(page, 'Swap')
    await press(page, /^GOLD, Balance/)
    await press(page, 'Fiat')
    await page.getByRole('radio', { name: /Euro/ }).last().click()
    await page.getByRole('textbox', { name: 'You sell' }).fill('7')
    await press(page, 'Review')
    const loss = await world.control<{ id: string }>('POST', '/rules', { path: '/swap/submit', carryOut: true, drop: true, times: 0 })
    await press(page, 'Confirm exchange')
    await says(page, /^We don’t know yet whether your exchange of/)
    await world.control('DELETE', `/rules/${loss.id}`)

    await goHome(page, closesApp)
    await typeFunds(page, 'Remove Funds', '7')
    await removeAsEuros(page)
    await says(page, /^Your card withdrawal of \$7 .* went through\. Nothing more was sent\.$/)
    expect((await money(world))[2]).toBe(113.5)

    await goHome(page, closesApp)
    await typeFunds(page, 'Remove Funds', '7')
    await removeAsEuros(page)
    await expect(text(page, 'You removed')).toBeVisible({ timeout: 30_000 })
    expect((await money(world))[2]).toBe(106.5)
  })

  test(`what was on its way off the card as euros, and then failed, can be finished${afterwards}`, async ({ page, world }) => {
    await page.clock.install()
    await world.control('POST', '/scripts', { kind: 'exchange', steps: [{ status: 'failed', afterMs: 600_000 }] })
    const waitInVain = async (words: RegExp) => {
      const reads = () => world.requestLog().filter(({ path }) => path.includes('/swap/orders/')).length
      const before = reads()
      await removeAsEuros(page)
      await expect.poll(async () => reads() > before + 1 || (await page.getByText(words).isVisible()), { timeout: 20_000 }).toBe(true)
      await page.clock.fastForward(60_000)
      await says(page, words)
    }
    await openFunds(page, world, 'Remove Funds', '60')
    await waitInVain(/^The exchange is still settling/)

    await goHome(page, closesApp)
    await typeFunds(page, 'Remove Funds', '60')
    await waitInVain(/^Your card withdrawal of \$60 .* is on its way\. Nothing more was sent\.$/)
    await world.control('PUT', '/clock', { advanceMs: 600_000 })

    await goHome(page, closesApp)
    await typeFunds(page, 'Remove Funds', '60')
    await removeAsEuros(page)
    await says(page, /^Your card withdrawal of \$60 .* went through\. Nothing more was sent\.$/)
    const [dollars, euros, card] = await money(world)
    expect([dollars, card]).toEqual([1250.5, 60.5])
    expect(euros).toBeGreaterThan(250)
  })
}

test('whoever has nothing for the card finds the way to a deposit, and from there home', async ({ page, world }) => {
  await world.control('PATCH', '/people/ada', { balances: { USDC: '0', EURC: '0' } })
  await world.withoutTopUpHint('ada')
  await world.openHome(page, 'ada')
  await press(page, /Ulvera card ••4821/)
  await press(page, 'Add Funds')
  await expect(text(page, 'Add money to your wallet first.')).toBeVisible()
  await press(page, 'Deposit')
  await expect(text(page, 'Choose currency or asset to deposit')).toBeVisible()
  await press(page, 'Close')
  await expect(page).toHaveURL('/')
  await expect(button(page, 'Deposit')).toBeVisible()
})
