// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { ApiError, type RainKycStatus } from '@/api'
import { buildStartCardApplicationDto } from './application'
import { beginKycCheck } from './begin-check'
import { useKycStore } from './kyc-store'
import { missingKycSteps } from './missing-steps'
import { resolveKycEntry, resolveKycVerdict, splitRainReasons } from './verdict'

/**
 * Puts the whole body on the error and its message, or an empty text, into the message argument.
 * One case below passes a list as the message, which the cast lets through.
 */
const refused = (body: object) => new ApiError(400, (body as { message?: string }).message ?? '', body)

// An application's status goes before the plain one where it decides something. An approved status
// with a pending application shows why both answers are checked: the verdict finds nothing in
// 'pending' and falls back to 'approved', while the entry is already 'pending'.
test.each<[Partial<RainKycStatus>, string | null, string]>([
  [{ status: 'not_started' }, null, 'residency'],
  [{ status: 'pending' }, null, 'pending'],
  [{ status: 'approved' }, 'approved', 'agreements'],
  [{ status: 'rejected' }, null, 'result'],
  [{ status: 'rejected', terminal: true }, 'rejected', 'result'],
  [{ status: 'sharing_not_possible' }, 'rejected', 'result'],
  [{ status: 'pending', applicationStatus: 'needsVerification' }, null, 'hosted'],
  [{ status: 'pending', applicationStatus: 'needsInformation' }, 'needsInformation', 'hosted'],
  [{ status: 'pending', applicationStatus: 'tosNotAccepted' }, 'terms', 'terms'],
  [{ status: 'pending', applicationStatus: 'approved' }, 'approved', 'agreements'],
  [{ status: 'approved', applicationStatus: 'pending' }, 'approved', 'pending'],
  [{ status: 'approved', applicationStatus: 'rejected', terminal: false }, null, 'result'],
])('%o decides %s and goes on with %s', (status, verdict, entry) => {
  expect([resolveKycVerdict(status as RainKycStatus), resolveKycEntry(status as RainKycStatus)]).toEqual([verdict, entry])
})

// The expected steps agree with isRefused: 'needsInformation' counts as a refusal through its
// verdict although its entry is 'hosted', and 'tosNotAccepted' does not, although the plain status
// is 'rejected' there too.
test.each<[RainKycStatus['applicationStatus'], string]>([
  [undefined, 'intro'],
  ['tosNotAccepted', 'intro'],
  ['needsInformation', 'result'],
  ['rejected', 'result'],
])('whoever was refused ("%s") begins with the reasons, and with none of an earlier run: %s', (applicationStatus, step) => {
  const { set } = useKycStore.getState()
  // Leftovers of an earlier run. Without them the last check could not tell a cleared city and a
  // replaced reason from untouched ones.
  set({ city: 'Athens', applicationReason: 'faceNotMatching' })
  const status = applicationStatus ? 'rejected' : 'not_started'
  expect(beginKycCheck({ status, applicationStatus, applicationReason: 'nameMismatch' })).toBe(step)
  expect(useKycStore.getState()).toMatchObject({ city: '', applicationReason: 'nameMismatch' })
})

test('reasons are told one by one', () => {
  // Splitting at the commas gives three pieces, the middle one empty. Trimming and dropping the
  // empty one leaves two codes.
  expect(splitRainReasons(' nameMismatch,, documentExpired')).toEqual(['nameMismatch', 'documentExpired'])
  expect(splitRainReasons(null)).toEqual([])
})

// The steps come in an order of their own, so 'phone' precedes 'address' although the body lists
// them the other way round. The number 7, the unquoted firstName and the phone that is merely too
// long open nothing.
test.each([
  [refused({ message: "must have required property 'firstName'" }), ['name']],
  [refused({ missing: ['address.city', 'phoneCountryCode', 7] }), ['phone', 'address']],
  [refused({ message: ["Missing required fields 'occupation', `birthDate`", 'firstName is required', "'phone' is too long"] }), ['dob', 'occupation']],
  [new Error('is required property "nationalId"'), ['national-id']],
  [refused({ missing: ['email'] }), []],
  ['gone', []],
])('a refusal opens the forms that it names: %s', (error, steps) => expect(missingKycSteps(error)).toEqual(steps))

test('an application holds what was answered, and an address only as a whole', () => {
  const { set } = useKycStore.getState()
  set({ addressLine1: ' Ermou 1 ', city: 'Athens', country: 'GR', dateOfBirth: '05.03.1990', firstName: ' Bob ', lastName: ' ' })
  // The round trip through JSON drops undefined fields, which leaves the body as it would be sent.
  const build = () => JSON.parse(JSON.stringify(buildStartCardApplicationDto(useKycStore.getState())))
  // The blank last name is left out, the date is read day first, and the address is missing as a
  // whole because it has no region yet.
  expect(build()).toEqual({ firstName: 'Bob', birthDate: '1990-03-05' })
  // The region completes the address. A postal code is not needed for that and goes along as an
  // empty text.
  set({ region: 'Attica' })
  expect(build().address).toEqual({ line1: 'Ermou 1', city: 'Athens', region: 'Attica', postalCode: '', countryCode: 'GR' })
})
