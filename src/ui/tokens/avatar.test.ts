/*
 * Pins the colour that initials are given and the text style for each avatar size. A change to the
 * order or number of accent colours can move initials to another colour and fail the first table.
 */
import { expect, test } from 'vitest'
import { avatarBackgroundFor, avatarInitialsTextStyle } from './avatar'
import { colors } from './palette'

test.each([
  ['', 'blue'],
  ['A', 'green'],
  ['AB', 'purple'],
  ['JD', 'indigo'],
  ['MK', 'mint'],
  ['abc', 'grey'],
  ['?', 'brown'],
] as const)('the initials "%s" stand on %s', (initials, colour) => {
  expect(avatarBackgroundFor(initials)).toBe(colors.accent[colour])
})

// The sizes lie on and just below the limits: 72 gets the largest text, 71.5 already the next
// style down.
test.each([
  [72, 24, 30, '600'],
  [71.5, 20, 24, '600'],
  [56, 20, 24, '600'],
  [40, 15, 22, '600'],
  [39, 12, 18, '500'],
])('the initials in an avatar of %d are %d high on %d', (size, fontSize, lineHeight, fontWeight) => {
  expect(avatarInitialsTextStyle(size)).toMatchObject({ fontSize, lineHeight, fontWeight })
})
