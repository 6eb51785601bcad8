/*
 * Goes through the gallery's sample form by keyboard: Enter leads from field to field, even when
 * the country takes a field away or brings it back. Then it checks when a wrong e-mail is
 * reported, and that saving runs once at a time. The steps build on each other, since the form
 * keeps its values throughout.
 */
import { button, field } from './person'
import { expect, test } from './world'

test('a form walks through the fields that are there, speaks up once a field is left, and saves one at a time', async ({ page }) => {
  await page.goto('/gallery?page=form')
  // Enter is pressed in whichever field has the focus, so each call relies on where the one before
  // it ended.
  const enter = async (next: string) => {
    await page.keyboard.press('Enter')
    await expect(field(page, next)).toBeFocused()
  }
  await field(page, 'City').focus()
  await enter('Region')

  // The region goes, and comes back between the others.
  for (const [country, after] of [
    ['Greece', 'Date of birth'],
    ['United States of America', 'Region'],
  ] as const) {
    await button(page, /Country/).click()
    await field(page, 'Search country').fill(country)
    await page.getByText(country, { exact: true }).last().click()
    // The search has to be gone first, or the click on City could meet the sheet.
    await expect(field(page, 'Search country')).toBeHidden()
    await field(page, 'City').click()
    await enter(after)
  }
  await enter('Date of birth')
  await enter('Phone')
  await enter('E-mail')

  // The half address stays unremarked while it is typed, is reported once Enter leaves it, and an
  // empty field is no error.
  const wrong = page.getByText('Enter a valid email address')
  await page.keyboard.type('ada@')
  await expect(wrong).toBeHidden()
  await page.keyboard.press('Enter')
  await expect(wrong).toBeVisible()
  await field(page, 'E-mail').fill('')
  await expect(wrong).toBeHidden()
  await field(page, 'E-mail').fill('ada@example.org')
  await expect(button(page, 'Save').first()).toBeDisabled()
  await field(page, 'First name').fill('Ada')
  await expect(button(page, 'Save').first()).toBeEnabled()

  await field(page, 'E-mail').press('Enter')
  await expect(button(page, 'Save').first()).toHaveAttribute('aria-busy', 'true')
  // Pressed while the first save is still busy. The count of 2 at the end shows that it started
  // none of its own: the first save ended without a result, and the second was the button's.
  await field(page, 'E-mail').press('Enter')
  await button(page, 'Okay').first().click()
  await expect(field(page, 'First name')).toHaveValue('Ada')
  await expect(page.getByText('Nothing saved yet')).toBeVisible()
  await button(page, 'Save').first().click()
  await expect(page.getByText('Save 2: Ada')).toBeVisible()
})
