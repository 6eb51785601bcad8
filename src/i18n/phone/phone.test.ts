// @vitest-environment jsdom
import { beforeEach, expect, test } from 'vitest'
import { phone } from '@/testing/phone'
import {
  e164ToDynamicProfilePhoneFields,
  formatPhoneAsYouType,
  formatPhoneE164,
  getCountryName,
  getCountryOptions,
  getDefaultCountry,
  getPhonePlaceholder,
  toDynamicProfilePhoneFields,
  validatePhoneNumber,
} from '.'

const { locales } = phone()

// Changes the object in place, so that languages and region set by one row do not reach the next.
beforeEach(() => Object.assign(locales, { languages: '', region: '' }))

// In the deleted space row the text shrinks from 12 to 11 characters but keeps 10 digits, so the
// last digit is dropped and "202555012" is grouped. The replaced digit leaves the length at 12,
// which is why it does not count as a deletion.
test.each([
  ['a number is grouped as it grows', '6912', 'GR', '691', '691 2'],
  ['the national layout of a country is not used', '11987654321', 'BR', '1198765432', '11 98765 4321'],
  ['a deleted digit regroups the rest', '202 555 01', 'US', '202 555 012', '202 555 01'],
  ['a deleted space takes the last digit along', '202555 0123', 'US', '202 555 0123', '202 555 012'],
  ['a digit replaced by another stays', '202 655 0123', 'US', '202 555 0123', '202 655 0123'],
  ['the first 15 digits of a long paste stay', '1234567890123456789', 'US', '', '123456789012345'],
  ['text without a digit clears the field', 'abc', 'US', '202 555', ''],
])('%s', (_, typed, iso, previous, shown) => {
  expect(formatPhoneAsYouType(typed, iso, previous)).toBe(shown)
})

// Where the parser finds no number, the digits after a leading "+" or "00" are kept: "+999 12"
// becomes "+99912" although no country has that code. "12 34" has no such prefix and "00" has
// nothing after it, so both give null.
test.each([
  ['691 234 5678', 'GR', '+306912345678'],
  ['+30 691 234 5678', undefined, '+306912345678'],
  ['0030 691 234 5678', undefined, '+306912345678'],
  ['+999 12', undefined, '+99912'],
  ['12 34', undefined, null],
  ['00', undefined, null],
  ['   ', 'GR', null],
])('the international form of "%s" (%s) is %s', (text, iso, stored) => {
  expect(formatPhoneE164(text, iso)).toBe(stored)
})

// No US area code begins with 1, yet ten digits are enough to pass; eight are too few.
test('a number is judged by its length, so that new ranges pass', () => {
  expect(['1005550123', '20255501', ''].map((text) => validatePhoneNumber(text, 'US'))).toEqual([true, false, false])
})

// The fields are computed while the table is built, so a conversion that throws stops the file
// from loading instead of failing one row. A lone "6" cannot be parsed and falls back to its bare
// digits and the given country. The +800 number belongs to no single country, hence null.
test.each([
  ['a national number without its leading zero', toDynamicProfilePhoneFields('GB', '020 7946 0018'), { phoneNumber: '2079460018', country: 'GB' }],
  ['digits that are no number yet', toDynamicProfilePhoneFields('GR', '6'), { phoneNumber: '6', country: 'GR' }],
  ['a stored number', e164ToDynamicProfilePhoneFields('+30 6912345678'), { phoneNumber: '6912345678', country: 'GR' }],
  ['a stored number of no country', e164ToDynamicProfilePhoneFields('+80012345678'), null],
  ['a stored text that is no number', e164ToDynamicProfilePhoneFields('unknown'), null],
])('the profile takes %s', (_, fields, expected) => {
  expect(fields).toEqual(expected)
})

test('every offered country has a name in both languages, by which the list is sorted, and is found by either', () => {
  for (const [language, name, first] of [
    ['en', 'Greece', 'Afghanistan'],
    ['el', 'Ελλάδα', 'Αγία Λουκία'],
  ] as const) {
    const options = getCountryOptions(language)
    // `getCountryName` falls back to the code itself, so a name equal to its `iso` marks a country
    // missing from the table of names.
    expect(options.filter(({ iso, name }) => name === iso)).toEqual([])
    expect([options[0]?.name, getCountryName('GR', language)]).toEqual([first, name])
    // The other names come in English and Greek whichever language the list is in.
    expect(options.find(({ iso }) => iso === 'GR')?.otherNames).toEqual(['Greece', 'Ελλάδα'])
  }
})

// A region set on the device wins over the one in the language tag, and its case does not matter.
// AC is left out of the offered countries and AQ has no calling code in the library, so both end
// at "US", as does a tag without a region.
test.each([
  ['el-GR, en-US', '', 'GR'],
  ['en-US', 'br', 'BR'],
  ['el', '', 'US'],
  ['en-AC', '', 'US'],
  ['en-AQ', '', 'US'],
])('on a device in "%s" with region "%s", %s comes first', (languages, region, iso) => {
  Object.assign(locales, { languages, region })
  expect(getDefaultCountry()).toBe(iso)
})

// The library's example mobile number for Greece has ten digits; it is grouped like typed text and
// then each digit becomes 0.
test('the placeholder shows how long a mobile number is', () => {
  expect(getPhonePlaceholder('GR')).toBe('000 000 0000')
})
