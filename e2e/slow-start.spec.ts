/*
 * Slows or silences the backend and watches what people see meanwhile. The first test samples home
 * in the browser while answers come in one after another. The second holds back the user's data
 * during sign-up, then turns silence into refusal and at last lets the answers through, and
 * expects the app to go on without a touch.
 */
import { button, enterByMail, expectSoon, text } from './person'
import { expect, test } from './world'

test('with slow answers nothing on home moves or says anything untrue, and whoever comes back finds its shape at once', async ({ page, world }) => {
  await world.withoutTopUpHint('ada')
  await world.openHome(page, 'ada')
  await expect(text(page, '$1,910.00')).toBeVisible()

  // Different delays make the answers arrive one by one, with the card balance last after 1.8
  // seconds, so a half-known total would have time to show.
  await world.control('PUT', '/delays', { '/*': 400, '/cards': 1200, '/cards/balance': 1800 })
  await page.goto('/')
  await button(page, 'Recognise me').click()
  // The loop runs inside the page so that short states are caught too: 100 looks with 50 ms
  // between them take at least five seconds.
  const seen = await page.evaluate(async () => {
    const places = new Set<number>()
    const totals = new Set<string>()
    for (let look = 0; look < 100; look++) {
      const deposit = document.querySelector('[aria-label="Deposit"]')?.getBoundingClientRect()
      if (deposit?.height) places.add(Math.round(deposit.y))
      // The cents may stand on a line of their own, so a line break is allowed before them and
      // then removed, which makes both forms count as one total.
      const total = document.body.innerText.match(/\$[\d,]+\n?\.\d\d/)?.[0]
      if (total) totals.add(total.replace('\n', ''))
      await new Promise((resolve) => setTimeout(resolve, 50))
    }
    return { places: [...places], totals: [...totals] }
  })
  // The button has kept one height on the page from its first appearance to the end of the
  // looking.
  expect(seen.places).toHaveLength(1)
  await expect(text(page, '$1,910.00')).toBeVisible()
  expect(seen.totals.filter((total) => total.startsWith('$1,'))).toEqual(['$1,910.00'])
})

test('in the middle of sign-up a silent service is named, after the code and at the next start, and people go on by themselves once it is back', async ({
  page,
  world,
}) => {
  await page.clock.install()
  const reason = text(page, "We can't reach our service right now.")
  // What the caller passes is spread last and adds to the refusal: with held the request gets no
  // answer for now.
  const refuse = (how: object) => world.control<{ id: string }>('POST', '/rules', { path: '/users/me', times: 0, status: 503, ...how })
  const silence = await refuse({ held: true })
  await page.goto('/')
  await enterByMail(page, world, 'Sign Up', 'john@new.example')
  await expectSoon(page, reason)
  // Waiting begins before the page is opened, since the request could be over by the time goto
  // returns.
  const asked = page.waitForRequest(/users.me$/)
  await page.goto('/')
  await asked
  await page.clock.fastForward(20_000)
  // By screen readers, too.
  await expect(reason.and(page.locator(':not([aria-hidden=true] *)'))).toBeVisible()

  // The refusal is in place before the silence ends, so no request can slip through between the
  // two and succeed.
  const refusal = await refuse({})
  await world.control('DELETE', '/requests')
  await world.control('DELETE', `/rules/${silence.id}`)
  // The start asks once more. The other tries are those of the first page, which has a logo of its own.
  await expect.poll(async () => (await world.control<unknown[]>('GET', '/requests?path=/users/me')).length).toBeGreaterThan(3)
  await page.clock.runFor(1000)
  await expect(reason, 'nobody who still waits stops reading why').toBeVisible({ timeout: 1000 })
  await world.control('DELETE', `/rules/${refusal.id}`)
  await expectSoon(page, text(page, 'First in line'))
})
