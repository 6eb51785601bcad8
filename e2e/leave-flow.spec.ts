import type { Page } from '@playwright/test'
import { press, text, unlock } from './person'
import { expect, play, test } from './world'

/** Opens pages on top of each other, as links do. */
async function open(page: Page, addresses: readonly string[]) {
  for (const address of addresses) {
    await play(page, 'linksIn', { open: address })
    await expect(page).toHaveURL(address)
  }
}

/** Back from the first step leaves them all. */
const kyc = (returnTo: string, ...steps: string[]) => steps.map((step) => `/profile/account/kyc-flow/${step}?returnTo=${encodeURIComponent(returnTo)}`)

for (const { name, before, returnTo, then } of [
  { name: 'home', before: [], returnTo: '/', then: [] },
  { name: 'the page that the flow was opened from', before: ['/activity', '/open-card'], returnTo: '/open-card', then: ['/activity', '/'] },
  { name: 'a page in the same stack as the steps', before: ['/profile', '/profile/account'], returnTo: '/profile/account', then: ['/profile', '/'] },
  { name: 'a page that was not open', before: ['/open-card'], returnTo: '/portfolio/crypto', then: ['/'] },
  { name: 'a page of the same stack that was not open', before: ['/open-card'], returnTo: '/profile/account', then: ['/'] },
] as const) {
  test(`a flow of several steps is left to ${name}, and Back finds none of them`, async ({ page, world }) => {
    await world.openHome(page, 'ada')
    await open(page, [...before, ...kyc(returnTo, 'residency', 'address', 'occupation', 'intro')])
    await press(page, 'Back')
    await expect(page).toHaveURL(returnTo)
    for (const address of then) {
      await page.goBack()
      await expect(page).toHaveURL(address)
    }
  })
}

test('on a slow device, too, the address is that of the page in front', async ({ page, world }) => {
  await page.addInitScript(() => {
    const go = history.go.bind(history)
    history.go = (steps) => void setTimeout(() => go(steps), 250)
  })
  await world.openHome(page, 'ada')
  await open(page, ['/open-card', ...kyc('/portfolio/crypto', 'residency', 'address', 'occupation', 'intro')])
  await press(page, 'Back')
  await expect(page).toHaveURL('/portfolio/crypto')
  await page.waitForTimeout(1500)
  await expect(page).toHaveURL('/portfolio/crypto')
  await page.goBack()
  await expect(page).toHaveURL('/')
})

test('the way out leads home from pages that were opened by their address, and nothing stays beneath', async ({ page, world }) => {
  await world.openHome(page, 'ada')
  const [first, ...further] = kyc('/', 'residency', 'address', 'intro')
  for (const [way, start, ...rest] of [
    ['Close', '/portfolio/crypto'],
    ['Back', first!, ...further],
    ['Back', '/open-card', '/open-card/set-pin', ...further],
  ]) {
    await page.goto(start!)
    await unlock(page)
    await open(page, rest)
    await press(page, way!)
    await expect(page).toHaveURL('/')
    // Only what was there before the app was loaded anew.
    await page.evaluate(() => Object.assign(window, { isSameLoad: true }))
    await page.goBack()
    expect(await page.evaluate(() => 'isSameLoad' in window)).toBe(false)
  }
})

/** Each page stops on its way, until it may go on. */
async function stopPages(page: Page): Promise<() => Promise<void>> {
  await page.evaluate(() => {
    const { animate } = Element.prototype
    Element.prototype.animate = function (...how) {
      const motion = animate.apply(this, how)
      motion.pause()
      motion.currentTime = Number(motion.effect!.getTiming().duration) * 0.3
      return motion
    }
  })
  return () => page.evaluate(() => document.getAnimations().forEach((motion) => motion.play()))
}

test('a page under a header slides over the one before it, too', async ({ page }) => {
  await page.goto('/')
  await expect(text(page, 'Log In')).toBeVisible()
  const goOn = await stopPages(page)
  await press(page, 'Log In')
  await expect(text(page, 'Welcome back!')).toBeInViewport()
  await expect(text(page, 'Sign Up')).toBeVisible()
  await goOn()
  await expect(text(page, 'Sign Up')).toBeHidden()
})

test('pages slide over each other, and nothing flashes up between them', async ({ page, world }) => {
  await world.withoutTopUpHint('ada')
  await world.openHome(page, 'ada')
  const goOn = await stopPages(page)

  await press(page, 'Portfolio')
  await expect(text(page, 'Total assets')).toBeInViewport()
  await expect(text(page, 'Total balance')).toBeVisible()
  await goOn()
  await expect(text(page, 'Total balance')).toBeHidden()

  await press(page, 'Close')
  await expect(text(page, 'Total balance')).toBeVisible()
  await expect(text(page, 'Total assets')).toBeVisible()
  await goOn()
  await expect(text(page, 'Total assets')).toHaveCount(0)
})
