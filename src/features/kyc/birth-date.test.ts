/*
 * Pins the age limits of the identity check and the conversion of dates to and from the backend's
 * form.
 */
import { expect, test } from 'vitest'
import { fromIsoBirthDate, toIsoBirthDate, validateKycBirthDate } from './birth-date'

/**
 * Months count from zero, so this is 15 June 2024, at ten in the morning.
 */
const TODAY = new Date(2024, 5, 15, 10)

// On that day 15.06.2006 turns 18 and 15.06.1924 turns exactly 100, which both pass; 14.06.1923 is
// 101 already.
test.each([
  ['15.06.2006', 'valid'],
  ['16.06.2006', 'too-young'],
  ['15.06.2024', 'too-young'],
  ['16.06.2024', 'invalid'],
  ['15.06.1924', 'valid'],
  ['14.06.1923', 'invalid'],
  ['29.02.2023', 'invalid'],
  ['01/01/1990', 'invalid'],
  ['1.1.199', 'incomplete'],
])('who types %s is %s', (text, verdict) => expect(validateKycBirthDate(text, TODAY)).toBe(verdict))

// 2022 has no 29 February: on the 28th this person is still 17.
test('a birthday on 29 February has come on 1 March', () => {
  expect(validateKycBirthDate('29.02.2004', new Date(2022, 1, 28))).toBe('too-young')
  expect(validateKycBirthDate('29.02.2004', new Date(2022, 2, 1))).toBe('valid')
})

test('dates travel as the backend writes them', () => {
  expect([toIsoBirthDate('05.03.1990'), toIsoBirthDate('31.02.1990')]).toEqual(['1990-03-05', null])
  expect([fromIsoBirthDate('1990-03-05T00:00:00Z'), fromIsoBirthDate(undefined)]).toEqual(['05.03.1990', ''])
})
