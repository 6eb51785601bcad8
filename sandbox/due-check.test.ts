/*
 * Runs the identity check end to end against a real sandbox over HTTP: a full application, a
 * second check after a move or a rejection, a further request, and an endorsement. Signed-in
 * callers send what the app would send, and the control caller moves the clock so that reviews end
 * without waiting. The tests share one server, which is reset before each of them; within a test
 * the order of calls matters, as each step relies on the state the last one left.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest'
import { startSandbox, type Sandbox } from '.'
import { ask, callersOf } from './test-caller'

let world: Sandbox

beforeAll(async () => void (world = await startSandbox({ port: 5800 })))
afterAll(() => world.close())
beforeEach(() => world.reset())

/**
 * Takes a function and not the sandbox itself, because `world` is assigned only once `beforeAll`
 * has run.
 */
const { control, as } = callersOf(() => world)

/**
 * These four bytes are enough to pass as a picture; other bytes are refused below although they
 * are sent with the same image type.
 */
const JPEG = new Uint8Array([0xff, 0xd8, 0xff, 0xe0])

/** Somebody's uploads: `hand({ type: 'SELFIE' })`. */
async function uploaderOf(person: string) {
  const { token } = await control(`POST /people/${person}/session`)
  return async (fields: Record<string, string>, bytes = JPEG) => {
    const body = new FormData()
    // The given fields are spread last and win over the defaults, so `{ type: 'SELFIE' }` goes out
    // with country US and the name a.jpg.
    for (const [name, value] of Object.entries({ issuingCountry: 'US', filename: 'a.jpg', ...fields })) body.append(name, value)
    body.append('file', new Blob([bytes], { type: 'image/jpeg' }), 'a.jpg')
    // No Content-Type is set by hand: `fetch` derives it from the form, together with the boundary
    // that separates the parts.
    const answer = await fetch(`${world.apiUrl}/api/v1/kyc/documents`, { method: 'POST', headers: { Authorization: `Bearer ${token}` }, body })
    // The HTTP status is called `code`, which leaves room for a `status` in the answer's own body.
    return { code: answer.status, ...(await answer.json()) }
  }
}

/** What the buttons of a hosted page call. */
const onPage = ({ url }: { url: string }, what: string) => ask(world.apiUrl, `POST ${new URL(url).pathname}/${what}`)

const person = { firstName: 'Bob', lastName: 'Finch', dob: '1990-03-05', nationality: 'US', taxResidenceCountry: 'US', phone: '+12025550123' }
const address = { country: 'US', postCode: '78701', town: 'Austin', street: '1 Elm Street' }
const answers = [
  { id: 'occupation', value: ['Employed'] },
  { id: 'funds', value: ['salary'] },
  { id: 'pep', value: ['false'] },
  { id: 'third-party', value: ['false'] },
]

test('an American hands in all that is asked for, and is approved', async () => {
  const [bob, hand] = [await as('bob'), await uploaderOf('bob')]
  // Data sent before the check is started meets a conflict; starting and accepting the terms come
  // first.
  expect(await bob('POST /kyc/info', { ssn: '1' })).toMatchObject({ status: 409 })
  expect(await bob('POST /kyc/start')).toMatchObject({ status: 'not_started', tos: { status: 'pending' } })
  await bob('POST /kyc/tos/accept')
  // `toEqual` pins the order as well as the content of what is still missing.
  expect((await bob('POST /kyc/complete')).details).toEqual([
    { info: { ssn: '' } },
    { info: { address: '' } },
    { templateId: 'funds-3' },
    { category: 'ID' },
    { category: 'SELFIE' },
    ...['firstName', 'lastName', 'dob', 'phone', 'nationality'].map((name) => ({ info: { [name]: '' } })),
  ])

  await bob('POST /kyc/info', { ssn: '123-45-6789' })
  // Only the latitude is named: it has two decimals, while the longitude has six. The next call
  // sends both with six.
  expect(await bob('POST /kyc/info', { address, location: { latitude: '30.27', longitude: '-97.740000' } })).toMatchObject({ details: ['latitude'] })
  await bob('POST /kyc/info', { address, location: { latitude: '30.270000', longitude: '-97.740000' } })
  await bob('POST /kyc/info', person)
  // The back of a card is refused as long as its front has not been handed in.
  expect(await hand({ type: 'ID_CARD', variant: 'BACK_SIDE' })).toMatchObject({ code: 422 })
  await hand({ type: 'ID_CARD', variant: 'FRONT_SIDE' })
  await hand({ type: 'ID_CARD', variant: 'BACK_SIDE' })
  expect(await hand({ type: 'SELFIE' }, new Uint8Array([0, 1, 2, 3]))).toMatchObject({ code: 422 })
  await hand({ type: 'SELFIE' })
  await bob('POST /kyc/questionnaires', { templateId: 'funds-3', answers })
  expect(await bob('POST /kyc/complete')).toMatchObject({ status: 'pending' })
  // Twenty seconds on the sandbox clock take the review from pending to approved.
  await control('PUT /clock', { advanceMs: 20_000 })
  expect(await bob('GET /kyc/status')).toMatchObject({ status: 'approved' })
  // The profile uses other names than the forms: `town` comes back as `city`, and `ssn` as
  // `taxId`.
  expect((await bob('GET /users/me')).kycProfile).toMatchObject({ city: 'Austin', taxId: '123-45-6789', phone: '+12025550123' })
})

test('who moves gets another check, and so does who was rejected', async () => {
  const bob = await as('bob')
  // Shortens each requirement to the first name it has, so { category: 'ID' } becomes 'ID'. Each
  // look also calls start again, which is how a new country takes effect.
  const asks = async () => (await bob('POST /kyc/start')).requirements.map(({ key, category, templateId }: Record<string, string>) => key ?? category ?? templateId)
  expect(await asks()).toEqual(['ssn', 'address', 'funds-3', 'ID', 'SELFIE'])
  // Germany drops the ssn and address and asks for a proof of address; Japan, below, asks for a
  // tin and the address but for no questionnaire.
  await bob('PATCH /users/me', { taxResidenceCountry: 'DE' })
  expect(await asks()).toEqual(['PROOF_OF_ADDRESS', 'funds-3', 'ID', 'SELFIE'])
  await bob('PATCH /users/me', { taxResidenceCountry: 'JP' })
  expect(await asks()).toEqual(['tin', 'address', 'ID', 'SELFIE'])
  await onPage(await bob('GET /kyc/hosted'), 'reject')
  expect(await bob('GET /kyc/status')).toMatchObject({ status: 'rejected' })
  // After a rejection, start opens a new check, whose terms are pending once more.
  expect(await bob('POST /kyc/start')).toMatchObject({ status: 'not_started', tos: { status: 'pending' } })
})

test('a further request is finished on its page, once', async () => {
  const person = await as('due-requests')
  const [video] = (await person('GET /kyc/status')).dueDiligence
  await onPage(await person(`GET /kyc/due-diligence/${video.id}/link`), 'finish')
  expect((await person('GET /kyc/status')).dueDiligence[0]).toMatchObject({ status: 'submitted', pendingChecks: [] })
  // With no check pending, the link is refused, so the page cannot be finished a second time.
  expect(await person(`GET /kyc/due-diligence/${video.id}/link`)).toMatchObject({ status: 409, reason: 'no_pending_check' })
})

test('an endorsement takes its agreements one by one, then its page', async () => {
  const ada = await as('ada')
  const { submissionId } = await ada('POST /kyc/endorsements/aed_local')
  // The submission id ties each acceptance to the endorsement started above.
  const accept = (documentSetId: string) => ada(`POST /kyc/agreements?submissionId=${submissionId}`, { documentSetId })
  const asks = async () => (await ada('GET /kyc/endorsements/aed_local')).requirements
  await accept('ds-1')
  // The first requirement still holds one of its agreements. The second acceptance removes that
  // requirement, finishing the page removes the last one, and approval follows ten seconds later.
  expect((await asks())[0].agreements).toHaveLength(1)
  await accept('ds-2')
  expect(await asks()).toHaveLength(1)
  const page = await ada('GET /kyc/endorsements/aed_local/hosted')
  await onPage(page, 'finish')
  expect(await asks()).toEqual([])
  await control('PUT /clock', { advanceMs: 10_000 })
  expect(await ada('GET /kyc/endorsements/aed_local')).toMatchObject({ approved: true })
})
