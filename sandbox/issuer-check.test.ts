/*
 * Runs the card issuer's check against a real sandbox: application, hosted page, review, terms and
 * decision. Bob's caller plays the app, `onPage` presses the buttons of the hosted pages, and the
 * control caller moves the clock or scripts the outcome. All tests share one server and start from
 * a reset world, so scripts and decisions do not carry over.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest'
import { startSandbox, type Sandbox } from '.'
import { ask, callersOf } from './test-caller'

let world: Sandbox

beforeAll(async () => void (world = await startSandbox({ port: 5600 })))
afterAll(() => world.close())
beforeEach(() => world.reset())

const { control, as } = callersOf(() => world)

/**
 * The empty postal code is accepted: the whole application passes with it, and it is not among the
 * missing fields either.
 */
const address = { line1: '1 Elm Street', city: 'Austin', region: 'Texas', postalCode: '', countryCode: 'US' }
const occupation = { occupation: '15-1132', annualSalary: '45000', accountPurpose: 'Travel', expectedMonthlyVolume: '0' }
const LINK = '/kyc/rain/hosted?redirect=http%3A%2F%2Flocalhost%3A8080%2Fkyc%2Frain%2Fdone'

/** What the buttons of a hosted page call. */
const onPage = ({ url }: { url: string }, what: string) => ask(world.apiUrl, `POST ${new URL(url).pathname}/${what}`)

test('an application names what is missing, then leads over the page and the review to an approval', async () => {
  const bob = await as('bob')
  expect(await bob('POST /kyc/rain/applications', occupation)).toMatchObject({
    status: 422,
    missing: ['birthDate', 'phoneCountryCode', 'phoneNumber', 'address.line1', 'address.city', 'address.region', 'address.countryCode'],
  })
  const whole = { ...occupation, address, birthDate: '1990-03-05', phoneCountryCode: '1', phoneNumber: '2025550123' }
  // Once nothing is missing, the form of the values counts. The comma in 45,000 is refused and
  // only that field is named.
  expect(await bob('POST /kyc/rain/applications', { ...whole, annualSalary: '45,000' })).toMatchObject({ status: 422, details: ['annualSalary'] })
  expect(await bob('POST /kyc/rain/applications', whole)).toMatchObject({ status: 'not_started', applicationStatus: 'needsVerification' })
  // The profile joins the phone from its two fields, '1' and '2025550123', into '+12025550123'.
  expect((await bob('GET /users/me')).kycProfile).toMatchObject({ phone: '+12025550123', address: '1 Elm Street', country: 'US' })

  await onPage(await bob(`GET ${LINK}`), 'finish')
  expect(await bob('GET /kyc/rain/status')).toMatchObject({ status: 'pending', applicationStatus: 'pending' })
  // Finishing the page only starts the review; twenty seconds on the sandbox clock end it.
  await control('PUT /clock', { advanceMs: 20_000 })
  expect(await bob('GET /kyc/rain/status')).toMatchObject({ status: 'approved', applicationStatus: 'approved' })
})

test('a script puts the terms between, whose acceptance is noted late', async () => {
  const bob = await as('bob')
  // Queued before the page is finished, so that the review follows the script and stops at the
  // terms instead of an approval.
  await control('POST /scripts', { kind: 'issuer', person: 'bob', steps: [{ status: 'terms', afterMs: 1000 }] })
  // Two steps mean two status reads that still show the terms as not accepted, although they have
  // been.
  await control('POST /scripts', { kind: 'termsReads', person: 'bob', steps: [{ status: 'terms' }, { status: 'terms' }] })
  await onPage(await bob(`GET ${LINK}`), 'finish')
  const page = await bob('GET /kyc/rain/terms')
  // The review has not reached the terms yet, so accepting them is a conflict. The same page works
  // once the clock has moved.
  expect(await onPage(page, 'accept')).toMatchObject({ status: 409 })
  await control('PUT /clock', { advanceMs: 30_000 })
  await onPage(page, 'accept')
  // The reads run one after the other, and their order counts: the first two use up the scripted
  // steps, and the third shows the approval.
  const reads = [await bob('GET /kyc/rain/status'), await bob('GET /kyc/rain/status'), await bob('GET /kyc/rain/status')]
  expect(reads.map(({ applicationStatus }) => applicationStatus)).toEqual(['tosNotAccepted', 'tosNotAccepted', 'approved'])
})

test('what the controls decide during a review stands', async () => {
  const bob = await as('bob')
  await onPage(await bob(`GET ${LINK}`), 'finish')
  await control('PATCH /people/bob', { issuer: 'refused' })
  // Three times as long as the approval takes in the first test, so a review that still ran on
  // would have overwritten the decision.
  await control('PUT /clock', { advanceMs: 60_000 })
  expect(await bob('GET /kyc/rain/status')).toMatchObject({ status: 'rejected' })
})

test('a page serves one visit', async () => {
  const { url } = await (await as('bob'))(`GET ${LINK}`)
  // Merely opening the page uses it up; no button is pressed between the two visits.
  const open = async () => (await ask(world.apiUrl, `GET ${new URL(url).pathname}`)).body
  expect(await open()).toContain('Finish verification')
  expect(await open()).toContain('has been used')
})
