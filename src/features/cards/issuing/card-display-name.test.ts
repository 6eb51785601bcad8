/*
 * Checks which name goes onto a card, from cleaning and shortening to the choice between the
 * identity check's name and the account's own.
 */
import { expect, test } from 'vitest'
import { cardDisplayName } from './card-display-name'

// In the third case the full name has 46 characters. The initial, its dot and a space take 3 of
// the 26, which leaves 23 for the surname.
test.each([
  ['accents keep their letter', { firstName: 'José', lastName: 'Muñoz-Ibáñez' }, 'JOSE MUNOZ-IBANEZ'],
  ['a long name loses its first one but for a letter', { firstName: 'Maximilian-Alexander', lastName: 'Berg' }, 'MAXIMILIAN-ALEXANDER BERG'],
  ['and a very long one its end', { firstName: 'Maximilian', lastName: 'Wolfeschlegelsteinhausenbergerdorff' }, 'M. WOLFESCHLEGELSTEINHAUSE'],
  ['the identity check’s name comes first, also where it is not whole', { firstName: 'Addie', lastName: 'B.', kycProfile: { lastName: 'Berg' } }, 'BERG'],
  ['an empty one does not', { firstName: 'Ada', lastName: 'Berg', kycProfile: { city: 'Boston' } }, 'ADA BERG'],
  ['what cannot be embossed is no name', { firstName: 'Νίκος', lastName: 'Παππάς' }, undefined],
  ['nor is somebody unknown', undefined, undefined],
])('%s', (_, user, name) => {
  expect(cardDisplayName(user)).toBe(name)
})
