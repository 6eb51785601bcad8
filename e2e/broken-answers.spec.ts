import { button, press, text, unlock } from './person'
import { expect, test, type World } from './world'

type Records = Record<string, unknown>[]

/** From now on until the rule is deleted. */
const answer = (world: World, path: string, body: unknown) => world.control<{ id: string }>('POST', '/rules', { method: 'GET', path, times: 0, body })

const cardsOf = async (world: World) => (await world.control<{ cards: Records }>('GET', '/people/ada')).cards

test('a record that breaks home leaves a way to the profile, and home is there again once it is whole', async ({ page, world }) => {
  await world.withoutTopUpHint('ada')
  const { id } = await answer(
    world,
    '/cards',
    (await cardsOf(world)).map((card) => ({ ...card, type: 5 })),
  )
  await world.openHome(page, 'ada')
  await expect(text(page, 'Something went wrong')).toBeVisible()

  await press(page, 'Profile')
  await expect(text(page, 'Ada Berg')).toBeVisible()
  await press(page, 'Close')
  await press(page, 'Try again')
  await expect(button(page, 'Try again')).toBeEnabled()

  await world.control('DELETE', `/rules/${id}`)
  await press(page, 'Try again')
  await expect(text(page, '$1,910.00')).toBeVisible()
  const crashes = await world.control<{ kind: string; tags: object }[]>('GET', '/crashes')
  expect(crashes.find(({ kind }) => kind === 'exception')?.tags).toMatchObject({ place: 'index', route: '/' })
})

test('a page that fails leads home, and a sheet that fails closes as always', async ({ page, world }) => {
  await world.withoutTopUpHint('ada')
  await answer(world, '/contacts', { friends: [{ id: 'f', userId: 'u', username: 7 }], wallets: [], recent: { friends: [], wallets: [] } })
  await answer(world, '/fiat/channels', [{ currency: 5, schemas: ['bank_us'], rail: 'ach' }])
  await world.openHome(page, 'ada')
  await press(page, 'Send')
  await expect(text(page, 'Something went wrong')).toBeVisible()
  await press(page, 'Home')
  await expect(page).toHaveURL('/')

  await press(page, 'Deposit')
  await press(page, /^United States Dollar/)
  await press(page, /^Account Details/)
  await expect(text(page, 'Something went wrong')).toBeVisible()
  await press(page, 'Close')
  await expect(text(page, 'Something went wrong')).toBeHidden()
  await expect(text(page, '$1,910.00')).toBeVisible()
})

test('a card without its type stays, and so does its money; crash reports name the field once', async ({ page, world }) => {
  await world.withoutTopUpHint('ada')
  await answer(
    world,
    '/cards',
    (await cardsOf(world)).map((card) => ({ ...card, type: card.last4 === '4821' ? undefined : card.type })),
  )
  await world.openHome(page, 'ada')
  await expect(button(page, 'Ulvera card ••4821 $100')).toBeVisible()
  await expect(text(page, '$1,910.00')).toBeVisible()
  await page.reload()
  await unlock(page)
  const reports = async () => (await world.control<{ message: string }[]>('GET', '/crashes')).filter(({ message }) => message.startsWith('Incomplete'))
  // Each start of the app tells it once.
  await expect.poll(async () => (await reports()).map(({ message }) => message)).toEqual(Array(2).fill('Incomplete entries among the cards: type'))
})

test('a payment that cannot be drawn costs its own sheet alone', async ({ page, world }) => {
  await world.withoutTopUpHint('ada')
  const [payment] = await world.control<Records>('POST', '/movements', { person: 'ada', type: 'spend', merchantName: 'Cafe Luz' })
  await answer(world, `/cards/transactions/${String(payment!.id)}`, { ...payment, receipt: { events: 7 } })
  await world.openHome(page, 'ada')
  await press(page, /^Cafe Luz/)
  await expect(text(page, 'Something went wrong')).toBeVisible()
  await press(page, 'Close')
  await expect(text(page, 'Something went wrong')).toBeHidden()
  await press(page, /^Harbour Grill/)
  await expect(text(page, 'Paid from')).toBeVisible()
})

test('without its country a saved account can be paid, and checks that tell no status send nobody to an identity check', async ({ page, world }) => {
  await world.withoutTopUpHint('ada')
  const account = { label: 'Jonas', last4: '3000', schema: 'bank_sepa', hasBic: true }
  const recent = { friends: [], wallets: [], banks: [{ ...account, contactId: 'bank-1' }] }
  await answer(world, '/contacts', { friends: [], wallets: [], banks: [{ ...account, id: 'bank-1' }], recent })
  for (const path of ['/kyc/status', '/kyc/rain/status']) await answer(world, path, {})
  await world.openHome(page, 'ada')
  await press(page, 'Send')
  await press(page, /^Jonas/)
  await press(page, '$10')
  await press(page, 'Continue')
  await expect(page).toHaveURL('/send/review')
})

test('a page whose reading was refused says so, and shows all once it can be read', async ({ page, world }) => {
  await world.withoutTopUpHint('ada')
  const refused = ['/portfolio', '/cards/transactions*', '/tokens', '/users/me']
  const rules = await Promise.all(refused.map((path) => world.control<{ id: string }>('POST', '/rules', { path, times: 0, status: 503 })))
  const line = (words: string) => page.getByRole('button', { name: `${words} Try again` })
  const unknownBalance = line("Your balance can't be shown right now.")
  const unknownPayments = line("Some card transactions can't be shown right now.")
  const unreachable = line("We can't reach our service right now.")
  await world.openHome(page, 'ada')
  await press(page, 'Swap')
  await expect(unknownBalance).toBeVisible()
  await page.goBack()

  await press(page, /^Ulvera card/)
  await expect(unknownPayments).toBeVisible()
  await press(page, 'Remove Funds')
  await expect(unknownBalance).toBeVisible()
  await page.goBack()
  await press(page, 'Close')

  await press(page, 'Deposit')
  await press(page, 'Crypto')
  await expect(unreachable).toBeVisible()
  await press(page, 'QR Code')
  await press(page, 'Allow')
  await press(page, 'Receive')
  await expect(unreachable).toBeVisible()

  for (const { id } of rules) await world.control('DELETE', `/rules/${id}`)
  await unreachable.click()
  await expect(text(page, '@ada')).toBeVisible()
})
