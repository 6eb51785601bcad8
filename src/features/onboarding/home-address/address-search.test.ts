/*
 * Compares the ids found, joined into one string: "10" gives "134", since 10 Downing Street, 90210
 * and 10001 all contain it.
 */
import { expect, test } from 'vitest'
import { searchAddresses } from './address-search'

test.each([
  ['a postcode without its blank', 'sw1a2aa', '1'],
  ['digits of street numbers and postcodes', '10', '134'],
  ['a city', 'LONDON', '12'],
  ['a whole line', ' 1 fleet street, city ', '2'],
  ['a single letter between blanks', ' s ', ''],
  ['an unknown place', 'Atlantis', ''],
])('%s', (_, query, ids) => {
  expect(
    searchAddresses(query)
      .map(({ id }) => id)
      .join(''),
  ).toBe(ids)
})
