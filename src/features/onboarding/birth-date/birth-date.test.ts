/*
 * Pins the parsing, the accepted range and the age arithmetic of birth dates against a clock set
 * to 5 March 2025, 15:00 local time.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { toIsoDate } from '@/i18n/dates'
import { getAge, parseBirthDate, validateBirthDate } from './birth-date'

beforeEach(() => void vi.useFakeTimers({ now: new Date(2025, 2, 5, 15) }))
afterEach(() => void vi.useRealTimers())

// The earliest accepted year is 2025 - 120 = 1905; today itself passes and tomorrow does not.
test.each([
  ['05.03.19', 'incomplete'],
  ['31.04.2000', 'invalid'],
  ['29.02.2001', 'invalid'],
  ['29.02.2000', 'valid'],
  ['00.05.2000', 'invalid'],
  ['05.13.2000', 'invalid'],
  ['05.03.2025', 'valid'],
  ['06.03.2025', 'invalid'],
  ['01.01.1905', 'valid'],
  ['31.12.1904', 'invalid'],
  ['05.03.0090', 'invalid'],
])('%s is %s', (text, result) => expect(validateBirthDate(text)).toBe(result))

// The birthday itself already counts as 18; born one day later is still 17.
test.each([
  ['05.03.2007', 18, '2007-03-05'],
  ['06.03.2007', 17, '2007-03-06'],
  ['31.12.2006', 18, '2006-12-31'],
])('who was born on %s is %i today', (text, age, iso) => {
  const date = parseBirthDate(text)!
  expect([getAge(date), toIsoDate(date)]).toEqual([age, iso])
})
