/*
 * Walks people through an identity check in the browser, by camera, by gallery or on the
 * provider's own page, and looks at where they stand afterwards. The helpers each carry one
 * stretch of the way and leave the page where the next stretch starts, so their order in a test is
 * the order of the app's pages. The world object is the server's side: through it tests change
 * people, the clock, scripts and failure rules, and read back which requests arrived. The phone's
 * side, its camera and location, is set by prepare and changed later by play.
 */
import type { Page } from '@playwright/test'
import { button, choose, expectSoon, field, placeOf, press, pressOnPage, takePhoto, text, unlock } from './person'
import { played, prepare } from './phone'
import { expect, play, test, type World } from './world'

// A whole check is a long way, on a busy machine longer than a minute.
test.describe.configure({ timeout: 120_000 })

/**
 * A header and an end marker with no page between them: enough to be handed over, not to be shown.
 */
const bill = { name: 'bill.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4\n%%EOF') }
const PIXEL =
  '/9j/4AAQSkZJRgABAQEASABIAAD/2wBDAAMCAgICAgMCAgIDAwMDBAYEBAQEBAgGBgUGCQgKCgkICQkKDA8MCgsOCwkJDRENDg8QEBEQCgwSExIQEw8QEBD/yQALCAABAAEBAREA/8wABgAQEAX/2gAIAQEAAD8A0s8g/9k='
const photo = { name: 'photo.jpg', mimeType: 'image/jpeg', buffer: Buffer.from(PIXEL, 'base64') }

/**
 * Both permissions are granted beforehand, so no question from the phone interrupts a check. The
 * camera test takes the first one back with play.
 */
const PHONE = { pictures: { camera: 'granted', gallery: 'granted' }, location: { permission: 'granted' } }

/** Without a camera, papers and faces come from the gallery. */
async function begin(page: Page, world: World, person: string, hasCamera = false): Promise<void> {
  // Set before home opens, so the app meets this hardware from its start. With a camera the tests
  // go on with photograph, without one with handInPhoto.
  await prepare(page, { ...PHONE, hardware: { isReal: hasCamera } })
  await world.openHome(page, person)
  await press(page, 'Profile')
  await press(page, /^Account/)
  await press(page, /^Bank Transfers/)
  await press(page, 'Verify in the app')
}

async function handIn(page: Page, way: string, file: typeof photo, confirm: string): Promise<void> {
  // The wait has to be under way before the press, because a chooser that opens while nobody
  // listens is missed. Promise.all starts both and gives back the chooser first.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), press(page, way)])
  await chooser.setFiles(file)
  await press(page, confirm)
}

const handInPhoto = (page: Page) => handIn(page, 'Upload from gallery', photo, 'Use this photo')

async function photograph(page: Page): Promise<void> {
  await takePhoto(page)
  await press(page, 'Use this photo')
}

async function acceptTerms(page: Page): Promise<void> {
  await press(page, 'Approve all')
  await press(page, 'Continue')
}

/** Birth date, name and phone. */
async function tellPerson(page: Page, phone: string): Promise<void> {
  // Digits without dots, read by the field's pattern: day 05, month 03, year 1990.
  await field(page, 'dd.mm.yyyy').fill('05031990')
  await press(page, 'Continue')
  // Both pages have a Continue, so the second press waits for the name page. Nothing is typed
  // there, which means the name has to be filled in already.
  await expect(text(page, 'Full name')).toBeVisible()
  await press(page, 'Continue')
  // The next line takes whichever textbox comes last, so the address has to say first that this is
  // the phone page.
  await expect(page).toHaveURL(/phone$/)
  await page.getByRole('textbox').last().fill(phone)
  await press(page, 'Continue')
}

async function answer(page: Page): Promise<void> {
  await press(page, /^What do you do/)
  await text(page, 'Employed').click()
  await press(page, /^Where does the money/)
  await text(page, 'Salary').click()
  // The source of money is confirmed with Add, while the occupation is settled by the tap itself.
  await press(page, 'Add')
  await press(page, 'Continue')
}

type Asked = { method: string; path: string; body?: { type?: string } }
/**
 * Keeps the order of the log and turns { method: 'POST', path: '/kyc/info' } into 'POST
 * /kyc/info'. Reads are left out, since how often a page asks for its state depends on timing.
 */
const handedIn = (world: World) =>
  (world.requestLog() as Asked[]).filter(({ method, path }) => method !== 'GET' && /kyc|users/.test(path)).map(({ method, path }) => `${method} ${path}`)

test('who lives in Germany hands in a bill, a passport, answers and a face, waits, and is home', async ({ page, world }) => {
  await begin(page, world, 'hana', true)
  await choose(page, /^Nationality/, 'Germany')
  await press(page, 'Continue')
  await acceptTerms(page)
  await handIn(page, 'Upload PDF', bill, 'Upload this file')
  await tellPerson(page, '15123456789')
  await press(page, 'Passport')
  await photograph(page)
  await answer(page)
  await photograph(page)
  await expect(text(page, 'Identity submitted')).toBeVisible()
  // Moves the server's clock by 20 seconds in place of waiting them out. It comes after the
  // submitted page is seen, so that the check is already running when the time passes.
  await world.control('PUT', '/clock', { advanceMs: 20_000 })
  await expect(text(page, "You're verified!")).toBeVisible()
  await press(page, 'Continue')
  await expect(page).toHaveURL('/')
  // Compares order and number, so a call sent twice fails as surely as one left out. The three
  // documents are the bill, the passport and the face, in that order.
  expect(handedIn(world)).toEqual([
    'PATCH /users/me',
    'POST /kyc/start',
    'POST /kyc/tos/accept',
    'POST /kyc/documents',
    'POST /kyc/info',
    'PATCH /users/me',
    'POST /kyc/documents',
    'POST /kyc/questionnaires',
    'POST /kyc/documents',
    'POST /kyc/complete',
  ])
  await press(page, 'Profile')
  await press(page, /^Account/)
  await press(page, /^Bank Transfers/)
  await expect(text(page, 'Verified by KYC')).toBeVisible()
})

test('an American types number and address, and finds every page filled on the way back', async ({ page, world }) => {
  await begin(page, world, 'bob')
  await press(page, 'Continue')
  await acceptTerms(page)
  // Typed as people paste it, with blanks around it and dashes within; the page has to let it
  // pass.
  await field(page, 'SSN').fill(' 123-45-6789 ')
  await press(page, 'Continue')
  await press(page, 'Enter address manually')
  // Waits until the phone's position has filled the form. Typing earlier would risk that a late
  // position overwrites the address.
  await expect(field(page, 'Latitude')).toHaveValue('37.98')
  for (const [name, value] of Object.entries({ 'Postal code': '78701', 'Town or city': 'Austin', 'Street address': '1 Elm Street' })) await field(page, name).fill(value)
  await press(page, 'Continue')
  await tellPerson(page, '2025550123')
  await press(page, "ID/Driver's license")
  await handInPhoto(page)
  await expect(text(page, 'Take a photo of the back of your ID')).toBeVisible()
  // Whatever fails, it is both sides again.
  await world.control('POST', '/rules', { method: 'POST', path: '/kyc/documents', status: 422, body: { message: 'Too dark' } })
  // The refusal was laid down after the front was taken, so it meets the upload that the back sets
  // off. It strikes once: both sides go through after Try again.
  await handInPhoto(page)
  await expect(text(page, 'Too dark')).toBeVisible()
  await press(page, 'Try again')
  await expect(text(page, 'Take a photo of the front of your ID')).toBeVisible()
  await handInPhoto(page)
  await expect(text(page, 'Take a photo of the back of your ID')).toBeVisible()
  await handInPhoto(page)
  await answer(page)
  await expect(text(page, "Let's make sure it's you")).toBeVisible()
  await page.goBack()
  await expect(text(page, 'Occupation & funding')).toBeVisible()
  // The provider takes answers once.
  await press(page, 'Continue')
  await expect(text(page, "Let's make sure it's you")).toBeVisible()

  // The way in reverse, one page for each step back. The photo pages between the choice of
  // document and the questions are not among them, so going back passes over pictures already
  // handed in.
  for (const shown of ['Occupation & funding', 'Choose document to verify your identity', 'Phone number', 'Full name', 'Date of birth', 'Home address']) {
    await page.goBack()
    await expect(text(page, shown).first()).toBeVisible()
  }
  for (const shown of ['Confirm your home address', 'Tax identification number', 'Your agreements', 'Nationality & tax residence', 'Verify your identity']) {
    await page.goBack()
    await expect(text(page, shown).first()).toBeVisible()
  }

  // A reload forgets every answer, and a document without its country would be refused for ever.
  await page.goto('/profile/account/kyc-due-flow/document')
  // Loading an address starts the app afresh, which locks it.
  await unlock(page)
  await expect(button(page, 'Verify in the app')).toBeVisible()
})

test('an end whose answer was lost is an end, and after a rejection all begins anew', async ({ page, world }) => {
  await begin(page, world, 'bob')
  // Cuba leads to a page whose way on is another country; Japan, chosen next, lets the check go
  // on.
  await choose(page, /^Tax residence/, 'Cuba')
  await press(page, 'Continue')
  await press(page, 'Change country')
  await choose(page, /^Tax residence/, 'Japan')
  await press(page, 'Continue')
  await acceptTerms(page)
  await field(page, 'TIN').fill('1')
  await press(page, 'Continue')
  // The permission stays granted, but no position comes, which is a different case from a refusal.
  await play(page, 'location', { isFound: false })
  // The second tap must not open the country, which comes to lie there.
  await button(page, 'Enter address manually').dblclick({ delay: 60, position: { x: 100, y: 12 } })
  await expect(page.getByText(/needs your location/)).toBeVisible()
  // Its lower half fades out above the footer, and can be pressed all the same.
  const { x, y, height } = await placeOf(button(page, 'Upload proof of address'))
  // A click by coordinates goes to whatever lies at that point, without the checks a locator's
  // click makes first. At 0.7 of the height, a button 50 high is hit 35 below its top edge.
  await page.mouse.click(x + 40, y + height * 0.7)
  await handIn(page, 'Upload PDF', bill, 'Upload this file')
  await tellPerson(page, '9012345678')
  await press(page, 'Passport')
  await handInPhoto(page)
  // In Japan nobody asks for answers.
  await expect(text(page, "Let's make sure it's you")).toBeVisible()
  // Script and rule both have to be in place before the last photo, which sets off the completing
  // call.
  await world.control('POST', '/scripts', { kind: 'due', person: 'bob', steps: [{ status: 'rejected', afterMs: 1000 }] })
  // The server carries the call out and its answer is lost, so the app has to learn from the
  // check's state that it was submitted.
  await world.control('POST', '/rules', { method: 'POST', path: '/kyc/complete', carryOut: true, drop: true })
  await handInPhoto(page)
  await expect(text(page, 'Identity submitted')).toBeVisible()
  await expect(text(page, "We couldn't verify your identity")).toBeVisible({ timeout: 10_000 })
  await press(page, 'Try again')
  await expect(button(page, 'Verify in the app')).toBeVisible()
  // One step back leads to the account, not into the pages of the rejected check.
  await page.goBack()
  await expect(page).toHaveURL('/profile/account')
})

test('who leaves the provider’s page learns how the check stands, and sees its end by itself', async ({ page, world }) => {
  // Installed before the app loads, so that the app's timers run on a clock the test can move.
  await page.clock.install()
  await world.control('PATCH', '/people/bob', { due: 'resubmission_required' })
  await world.openHome(page, 'bob')
  await press(page, 'Profile')
  await press(page, /^Account/)
  await press(page, /^Bank Transfers/)
  await acceptTerms(page)
  await press(page, 'Allow')
  await pressOnPage(page, 'Submit for review')
  // Waits for the provider's last words, so the page is not left before the submission has gone
  // through.
  await expect(page.locator('iframe').last().contentFrame().getByText('You can close this page.')).toBeVisible()
  await page.goBack()
  await expect(text(page, 'Verification under review')).toBeVisible()
  // Changed on the server alone, with no press in the app: the page has to ask again by itself to
  // notice.
  await world.control('PATCH', '/people/bob', { due: 'rejected' })
  await expectSoon(page, button(page, 'Try again'))
  await press(page, 'Try again')
  await expect(button(page, 'Verify in the app')).toBeVisible()
})

test('who is refused at the provider’s page and begins again in the app finds the way back to the payment', async ({ page, world }) => {
  // Without a finished check the payment stops at Go to KYC, which is how this test gets into the
  // flow from a payment.
  await world.control('PATCH', '/people/ada', { due: 'not_started' })
  await world.withoutTopUpHint('ada')
  await world.openHome(page, 'ada')
  await press(page, 'Send')
  await press(page, /^Jonas/)
  await field(page, '$').fill('100')
  await press(page, 'Continue')
  await press(page, 'Go to KYC')
  await press(page, 'Verify via web')
  await acceptTerms(page)
  await press(page, 'Allow')
  await pressOnPage(page, 'Reject')
  await expect(page.locator('iframe').last().contentFrame().getByText('You can close this page.')).toBeVisible()
  await press(page, 'Close')
  await press(page, 'Try again')
  await expect(button(page, 'Verify in the app')).toBeVisible()
  await press(page, 'Back')
  // Back skips the ended check and lands on the payment, with its amount still in the field.
  await expect(page).toHaveURL('/send/amount')
  await expect(field(page, '$')).toHaveValue('100')
})

test('who refuses the camera is told where to allow it, and is asked no more after a second time', async ({ page, world }) => {
  await begin(page, world, 'hana', true)
  // Takes back the permission that begin had granted, before the first page that needs the camera.
  await play(page, 'pictures', { camera: 'ask' })
  await choose(page, /^Nationality/, 'Germany')
  await press(page, 'Continue')
  await acceptTerms(page)
  // Three visits to the camera page: two bring the phone's question and are refused, the third
  // shows the explanation without a question. In that last round the permission is granted from
  // the page before, so the next Continue finds a working camera.
  for (const isAsked of [true, true, false]) {
    if (isAsked) await press(page, "Don't allow")
    await expect(text(page, 'Ulvera needs camera access')).toBeVisible()
    await expect(page.getByRole('alertdialog')).toBeHidden()
    await press(page, 'Back')
    await expect(text(page, 'Your agreements')).toBeVisible()
    if (!isAsked) await play(page, 'pictures', { camera: 'granted' })
    await press(page, 'Continue')
  }
  await expect(button(page, 'Take photo')).toBeVisible()

  // Names the camera that is running, or gives an empty text when none is. It is polled after the
  // change, since the camera may take a moment to stop.
  const isOn = () => played<string>(page, 'cameras', 'isOn')
  expect(await isOn()).toBe('back')
  await play(page, 'app', { state: 'inactive' })
  await expect.poll(isOn, 'a camera runs in front only').toBe('')
})
