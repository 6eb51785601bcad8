/*
 * Tries the text fields on the gallery's sample pages: focus, Tab order, the keyboard, corrections
 * in the middle of a formatted text, and late answers about a tag. Most checks on typing read the
 * focused field through typed, which shows text and caret together. Its own press sends keys and
 * returns that reading. Lost focus is recorded in the page by listenForBlur and fetched by
 * heardBlurs, so listening has to start after the page has loaded.
 */
import type { Page } from '@playwright/test'
import { button, field, placeOf } from './person'
import { expect, play, test } from './world'

type Heard = { heard: string[] }

/** The focused field's text, with its caret as "|". */
const typed = (page: Page) =>
  page.evaluate(() => {
    // Needs a focused input that tells its caret. For types such as email or number selectionStart
    // is null, and the caret would be shown at the front.
    const { value, selectionStart } = document.activeElement as HTMLInputElement
    return `${value.slice(0, selectionStart!)}|${value.slice(selectionStart!)}`
  })

async function press(page: Page, ...keys: string[]) {
  for (const key of keys) await page.keyboard.press(key)
  return typed(page)
}

const listenForBlur = (page: Page) =>
  page.evaluate(() => {
    const heard: string[] = []
    Object.assign(window, { heard })
    // focusout bubbles and blur does not, so one listener on the document hears every field. The
    // list hangs on window because a later evaluate has to reach it.
    document.addEventListener('focusout', ({ target }) => heard.push((target as Element).ariaLabel ?? ''))
  })
/**
 * splice empties the list as it reads, so a second call tells what has happened since the first.
 */
const heardBlurs = (page: Page) => page.evaluate(() => (window as unknown as Heard).heard.splice(0))

test('a press beside a text keeps the focus, and each field is one Tab stop', async ({ page }) => {
  await page.goto('/gallery?page=fields')
  const name = (await field(page, 'First name').boundingBox())!
  const beside = () => page.mouse.click(name.x - 10, name.y - 10)
  await beside()
  await expect(field(page, 'First name')).toBeFocused()
  await listenForBlur(page)
  // A field that loses the focus and takes it back at once would still pass a look at the focus,
  // so the blurs are counted.
  await beside()
  expect(await heardBlurs(page)).toEqual([])

  // One Tab for each field: a second stop inside any of them would make the next check fail.
  for (const next of ['Street and number', 'IBAN', 'City', 'E-mail']) {
    await page.keyboard.press('Tab')
    await expect(field(page, next)).toBeFocused()
  }
})

test('a read-only field opens by a press anywhere, by Enter and by Space', async ({ page }) => {
  await page.goto('/gallery?page=fields')
  const phone = button(page, 'Phone').first()
  const { width, height } = (await phone.boundingBox())!
  // A quarter of the way in, close to the left edge and near the right one. With Enter and Space
  // after them that makes the five presses, each counted once.
  for (const x of [width / 4, 3, width - 24]) await phone.click({ position: { x, y: height / 2 } })
  await page.keyboard.press('Tab')
  await phone.focus()
  await page.keyboard.press('Enter')
  await page.keyboard.press('Space')
  await expect(page.getByText('pressed 5 times')).toBeVisible()
})

test('people type into a sheet while it still slides in, and nothing around it shifts', async ({ page }) => {
  await page.goto('/gallery?page=fields')
  await button(page, 'Open').first().click()
  await expect(field(page, 'Name')).toBeFocused()
  await page.keyboard.type('ada')
  // The field writes capitals. From ADA| the arrow gives AD|A, x and y give ADXY|A, and Backspace
  // takes the Y away.
  expect(await press(page, 'ArrowLeft', 'x', 'y', 'Backspace')).toBe('ADX|A')
  // Browsers scroll containers to bring a focused field into view, which would shift the sheet.
  // Inputs are left out, since they may scroll their own text.
  const shifted = await page.evaluate(
    () => Array.from(document.querySelectorAll('[aria-modal] *')).filter(({ scrollTop, tagName }) => scrollTop && tagName !== 'INPUT').length,
  )
  expect(shifted).toBe(0)
  await page.keyboard.press('Enter')
  await expect(field(page, 'Family name')).toBeFocused()
})

test('a closed keyboard comes back with a press on its field, and clearing a search keeps it', async ({ page }) => {
  const keyboard = page.getByText('Keyboard', { exact: true })
  for (const [name, at] of [
    ['search', 'Currency'],
    ['amounts', '€'],
  ] as const) {
    await page.goto(`/gallery?page=${name}`)
    await expect(field(page, at)).toBeVisible()
    await play(page, 'keyboard', { height: 300 })
    await field(page, at).click()
    await expect(keyboard).toBeVisible()
    await play(page, 'keyboard', { closed: true })
    await expect(keyboard).toBeHidden()
    const { x, y } = await placeOf(field(page, at))
    // Six to the left of the field's own box, so the press lands beside the text and still has to
    // bring the keyboard back.
    await page.mouse.click(x - 6, y + 2)
    await expect(keyboard).toBeVisible()
  }

  await page.goto('/gallery?page=search')
  // It takes the focus a moment after the page has come.
  await expect(field(page, /^Name, @tag/)).toBeFocused()
  await field(page, 'Currency').click()
  await page.keyboard.type('eu')
  await listenForBlur(page)
  await button(page, 'Clear search').first().click()
  await expect(field(page, 'Currency')).toHaveValue('')
  await expect(field(page, 'Currency')).toBeFocused()
  expect(await heardBlurs(page)).toEqual([])
})

test('dates, phone numbers and amounts are corrected in their middle', async ({ page }) => {
  const left = (times: number) => Array<string>(times).fill('ArrowLeft')
  await page.goto('/gallery?page=fields')
  await field(page, 'Date of birth').click()
  expect(await press(page, ...'12051990')).toBe('12.05.1990|')
  // Four to the left is 12.05.|1990. Backspace there passes over the dot and takes the 5, and the
  // remaining digits are set anew as 12.01.990, with the caret still behind the 0.
  expect(await press(page, ...left(4), 'Backspace')).toBe('12.0|1.990')
  expect(await press(page, '6')).toBe('12.06.|1990')

  await page.goto('/gallery?page=phone')
  await field(page, 'Phone number').click()
  expect(await press(page, ...'6901234567')).toBe('690 123 4567|')
  // Five to the left lies before the blank, 690 123| 4567. The 3 goes, the 9 comes, and the caret
  // moves on behind the blank.
  expect(await press(page, ...left(5), 'Backspace', '9')).toBe('690 129 |4567')

  await page.goto('/gallery?page=amounts')
  await field(page, '€').click()
  expect(await press(page, ...'1234.5')).toBe('1,234.5|')
  // Six to the left is 1|,234.5. With the 1 gone, 9 and 8 are typed in front of 234.5, and the
  // comma is set anew.
  expect(await press(page, ...left(6), 'Backspace', '9', '8')).toBe('98,|234.5')
})

test('a figure shrinks to fit, its symbol does not, and its caret is seen', async ({ page }) => {
  await page.goto('/gallery?page=amounts')
  const entry = field(page, '€')
  await entry.click()
  await expect(entry).not.toHaveCSS('caret-color', 'rgba(0, 0, 0, 0.004)')
  const symbol = page.getByText('€', { exact: true }).first()
  const before = (await symbol.boundingBox())!
  await page.keyboard.type('123456789012')
  const figure = (await page.getByText('123,456,789,012', { exact: true }).boundingBox())!
  // Wide enough to show that the room is used, and narrow enough to show that twelve digits stay
  // within it.
  expect(figure.width).toBeGreaterThan(270)
  expect(figure.width).toBeLessThanOrEqual(281)
  expect((await symbol.boundingBox())!).toMatchObject({ y: before.y, height: before.height })
})

test('no answer about a tag ever stands beside another one', async ({ page, world }) => {
  await world.signIn(page, 'ada')
  // Signing in has to be through before the next goto, which would otherwise cut it off.
  await page.waitForURL((url) => !url.pathname.startsWith('/sign-in-as'))
  await page.goto('/gallery?page=tag')
  await expect(page.getByText('your own tag is ada')).toBeVisible()
  const message = page.getByText(/^(This tag is free|Somebody else has this tag already)$/).first()
  await field(page, 'Your tag').click()
  await page.keyboard.type('bob_2')
  await expect(message).toHaveText('Somebody else has this tag already')
  // Each answer now takes at least half a second. At the look 700 ms after the 3, an answer about
  // bob_23 may have come, while the one about bob_234, asked for 400 ms ago at the earliest,
  // cannot.
  await world.control('PUT', '/delays', { '/usernames/check/*': 500 })
  await page.keyboard.type('3')
  await page.waitForTimeout(300)
  await page.keyboard.type('4')
  await page.waitForTimeout(400)
  // Two samples further down show one message each.
  await expect(page.getByText(/^(This tag is free|Somebody else has this tag already)$/)).toHaveCount(2)
  await expect(message).toHaveText('This tag is free')
})
