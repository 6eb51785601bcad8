import { expect, type Page } from '@playwright/test'
import { played } from './phone'
import type { World } from './world'

/** What a person sees and does. Texts are whole ones, patterns match a part. */
export const text = (page: Page, shown: string) => page.getByText(shown, { exact: true })

export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })

export const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true })

/** Of several with this name, the one in front. */
export const press = (page: Page, name: string | RegExp) => button(page, name).last().click()

/** One of a picker's list, found by its search. */
export async function choose(page: Page, picker: string | RegExp, choice: string, search = 'Search country'): Promise<void> {
  await press(page, picker)
  await field(page, search).fill(choice)
  await page.getByRole('radio', { name: choice }).click()
  await expect(field(page, search)).toBeHidden()
}

/** Of the outside page in front, which would miss the press while it still slides in. */
export async function pressOnPage(page: Page, name: string): Promise<void> {
  const shown = page.locator('iframe').last()
  await shown.hover()
  await shown.contentFrame().getByRole('button', { name }).click()
}

export const lockScreen = (page: Page) => page.getByText('Enter passcode')

export async function typePasscode(page: Page, digits: string): Promise<void> {
  for (const digit of digits) await press(page, digit)
}

/** By the face, which the lock asks for by itself. */
export async function unlock(page: Page): Promise<void> {
  await press(page, 'Recognise me')
  await expect(lockScreen(page)).toBeHidden()
}

/** From the welcome page through the code in the mailbox. */
export async function enterByMail(page: Page, world: World, way: 'Log In' | 'Sign Up', address: string): Promise<void> {
  await press(page, way)
  await page.getByPlaceholder('name@example.com').fill(address)
  await press(page, 'Continue')
  await expect(page).toHaveURL(/verify-code/)
  const [mail] = await world.control<{ code: string }[]>('GET', `/mailbox?to=${address}`)
  await page.getByLabel('One-time code').fill(mail!.code)
}

/** Needs the permissions "clipboard-read" and "clipboard-write". */
export const copied = (page: Page) => page.evaluate(() => navigator.clipboard.readText())

/** Every text that went to the phone's share sheet. */
export const shared = (page: Page) => played<string[]>(page, 'textSharing', 'shared')

/** Of a document or a face. The camera may still be warming up. */
export const takePhoto = (page: Page) =>
  expect(async () => {
    await press(page, 'Take photo')
    await expect(text(page, 'Verify picture')).toBeVisible({ timeout: 2000 })
  }).toPass()
