/*
 * Tests signing in, renewing and ending a session on a gallery page with bare buttons for these
 * calls. The page shows who is signed in, and the backend's log shows what was asked in which
 * order. Rules turn single answers into refusals, and the app's turn to the background or the
 * front is played. The log also holds the calls made while signing in, so a test that compares the
 * whole list has to empty it first.
 */
import type { Page } from '@playwright/test'
import { press } from './person'
import { expect, play, test, type World } from './world'

type Sent = { method: string; path: string; status: number }

/**
 * Until "Loaded" is true the sign-in service is not ready, so no button is pressed before.
 */
const open = async (page: Page) => {
  await page.goto('/gallery?page=session')
  await expect(page.getByTestId('Loaded')).toHaveText('true')
}
/**
 * Signs in through the app first and moves to the gallery only once home is reached, so that the
 * session is there when the page loads.
 */
const openAs = async (page: Page, world: World, person: string) => {
  await world.signIn(page, person)
  await page.waitForURL('/')
  await open(page)
  await expect(me(page)).toContainText(person, { ignoreCase: true })
}
/** What the app has asked of the service and the backend, as "GET /path 200". */
const requests = async (world: World) =>
  (await world.control<Sent[]>('GET', '/requests')).filter(({ path }) => !path.startsWith('/crash/')).map(({ method, path, status }) => `${method} ${path} ${status}`)
const appTurns = (page: Page, state: string) => play(page, 'app', { state })
const me = (page: Page) => page.getByTestId('Me')

test('who signs in by a code is still signed in after a reload, and nothing repeats the code or the token', async ({ page, world }) => {
  // Listening begins before the page opens, so that nothing written during the start or the
  // sign-in is missed.
  const written: string[] = []
  page.on('console', (message) => written.push(message.text()))
  await world.control('PUT', '/mailbox', { code: '482913' })
  await open(page)
  await press(page, 'Send a code')
  await expect.poll(() => world.control<unknown[]>('GET', '/mailbox')).toHaveLength(1)
  await page.getByLabel('Code', { exact: true }).fill('482913')
  await press(page, 'Sign in')
  await expect(me(page)).toContainText('Ada')
  await page.reload()
  await expect(me(page)).toContainText('Ada')

  // The refused answer carries the code in its body, so a log or crash report that copies whole
  // answers would give it away.
  await world.control('POST', '/rules', { path: '/users/me', times: 1, status: 400, body: { message: 'No.', code: '482913' } })
  await press(page, 'Read')
  // The refusal has to be logged before the search through the log means anything.
  await expect.poll(() => written.join('\n')).toContain('← 400')
  const reports = JSON.stringify(await world.control('GET', '/crashes'))
  // A JWT begins with eyJ, so the pattern finds such a token whatever it contains.
  expect(written.join('\n') + reports).not.toMatch(/482913|eyJ/)
})

test('one refused read is renewed and sent again', async ({ page, world }) => {
  await openAs(page, world, 'ada')
  // The sign-in has left its own requests in the log, and the comparison below is with the whole
  // list.
  await world.control('DELETE', '/requests')
  await world.control('POST', '/rules', { path: '/users/me', times: 1, status: 401, body: {} })
  await press(page, 'Read')
  // The order matters: refusal, one renewal, then the same read again with success. One call more
  // would fail the test.
  await expect.poll(() => requests(world)).toEqual(['GET /users/me 401', 'POST /user/refresh 200', 'GET /users/me 200'])
})

test('ten reads that stay refused end the session once', async ({ page, world }) => {
  await openAs(page, world, 'ada')
  // The reads stay refused after a renewal as well, so the session has to end. Ten failures at the
  // same time must lead to one logout, not ten.
  await world.control('POST', '/rules', { path: '/users/me', times: 0, status: 401, body: {} })
  await press(page, 'Read ten times')
  await expect(page.getByText('Send a code')).toBeVisible()
  expect((await requests(world)).filter((request) => request.includes('/logout'))).toHaveLength(1)
})

test('a change that ends after the sign-out never shows to the next person', async ({ page, world }) => {
  await openAs(page, world, 'ada')
  let bobIsIn = () => {}
  // The promise is resolved from outside: bobIsIn takes over its resolve, and calling it later
  // lets the held answer go.
  const signedIn = new Promise<void>((resolve) => (bobIsIn = resolve))
  // The rename reaches the backend at once, and only its answer waits until Bob is signed in.
  // Other calls to the same path pass through untouched.
  await page.route('**/users/me', async (route) => {
    if (route.request().method() !== 'PATCH') return route.fallback()
    const response = await route.fetch()
    await signedIn
    await route.fulfill({ response })
  })
  await page.getByLabel('First name', { exact: true }).fill('Eda')
  await press(page, 'Rename')
  await expect.poll(() => requests(world)).toContain('PATCH /users/me 200')
  await press(page, 'Sign out')
  await world.control('PUT', '/mailbox', { code: '111111' })
  await page.getByLabel('E-mail', { exact: true }).fill('bob@ulvera.example')
  await press(page, 'Send a code')
  await expect.poll(() => world.control<unknown[]>('GET', '/mailbox')).toHaveLength(1)
  await page.getByLabel('Code', { exact: true }).fill('111111')
  await press(page, 'Sign in')
  await expect(me(page)).toContainText('bob_2')
  // The waiting starts before the answer is released, or it could be missed.
  const answered = page.waitForResponse((response) => response.request().method() === 'PATCH')
  bobIsIn()
  await answered
  // After the late answer, Bob reads himself again and must still find his own name and not Ada's
  // data.
  await press(page, 'Read')
  await expect(me(page)).toContainText('bob_2')
})

test('a service that failed to load is tried again when the app comes back to the front', async ({ page, world }) => {
  await world.control('PUT', '/auth', { load: 'failed-once' })
  await page.goto('/gallery?page=session')
  const loads = async () => (await requests(world)).filter((request) => request.includes('/load')).length
  await expect.poll(loads).toBe(1)
  await expect(page.getByTestId('Loaded')).toHaveText('false')
  await appTurns(page, 'background')
  // Going to the background alone must not load again: the count stays at 1 and becomes 2 only on
  // the return.
  expect(await loads()).toBe(1)
  await appTurns(page, 'active')
  await expect(page.getByTestId('Loaded')).toHaveText('true')
  expect(await loads()).toBe(2)
})

test('without a network a change fails at once and does not go out later', async ({ page, context, world }) => {
  await openAs(page, world, 'ada')
  await page.getByLabel('First name', { exact: true }).fill('Eda')
  await context.setOffline(true)
  await press(page, 'Rename')
  await expect(page.getByText('Network error')).toBeVisible()
  await context.setOffline(false)
  // This read succeeds, so the network is back, and a change that had been kept for later would
  // have had its chance to go out.
  await press(page, 'Read')
  await expect(me(page)).toContainText('Ada')
  expect((await requests(world)).filter((request) => request.startsWith('PATCH'))).toEqual([])
})
