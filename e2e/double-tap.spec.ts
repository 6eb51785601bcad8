import type { Page } from '@playwright/test'
import { button, field, placeOf, press, text, typePasscode, unlock } from './person'
import { expect, test } from './world'

/** Two taps of one finger, wherever the second one lands. */
async function tapTwice(page: Page, name: string | RegExp) {
  const { x, y, width, height } = await placeOf(button(page, name).last())
  const at = [x + width / 2, y + height / 2] as const
  // A busy machine answers the first one late. After that, the second would be a press of its own.
  const first = page.mouse.click(...at)
  await page.waitForTimeout(120)
  await Promise.all([first, page.mouse.click(...at)])
  await page.waitForTimeout(900)
}

/** Of a kind, all that the next two taps of one finger could press. */
const underFinger = (page: Page, role: string) =>
  page.evaluate(
    (kind) =>
      new Promise<string[]>((tell) => {
        const found = new Set<string>()
        const look = (x: number, y: number, until: number) => {
          if (performance.now() > until) return tell([...found])
          const one = document.elementFromPoint(x, y)?.closest(`[role=${kind}]`)
          if (one) found.add(one.textContent)
          requestAnimationFrame(() => look(x, y, until))
        }
        addEventListener('pointerdown', ({ clientX, clientY }) => look(clientX, clientY, performance.now() + 380), { once: true, capture: true })
      }),
    role,
  )

test('the second tap of a double tap never reaches what the first one has opened', async ({ page, world }) => {
  await world.withoutTopUpHint('ada')
  await world.openHome(page, 'ada')
  await expect(text(page, 'Harbour Grill')).toBeVisible()

  await tapTwice(page, 'Deposit')
  await expect(text(page, 'Choose currency or asset to deposit')).toBeVisible()
  await press(page, 'Close')
  await expect(text(page, 'Choose currency or asset to deposit')).toBeHidden()

  await tapTwice(page, /Cash out/)
  await expect(text(page, 'Status')).toBeVisible()
  await tapTwice(page, /^Status/)
  await expect(text(page, 'Transfer approved')).toBeVisible()
  await press(page, 'Close')
  await expect(text(page, 'Status')).toBeHidden()

  await tapTwice(page, 'All')
  await expect(page).toHaveURL('/activity')
  // The avatar lies beneath the back button, and leads to the profile.
  await tapTwice(page, 'Back')
  await expect(page).toHaveURL('/')

  await press(page, 'Send')
  await tapTwice(page, /^Bob/)
  await expect(field(page, '$')).toBeFocused()
})

test('in a sheet that slides away, the second tap does not choose the row above', async ({ page, world }) => {
  await world.withoutTopUpHint('ada')
  await world.openHome(page, 'ada')
  await press(page, 'Swap')
  await press(page, /^USD, Balance/)
  await page.waitForTimeout(900)
  const reached = underFinger(page, 'radio')
  await page.getByRole('radio', { name: /Euro/ }).click()
  expect(await reached).toEqual([expect.stringMatching(/^Euro/)])
  await expect(button(page, /^EUR, Balance/)).toBeVisible()
})

test('the second tap on an alert that has come by itself does not pay on the page below', async ({ page, world }) => {
  const refusal = await world.control<{ id: string }>('POST', '/rules', { method: 'PATCH', path: '/cards/*', held: true, status: 503 })
  await world.withoutTopUpHint('ada')
  await world.openHome(page, 'ada')
  await press(page, /Ulvera card ••4821/)
  await press(page, /^Block Card/)
  await press(page, 'Remove Funds')
  await page.keyboard.type('20')
  await expect(button(page, 'Remove')).toBeEnabled()
  await world.control('DELETE', `/rules/${refusal.id}`)
  await placeOf(button(page, 'Okay'))
  const reached = underFinger(page, 'button')
  await press(page, 'Okay')
  expect(await reached).toEqual(['Okay'])
})

test('nor does that on the last digit of the passcode press what lay behind the lock', async ({ page, world }) => {
  await world.signIn(page, 'ada')
  await press(page, 'Use passcode')
  await typePasscode(page, '12345')
  const reached = underFinger(page, 'button')
  await typePasscode(page, '6')
  expect(await reached).toEqual(['6'])
})

test('when an upper sheet has gone, the focus is back on the button that had opened it', async ({ page }) => {
  await page.goto('/gallery?page=sheets')
  await press(page, 'Plain')
  await press(page, 'Another one')
  await expect(button(page, 'Done')).toHaveCount(2)
  await press(page, 'Done')
  await expect(button(page, 'Done')).toHaveCount(1)
  await expect(button(page, 'Another one')).toBeFocused()
})

test.describe('with a finger on a small phone', () => {
  test.use({ viewport: { width: 390, height: 664 }, hasTouch: true })

  test('a button that goes when it is pressed leaves neither this tap nor a second one to anything else', async ({ page, world }) => {
    await world.control('PATCH', '/people/issuer-approved', { hasCardAgreements: false })
    await world.openHome(page, 'issuer-approved')
    await page.goto('/profile/account/kyc-flow/agreements')
    await unlock(page)
    // A row comes to lie where the button was.
    const { x, y } = await placeOf(button(page, 'Approve all'))
    for (const pause of [150, 0]) {
      await page.touchscreen.tap(x + 60, y + 28)
      await page.waitForTimeout(pause)
    }
    await expect(button(page, 'Continue')).toBeEnabled()
    await expect(button(page, 'Approve all')).toBeHidden()
    await expect(page.getByRole('checkbox', { checked: false })).toHaveCount(0)
    // The next touch counts, beside the link in the row.
    await page
      .getByRole('checkbox')
      .first()
      .tap({ position: { x: 20, y: 20 } })
    await expect(page.getByRole('checkbox', { checked: false })).toHaveCount(1)
  })

  test('the details of a held friend stay when the finger lifts', async ({ page, world }) => {
    await page.setViewportSize({ width: 390, height: 844 })
    await world.openHome(page, 'ada')
    await page.goto('/send/recipient')
    await unlock(page)
    const { x, y } = await placeOf(button(page, /^Bob/))
    const finger = await page.context().newCDPSession(page)
    await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: x + 100, y: y + 20 }] })
    const remove = button(page, 'Delete recipient')
    // Until the sheet stands still, a shield lies over it.
    await placeOf(remove)
    await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
    await page.waitForTimeout(500)
    await expect(remove).toBeVisible()
  })
  test('asking for another code twice leaves its keyboard open', async ({ page }) => {
    await page.clock.install()
    await page.goto('/')
    await press(page, 'Log In')
    await page.getByPlaceholder('name@example.com').fill('ada@ulvera.example')
    await press(page, 'Continue')
    await page.clock.runFor(60_000)
    const { x, y } = await placeOf(button(page, 'Resend code'))
    await page.touchscreen.tap(x + 20, y + 20)
    await expect(text(page, 'Code successfully resent')).toBeVisible()
    await page.touchscreen.tap(x + 20, y + 20)
    await page.waitForTimeout(300)
    await expect(page.getByLabel('One-time code')).toBeFocused()
  })
})
