import type { Page } from '@playwright/test'
import { field, press } from './person'
import { expect, test, type World } from './world'

/** The gallery's page runs the same tasks as the screens that move money, and can run one again. */
async function openAs(page: Page, world: World, person: string): Promise<void> {
  await world.signIn(page, person)
  await page.waitForURL('/')
  await page.goto('/gallery?page=transfers')
}

const latest = (page: Page) => page.getByTestId('outcome').first()
const prepared = (world: World) => world.requestLog().filter(({ path }) => path.endsWith('/prepare')).length
const holds = async (world: World, person: string) => (await world.control<{ balances: Record<string, string> }>('GET', `/people/${person}`)).balances

/** What goes wrong with every call to a path until the end is called. */
async function failing(world: World, path: string, failure: object): Promise<() => Promise<unknown>> {
  const { id } = await world.control<{ id: string }>('POST', '/rules', { path, times: 0, ...failure })
  return () => world.control('DELETE', `/rules/${id}`)
}

test('a friend is paid once though every answer is lost, by the same task and by a new one', async ({ page, world }) => {
  await openAs(page, world, 'ada')
  await press(page, /^Bob/)
  for (const [count, again] of [
    [1, 'Same task again'],
    [2, 'New task'],
  ] as const) {
    const end = await failing(world, '/transfers/submit', { carryOut: true, drop: true })
    await press(page, 'New task')
    await expect(latest(page)).toContainText('connection')
    await end()
    await press(page, again)
    await expect(latest(page)).toContainText('completed')
    expect(prepared(world)).toBe(count)
    expect(await holds(world, 'bob')).toEqual({ USDC: String(5 * count) })
  }

  const end = await failing(world, '/transfers/submit', { carryOut: true, drop: true })
  await press(page, 'New task')
  await expect(latest(page)).toContainText('connection')
  await end()
  // The chain needs a moment before it can tell.
  await world.control('PUT', '/clock', { advanceMs: 2000 })
  await field(page, 'Amount').fill('6')
  await press(page, 'New task')
  await expect(latest(page)).toContainText('activity')
  await press(page, 'Same task again')
  await expect(latest(page)).toContainText('completed')
  expect(await holds(world, 'bob')).toEqual({ USDC: '21' })
})

test('whoever signs in while a payment hangs pays nothing', async ({ page, world }) => {
  await openAs(page, world, 'ada')
  await press(page, /^Otto/)
  await failing(world, '/transfers/resolve', { carryOut: true, delayMs: 8000 })
  await press(page, 'New task')
  await expect.poll(() => world.requestLog().some(({ path }) => path.endsWith('/resolve'))).toBe(true)

  await press(page, '‹ transfers')
  await press(page, 'session')
  await press(page, 'Sign out')
  await page.getByPlaceholder('E-mail').fill('nikos@ulvera.example')
  await press(page, 'Send a code')
  await expect.poll(() => world.control<unknown[]>('GET', '/mailbox')).toHaveLength(1)
  const [mail] = await world.control<{ code: string }[]>('GET', '/mailbox')
  await page.getByLabel('Code', { exact: true }).fill(mail!.code)
  await press(page, 'Sign in')
  await expect(page.getByTestId('Me')).toContainText('Nikos')
  await expect.poll(() => world.requestLog().find(({ path }) => path.endsWith('/resolve'))?.status, { timeout: 15_000 }).toBe(200)
  await page.waitForTimeout(1000)
  expect(prepared(world)).toBe(0)
})
