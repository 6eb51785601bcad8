// @vitest-environment jsdom
import { expect, test } from 'vitest'
import type { UserMe } from '@/api'
import type { KycQuestion } from '../requirement-tree'
import { latitudeOf, longitudeOf } from './address/coordinates'
import { getKycAddressMode } from './address/mode'
import { useDueKycStore } from './due-store'
import { hostedStage } from './hosted/stage'
import { paperOf } from './papers/documents'
import { personOf } from './person/person-of'
import { askedQuestions, isAnswered } from './questionnaire/answers'
import { stepAfter, type DueKycStep } from './steps'

const ADDRESS = { key: 'address', fields: [] }
const FORM = { templateId: 'f', questions: [{ id: 'q', schema: { type: 'boolean' } }] }

/**
 * The neutral start for the step tests: no requirements known, no bill given, and a country for
 * which no bill is needed. Each case overrides only what it is about.
 */
const inUs = { country: 'US', requirements: [], hasBill: false }

test('a step without questions is passed over', () => {
  // With ADDRESS alone there is no national number to ask for, so tax-id is skipped and address
  // comes next; with "tin" the walk stops at tax-id.
  const after = (step: DueKycStep, ...requirements: unknown[]) => stepAfter(step, { ...inUs, requirements })
  expect([after('agreements', ADDRESS), after('agreements', { key: 'tin' })]).toEqual(['address', 'tax-id'])
  // No questionnaire in the tree makes occupation empty, so document leads straight to face.
  expect([after('document'), after('document', FORM)]).toEqual(['face', 'occupation'])
  // "result" is the last in the order and "country-unsupported" is not in it at all; both give
  // null. Without the check for a missing place, its index of -1 would lead to the first step.
  expect([after('face'), after('result'), after('country-unsupported')]).toEqual(['pending', null, null])
})

const BILL = { category: 'PROOF_OF_ADDRESS' }
const FACE = { category: 'SELFIE' }

// None of these trees asks for a national number, so each row turns on the address step alone. It
// is skipped only if the tree is not empty, asks for neither address nor bill, and the country
// needs no bill or one was given in this run. An empty tree means that nothing is known yet, so
// the step stays.
test.each([
  ['an address that was typed another day', { requirements: [FACE] }, 'dob'],
  ['no word of the provider about what is left', {}, 'address'],
  ['a bill that is still asked for', { requirements: [BILL, FACE] }, 'address'],
  ['a German bill of another day', { country: 'DE', requirements: [FACE] }, 'address'],
  ['a German bill of this run', { country: 'DE', requirements: [FACE], hasBill: true }, 'dob'],
] as const)('after the agreements, with %s, %o leads to "%s"', (_, answered, step) => expect(stepAfter('agreements', { ...inUs, ...answered })).toBe(step))

// Country and tree decide together. US gives "choice" for an empty tree or one with the address,
// but "poa" when only an ID is left; FR stays at "poa" even with the address. An unknown country
// with no tree gives "choice".
test.each([
  ['GR', [], 'poa'],
  ['US', [], 'choice'],
  [null, null, 'choice'],
  ['US', [{ category: 'ID' }], 'poa'],
  ['US', [ADDRESS], 'choice'],
  ['FR', [ADDRESS], 'poa'],
])('an address in %s is proved for %j by %s', (country, tree, mode) => expect(getKycAddressMode(country, tree)).toBe(mode))

// The same text goes through both functions, which differ in their limits: 90.5 is too much for a
// latitude but fine as a longitude, and 180.01 is too much for both. A comma may be the decimal
// mark, but only once. Blanks must give null, though Number(' ') would be 0.
test.each([
  ['37,98', '37.980000', '37.980000'],
  [' -90 ', '-90.000000', '-90.000000'],
  ['90.5', null, '90.500000'],
  ['180.01', null, null],
  ['12,3,4', null, null],
  ['north', null, null],
  [' ', null, null],
])('"%s" is the latitude %s and the longitude %s', (text, latitude, longitude) => expect([latitudeOf(text), longitudeOf(text)]).toEqual([latitude, longitude]))

test('papers bear the names of the provider', () => {
  expect(paperOf('id-card', 'back')).toEqual({ type: 'ID_CARD', variant: 'BACK_SIDE', filename: 'id-card-back.jpg' })
  // A passport has no variant for the provider, yet the file name still carries the side.
  expect(paperOf('passport', 'photo-page')).toEqual({ type: 'PASSPORT', variant: undefined, filename: 'passport-photo-page.jpg' })
})

test('three steps make one person', () => {
  // Nationality and tax residence are not given here, so personOf falls back to the country, GR,
  // for both.
  const answers = { ...useDueKycStore.getState(), country: 'GR', firstName: 'Ada', lastName: 'Berg', phone: '+302101234567' }
  const person = { firstName: 'Ada', lastName: 'Berg', nationality: 'GR', taxResidenceCountry: 'GR', phone: '+302101234567' }
  expect(personOf({ ...answers, dateOfBirth: '05.03.1990' })).toEqual({ ...person, dob: '1990-03-05' })
  // There is no 31 February, so the date becomes undefined. toEqual passes over undefined
  // properties, which is why the person without `dob` matches.
  expect(personOf({ ...answers, dateOfBirth: '31.02.1990' })).toEqual(person)
})

/**
 * `rest` is spread last, so a case can override any of the defaults.
 */
const question = (id: string, type: KycQuestion['type'], rest: Partial<KycQuestion> = {}): KycQuestion => ({ id, type, label: id, required: true, options: [], ...rest })
/**
 * "office" shows exactly one of the two text questions, and "funds" needs two choices where the
 * others need one answer.
 */
const form = {
  templateId: 'f',
  questions: [
    question('office', 'boolean'),
    question('which', 'text', { showWhen: { questionId: 'office', value: 'true' } }),
    question('why not', 'text', { showWhen: { questionId: 'office', value: 'false' } }),
    question('funds', 'multiple_choice', { minSelected: 2 }),
  ],
}

test('a yes or no that nobody has touched is a no, and decides what else is asked', () => {
  const asked = (answers: Record<string, string[]>) => askedQuestions(form, answers).map(({ question, answer }) => [question.id, ...answer].join(' '))
  expect(asked({})).toEqual(['office false', 'why not', 'funds'])
  // "why not" has an answer but is left out, because office is now "true"; "which" takes its
  // place, still unanswered.
  expect(asked({ office: ['true'], 'why not': ['lazy'] })).toEqual(['office true', 'which', 'funds'])
  const why = { 'why not': ['lazy'] }
  // The first has one of the two choices that funds needs. The second lacks "why not", which is
  // asked because an untouched office counts as "false". Only the third has both.
  expect([isAnswered(form, { ...why, funds: ['a'] }), isAnswered(form, { funds: ['a', 'b'] }), isAnswered(form, { ...why, funds: ['a', 'b'] })]).toEqual([
    false,
    false,
    true,
  ])
})

/**
 * A field passed as undefined replaces the default, so me({ country: undefined }) really is a
 * person without a country.
 */
const me = (fields: Partial<UserMe>) => ({ firstName: 'Ada', lastName: 'Berg', country: 'GR', ...fields }) as UserMe

// A name of blanks counts as missing. A page already chosen, or a request that already exists,
// goes before all other checks: the last row reaches "webview" although the user has not been
// loaded.
test.each([
  [undefined, null, undefined, 'loading'],
  [me({ firstName: ' ' }), null, undefined, 'name'],
  [me({ country: undefined }), null, undefined, 'country'],
  [me({}), null, undefined, 'agreements'],
  [me({ firstName: ' ' }), 'webview', undefined, 'webview'],
  [undefined, null, 'request-1', 'webview'],
] as const)('the provider’s page begins for %o with %s and %s at "%s"', (user, chosen, request, stage) => expect(hostedStage(user, chosen, request)).toBe(stage))
