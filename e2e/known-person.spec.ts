import { expect, test } from './world'

test('a known person needs a passcode on a new device, and none of the other steps; next time only the lock', async ({ page, world }) => {
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click()
  const digits = async (text: string) => {
    for (const digit of text) await press(digit)
  }
  const logIn = async () => {
    await press('Log In')
    await page.getByPlaceholder('name@example.com').fill('ada@ulvera.example')
    await press('Continue')
    await expect(page).toHaveURL(/verify-code/)
    const [mail] = await world.control<{ code: string }[]>('GET', '/mailbox?to=ada@ulvera.example')
    await page.getByLabel('One-time code').fill(mail!.code)
  }
  const home = page.getByRole('button', { name: 'Portfolio', exact: true })

  await page.goto('/')
  await logIn()
  await expect(page).toHaveURL('/passcode')
  // Beneath it there is only the sign-in.
  await expect(page.getByRole('button', { name: 'Back', exact: true })).toBeHidden()
  await page.goBack()
  await expect(page.getByText('Create passcode')).toBeVisible()
  await digits('123456123456')
  await press('Enable Face ID')
  await press('Cancel')
  // Her passcode is stored, and still home waits for her answer.
  await expect(page.getByText('Not now')).toBeVisible()
  await expect(page).toHaveURL('/passcode')
  await press('Not now')
  await expect(home).toBeVisible()
  await expect(page.getByText('Enter passcode')).toBeHidden()

  await world.control('PUT', '/auth', { revoke: true })
  await page.reload()
  await logIn()
  await expect(page.getByText('Enter passcode')).toBeVisible()
  await digits('123456')
  await expect(home).toBeVisible()
})
