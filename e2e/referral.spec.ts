/*
 * Follows referral rewards from the partner's claim to the operator's vote, and compares what the
 * pages say with what the backend has booked. Requests go through world.control, which sets people
 * up, makes chosen calls fail and reads back the request log and the movements. The helper asked
 * shows which calls were made, and rewards shows what they led to, so a claim sent twice is
 * noticed even when the page looks right. Pages opened by their address have to be unlocked first.
 */
import { button, field, press, text, unlock } from './person'
import { operate } from './phone'
import { expect, test, type World } from './world'

const CLAIMS = '/referral/claims'

type Request = { method: string; path: string }
/**
 * Matches by the beginning of the path, so "/referral/me" also brings "/referral/me/terms/accept".
 * Callers that count one call compare the whole "METHOD path" afterwards.
 */
const asked = async (world: World, path: string) =>
  (await world.control<Request[]>('GET', '/requests')).filter((request) => request.path.startsWith(path)).map(({ method, path }) => `${method} ${path}`)

/**
 * Gives the number of rewards booked and the USDC balance as text, "0" if there is none. As text
 * it keeps every digit: the button says 1.23 where 1.234567 is booked.
 */
async function rewards(world: World) {
  const rows = await world.control<{ type: string }[]>('GET', '/movements?person=partner')
  const { balances } = await world.control<{ balances: Record<string, string> }>('GET', '/people/partner')
  return [rows.filter(({ type }) => type === 'referral_reward').length, balances.USDC ?? '0']
}

test('a partner accepts the terms, claims once, and comes back to a dashboard that knows', async ({ page, world }) => {
  // Without accepted terms, the first press on the claim leads to the terms and not to the
  // confirmation.
  await world.control('PATCH', '/people/partner', { partner: { termsAccepted: false } })
  await world.openHome(page, 'partner')
  await page.goto('/profile/referral')
  await unlock(page)
  await expect(button(page, 'Claim 1.23 USDC')).toBeVisible()
  expect((await asked(world, '/referral/me')).filter((call) => call === 'GET /referral/me')).toHaveLength(1)

  await press(page, 'Claim 1.23 USDC')
  // This rule has no times and refuses a single request, so the same button succeeds at the second
  // press.
  await world.control('POST', '/rules', { path: '/referral/me/terms/accept', status: 500 })
  await press(page, 'Accept and continue')
  await expect(text(page, 'Could not record your acceptance. Try again.')).toBeVisible()
  await press(page, 'Accept and continue')
  // Two quick clicks must end in one claim, which the single reward further down proves.
  await button(page, 'Confirm claim').dblclick()
  await expect(text(page, 'Sending your claim')).toBeVisible()
  // Neither the phone's back button nor the browser's may leave the result while the claim is on
  // its way.
  await operate(page, 'backButton', 'press')
  await page.goBack()
  await expect(page).toHaveURL(/claim-result$/)

  await expect(text(page, 'Claim sent')).toBeVisible({ timeout: 10_000 })
  await press(page, 'Done')
  await expect(page).toHaveURL(/referral$/)
  await expect(button(page, 'Claim 0 USDC')).toBeDisabled()
  expect(await rewards(world)).toEqual([1, '1.234567'])
  await press(page, 'Back')
  await expect(page).toHaveURL(/profile$/)
})

test('a claim that nobody can tell about is asked for again before another one begins', async ({ page, world }) => {
  await world.openHome(page, 'partner')
  await page.goto('/profile/referral/claim')
  await unlock(page)
  // The body is spread last, so it could replace the times of 0 that keeps a rule in force until
  // it is deleted.
  const rule = (body: object) => world.control<{ id: string }>('POST', '/rules', { times: 0, ...body })
  // The submit is carried out but its answer is dropped, and reading the claim fails too. The app
  // therefore cannot tell success from failure, although the money has moved.
  const rules = [await rule({ path: `${CLAIMS}/*/submit`, carryOut: true, drop: true }), await rule({ path: `${CLAIMS}/claim-*`, method: 'GET', status: 500 })]
  await press(page, 'Confirm claim')
  await expect(text(page, 'Claim not completed')).toBeVisible()
  for (const { id } of rules) await world.control('DELETE', `/rules/${id}`)
  await expect(page.getByText('We could not find out yet')).toBeVisible()
  await press(page, 'Try again')
  await expect(text(page, 'Claim sent')).toBeVisible({ timeout: 10_000 })
  // The submit's path begins with the same words, so the comparison is with the whole call. One
  // match means that trying again has looked up the old claim and begun no new one.
  expect((await asked(world, CLAIMS)).filter((call) => call === `POST ${CLAIMS}`)).toHaveLength(1)
  expect(await rewards(world)).toEqual([1, '1.234567'])
  await press(page, 'Done')
  await expect(button(page, 'Claim 0 USDC')).toBeDisabled()
  await press(page, 'Back')
  await expect(page).not.toHaveURL(/referral/)
})

test('an operator votes, and what was voted on stays so', async ({ page, world }) => {
  // One part of the queue fails throughout, and the payouts from the other parts must still be
  // listed.
  await world.control('POST', '/rules', { path: '/admin/onchain/withdrawals', status: 500, times: 0 })
  await world.openHome(page, 'operator')
  await page.goto('/profile/referral/admin')
  await unlock(page)
  await expect(text(page, 'Part of the queue could not be loaded.')).toBeVisible()
  await expect(text(page, 'Awaiting your vote · 4 payouts')).toBeVisible()

  // Far down the list, what has gone wrong is told where the vote stands.
  await page.setViewportSize({ width: 320, height: 568 })
  await button(page, 'Approve').nth(1).click()
  await expect(page.getByText(/^9.99 USDC to /)).toBeVisible()
  // The vote is counted and only its answer gets lost, so the page has to show the error and also
  // learn from the backend that the vote stands.
  await world.control('POST', '/rules', { path: '/admin/payouts/*/votes', carryOut: true, drop: true, times: 0 })
  await press(page, 'Approve')
  await expect(text(page, 'Your vote was not recorded. Try again.')).toBeInViewport({ ratio: 1 })
  // The answer was lost, and not the vote.
  await expect(text(page, 'You approved this')).toHaveCount(2)

  const clawBack = page.getByText('Claw-back', { exact: true })
  await expect(clawBack).toHaveCount(2)
  await button(page, 'Reject').last().click()
  // With its blanks this is 15 characters long, without them 9, so it is refused only if the
  // blanks are cut off before counting to 10.
  await field(page, 'Reason').fill('   too short   ')
  await press(page, 'Reject')
  await expect(text(page, 'Give a reason of at least 10 characters.')).toBeVisible()
  await field(page, 'Reason').fill('These accounts are real.')
  await press(page, 'Reject')
  await expect(clawBack).toHaveCount(1)
  // After a reload nothing is left of the page's own memory, so these counts come from what the
  // backend has kept.
  await page.reload()
  await unlock(page)
  await expect(text(page, 'You approved this')).toHaveCount(2)
  await expect(clawBack).toHaveCount(1)
})

test('a result without a claim leads to the dashboard', async ({ page, world }) => {
  await world.openHome(page, 'partner')
  await page.goto('/profile/referral/claim-result')
  await unlock(page)
  await expect(page).toHaveURL(/referral$/)
  await expect(button(page, 'Claim 1.23 USDC')).toBeVisible()
})
