import type { Page } from '@playwright/test'
import { button, choose, enterByMail, expectSoon, field, press, pressOnPage, text } from './person'
import { expect, play, test, type World } from './world'

// A whole check is a long way, on a busy machine almost a minute.
test.describe.configure({ timeout: 120_000 })

const STEPS = '/profile/account/kyc-flow'
const at = (page: Page, step: string) => expect(page).toHaveURL(`${STEPS}/${step}`)

async function begin(page: Page, world: World, person: string) {
  await world.openHome(page, person)
  await press(page, 'Profile')
  await press(page, /^Account/)
  await press(page, /^Cards Verification/)
  await press(page, 'Start verification')
}

/** As far as the form that sends the application. */
async function fillForms(page: Page, world: World) {
  await begin(page, world, 'bob')
  await choose(page, /^Country of tax residence/, 'Greece')
  await press(page, 'Continue')
  await at(page, 'address')
  for (const [name, value] of Object.entries({ 'Postal code': '10563', 'Town or city': 'Athens', 'State or region': 'Attica', 'Street address': 'Ermou 12' })) {
    await field(page, name).fill(value)
  }
  await press(page, 'Continue')
  await at(page, 'occupation')
  await choose(page, /^Occupation/, 'Nurse', 'Search')
  await press(page, /^What will you use/)
  await page.getByRole('radio', { name: 'Travel' }).click()
  await field(page, 'Annual income').fill('45000')
  await field(page, 'Expected monthly spend').fill('2000')
}

async function applications(world: World) {
  const log = await world.control<{ method: string; body: object }[]>('GET', '/requests?path=/kyc/rain/applications')
  return log.map(({ body }) => body)
}

const person = { occupation: '29-1141', annualSalary: '45000', accountPurpose: 'Travel', expectedMonthlyVolume: '2000' }
const address = { line1: 'Ermou 12', city: 'Athens', region: 'Attica', postalCode: '10563', countryCode: 'GR' }

test('who wants a card tells who they are, is asked for what is missing, shows a document, waits, and accepts the agreements', async ({ page, world }) => {
  await fillForms(page, world)
  await world.control('POST', '/rules', { path: '/kyc/rain/applications', status: 500, body: { message: 'We are closed' } })
  await press(page, 'Continue')
  await expect(text(page, 'We are closed')).toBeVisible()
  await press(page, 'Okay')
  await expect(field(page, 'Annual income')).toHaveValue('45000')
  await press(page, 'Continue')

  await at(page, 'dob')
  await field(page, 'dd.mm.yyyy').fill('05031990')
  await press(page, 'Continue')
  await at(page, 'phone')
  await field(page, 'Phone number').fill('6912345678')
  await press(page, 'Continue')
  await at(page, 'hosted')
  const told = { ...person, address, birthDate: '1990-03-05', phoneCountryCode: '30', phoneNumber: '6912345678' }
  expect(await applications(world)).toEqual([{ ...person, address }, { ...person, address }, told])

  await press(page, 'Allow')
  await world.control('POST', '/rules', { path: '/kyc/rain/status', delayMs: 1500, times: 2 })
  await pressOnPage(page, 'Finish verification')
  // The issuer decides while the first answer is still on its way.
  await expect(text(page, 'Checking status…')).toBeVisible()
  await world.control('PUT', '/clock', { advanceMs: 20_000 })
  await expect(text(page, "You're verified!")).toBeVisible()
  await press(page, 'Continue')
  await at(page, 'agreements')
  await press(page, 'Approve all')
  await press(page, 'Continue')
  await expect(page).toHaveURL('/')
  await expect(text(page, 'Total balance')).toBeVisible()
})

test('an answer opens nothing once its form was left, and no form comes back once the issuer has taken it', async ({ page, world }) => {
  await world.control('PATCH', '/people/bob', { kycProfile: { dateOfBirth: '1990-03-05', phone: '+306912345678' } })
  await fillForms(page, world)
  await world.control('POST', '/rules', { path: '/kyc/rain/applications', delayMs: 1500 })
  await press(page, 'Continue')
  await expect(button(page, 'Continue').last()).toHaveAttribute('aria-busy', 'true')
  await page.goBack()
  await at(page, 'address')
  await page.waitForTimeout(2000)
  await at(page, 'address')

  await press(page, 'Continue')
  await at(page, 'occupation')
  await press(page, 'Continue')
  await at(page, 'hosted')
  await page.goBack()
  await expect(page).toHaveURL('/profile/account')
})

test('whoever is refused reads why, at once and whenever they come back, and goes on from there', async ({ page, world }) => {
  await page.clock.install()
  await world.openHome(page, 'issuer-review')
  await press(page, 'Profile')
  await press(page, /^Account/)
  await press(page, /^Cards Verification/)
  await expect(text(page, 'Verification under review')).toBeVisible()
  await world.control('PATCH', '/people/issuer-review', { issuer: 'information' })
  const reason = text(page, 'The document has expired')
  await expectSoon(page, reason)
  await press(page, 'Continue verification later')
  await press(page, /^Cards Verification.*Action needed/)
  await expect(reason).toBeVisible()
  await press(page, 'Review my details')
  await at(page, 'hosted')
})

test('Back on the wait and on the terms leaves the check', async ({ page, world }) => {
  await world.openHome(page, 'issuer-terms')
  await press(page, 'Profile')
  await press(page, /^Account/)
  await expect(page).toHaveURL('/profile/account')
  await play(page, 'linksIn', { open: `${STEPS}/pending` })
  await at(page, 'terms')
  await page.goBack()
  await expect(page).toHaveURL('/profile/account')

  await press(page, /^Cards Verification/)
  await press(page, 'Start verification')
  await at(page, 'terms')
  await world.control('POST', '/scripts', { kind: 'termsReads', steps: Array(3).fill({}) })
  await press(page, 'Accept')
  await at(page, 'pending')
  await page.goBack()
  await expect(page).toHaveURL('/profile/account')
  await page.goBack()
  await expect(page).toHaveURL('/profile')
})

test('during sign-up the check leads on to the step that is due, and leaves none of its own behind', async ({ page, world }) => {
  await world.control('PATCH', '/people/bob', { issuer: 'approved' })
  await page.goto('/')
  await enterByMail(page, world, 'Log In', 'bob@ulvera.example')
  await expect(page).toHaveURL('/passcode')
  await play(page, 'linksIn', { open: 'ulvera://kyc/intro' })
  await press(page, 'Start verification')
  await expect(page).toHaveURL('/kyc/agreements')
  await press(page, 'Approve all')
  await press(page, 'Continue')
  await expect(page).toHaveURL('/passcode')
  await press(page, 'Back')
  await expect(button(page, 'Back')).toBeHidden()
  await expect(page).toHaveURL('/passcode')
})
