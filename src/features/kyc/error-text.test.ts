/*
 * Checks which text describeKycError gives for each kind of failure: missing things, the backend's
 * own words, a broken connection, other errors, and values that are no error. The texts are
 * compared in English, so the language is set first.
 */
import { beforeAll, expect, test, vi } from 'vitest'
import { ApiError } from '@/api'
import { i18n } from '@/i18n'
import { describeKycError } from './error-text'

beforeAll(() => void i18n.changeLanguage('en'))

/**
 * The extra field puts a value into the body that no text should show and no log may hold.
 */
const refused = (message: string, details?: unknown) => new ApiError(422, message, { message, details, taxNumber: 'secret' })

test.each([
  [
    'what is missing, each thing once',
    refused('No', [{ info: { firstName: '', ssn: '', lastName: '' } }, { category: 'SELFIE' }]),
    'Some details are still missing: full name, SSN, selfie.',
  ],
  ['things without a name at the end', refused('No', [{ info: { email: '', dob: '' } }]), 'Some details are still missing: date of birth, other details.'],
  [
    'the words of the backend with its details',
    refused('Validation failed', ['postalCode too long', { message: 'city required' }]),
    'Validation failed: postalCode too long, city required',
  ],
  ['the fallback for an answer without words', refused(''), 'Sorry'],
  ['a broken connection in the person’s language', new TypeError('Network request failed'), 'Network error. Check your connection and try again.'],
  ['another failure by its message', new Error('The file is gone'), 'The file is gone'],
  ['the fallback for what is no error', 'gone', 'Sorry'],
])('people read %s', (_, error, text) => {
  // Keeps the warnings out of the test output and records them for the check below.
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  expect(describeKycError(error, 'Sorry')).toBe(text)
  expect(JSON.stringify(warn.mock.calls)).not.toContain('secret')
})
