/*
 * Pins down how raw texts become what people read: tags, fallbacks, dates, phone numbers, country
 * names and the days left to answer a request. The functions are pure, and the present is passed
 * in as `NOW`, so no clock is faked.
 */
import { expect, test } from 'vitest'
import { formatIsoDateDisplay, formatPhoneDisplay, formatUlveraHandle, resolveAccountDisplayValue, resolveCountry } from './display-texts'
import { dueDiligenceDaysLeft } from './due-diligence'

// A lone "@" leaves nothing and gives the fallback, which stays without an "@".
test.each([
  ['ada', '@ada'],
  ['@@ada ', '@ada'],
  ['@', 'Not set'],
  ['Not set', 'Not set'],
])('the tag "%s" shows as "%s"', (tag, handle) => {
  expect(formatUlveraHandle(tag, 'Not set')).toBe(handle)
})

test.each([
  [' Ada ', 'Local', 'Ada'],
  ['  ', ' Local ', 'Local'],
  [null, ' ', 'Not set'],
])('of "%s" and "%s", "%s" shows', (value, local, shown) => {
  expect(resolveAccountDisplayValue(value, local, 'Not set')).toBe(shown)
})

test('dates, numbers and countries from outside show as people write them, or not at all', () => {
  expect(['1990-05-17T08:00:00Z', '1990/05/17'].map(formatIsoDateDisplay)).toEqual(['17.05.1990', null])
  expect(['+306912345678', 'unknown'].map(formatPhoneDisplay)).toEqual(['+30 691 234 5678', 'unknown'])
  expect([resolveCountry(' gr ', 'en-GB'), resolveCountry('gr', 'el-GR'), resolveCountry(' ', 'en')]).toEqual(['Greece', 'Ελλάδα', null])
})

const NOW = Date.parse('2026-03-31T12:00:00Z')

// Begun days count whole: 29.5 days after the request 0.5 is left and shows as 1. A date ahead of
// `NOW` stays at 30.
test.each([
  ['2026-03-31T12:00:00Z', 30],
  ['2026-03-31T00:00:00Z', 30],
  ['2026-03-02T00:00:00Z', 1],
  ['2026-03-01T12:00:00Z', 0],
  ['2026-04-02T12:00:00Z', 30],
  ['soon', 0],
])('a request of %s leaves %d days', (createdAt, days) => {
  expect(dueDiligenceDaysLeft(createdAt, NOW)).toBe(days)
})
