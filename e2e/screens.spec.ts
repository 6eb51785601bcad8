/*
 * Measures the shared screen layout in the gallery: header, pull to refresh, footer and keyboard.
 * A test picks properties, opens the screen, then scrolls it or raises a keyboard through play and
 * reads positions and opacities from the browser. The "Drawn n times" text counts renders, so it
 * shows both that scrolling causes none and that a refresh has begun and ended.
 */
import type { Page } from '@playwright/test'
import { button, press } from './person'
import { expect, play, test } from './world'

const raiseKeyboard = (page: Page, height: number) => play(page, 'keyboard', { height })

/** Opens the gallery's screen with some of its properties changed. */
async function openScreen(page: Page, ...choices: string[]) {
  await page.goto('/gallery?page=screens')
  // The properties are chosen in the gallery first, because the screen then opens over it.
  for (const choice of choices) await press(page, choice)
  await press(page, 'Open the screen')
  await expect(page.getByText('Drawn 1 times')).toBeVisible()
}

/** Moves the screen's content and tells how strong frost and small title are. */
const at = (page: Page, offset: number) =>
  page.evaluate(async (top) => {
    // The opened screen comes after the gallery in the document, so the last element that
    // overflows and scrolls is the screen's own. The frost and the title are found from the end in
    // the same way.
    const scroller = Array.from(document.querySelectorAll('*')).findLast(
      (element) => element.scrollHeight > element.clientHeight && getComputedStyle(element).overflowY === 'auto',
    )!
    scroller.scrollTop = top
    // The styles follow the scroll event and not the assignment, so they get 100 ms to settle.
    await new Promise((resolve) => setTimeout(resolve, 100))
    const frost = Array.from(document.querySelectorAll('div')).findLast((element) => getComputedStyle(element).backdropFilter !== 'none')!
    const title = Array.from(document.querySelectorAll('span')).findLast((element) => element.textContent === 'Activity')!
    return [frost, title.parentElement!].map((element) => Number(getComputedStyle(element).opacity))
  }, offset)

for (const list of ['none list', '10,000 list']) {
  test(`the header frosts what scrolls below it and takes the title over (${list})`, async ({ page }) => {
    await openScreen(page, list)
    expect(await at(page, 0)).toEqual([0, 0])
    expect(await at(page, 12)).toEqual([0.5, 0])
    expect(await at(page, 38)).toEqual([1, 0])
    // The title fades in between 38 and 62. At 50 it is 12 of those 24 pixels along, which makes
    // 0.5, while the frost has long been full.
    expect(await at(page, 50)).toEqual([1, 0.5])
    expect(await at(page, 62)).toEqual([1, 1])
    // Even with 10,000 rows, fewer than 100 may be in the document at a time.
    expect(await page.getByText(/^Row \d+$/).count()).toBeLessThan(100)
    await expect(page.getByText('Drawn 1 times'), 'scrolling draws nothing again').toHaveCount(1)
  })
}

for (const list of ['none list', 'empty list', '10,000 list']) {
  test(`a wheel beyond the top asks for a refresh (${list})`, async ({ page }) => {
    await openScreen(page, list)
    const title = page.getByText('Activity', { exact: true }).first()
    const { y } = (await title.boundingBox())!
    await page.mouse.move(200, 400)
    await page.mouse.wheel(0, -200)
    await expect(page.getByText('Drawn 2 times'), 'it refreshes').toBeVisible()
    // While the refresh runs, the content rests 56 pixels lower, and it returns to y when the
    // third drawing ends it. Both moves are animated, hence the polling.
    await expect.poll(async () => (await title.boundingBox())!.y).toBe(y + 56)
    await expect(page.getByText('Drawn 3 times'), 'it has refreshed').toBeVisible()
    await expect.poll(async () => (await title.boundingBox())!.y).toBe(y)
  })
}

test('a footer clears the tab bar, and stands just above a keyboard that covers it', async ({ page }) => {
  await openScreen(page, 'footer', 'tab bar')
  const gapBelow = async () => {
    const { y, height } = (await button(page, 'Continue').boundingBox())!
    return 844 - y - height
  }
  expect(await gapBelow()).toBe(24 + 24 + 62)
  await page.getByLabel('A field at the top').click()
  await raiseKeyboard(page, 50)
  // A keyboard of 50 is lower than the tab bar, so the footer keeps its whole gap of 110 on top of
  // it: 160 in all.
  await expect.poll(gapBelow).toBe(50 + 24 + 24 + 62)
  await raiseKeyboard(page, 300)
  // A keyboard of 300 covers the bar, so 24 + 62 drop out of the sum and 324 remains.
  await expect.poll(gapBelow).toBe(300 + 24)
})

test('a field at the end of a sign-in screen rises with the keyboard', async ({ page }) => {
  await page.goto('/gallery?page=screen%20parts')
  await press(page, 'Below a header')
  const field = page.getByLabel('A field at the very bottom')
  await field.click()
  await raiseKeyboard(page, 300)
  // The lower edge of the field must end at 544 or above, once the movement is over.
  await expect
    .poll(async () => {
      const { y, height } = (await field.boundingBox())!
      return y + height
    })
    .toBeLessThanOrEqual(844 - 300)
})
