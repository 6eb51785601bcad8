/*
 * Checks that a typed card becomes a recipient with the right network, title and id, and with
 * nothing else from the form.
 */
import { expect, test } from 'vitest'
import { cardEntryToRecipient } from './typed-card'

// The 6011 row shows that a card which is not taken for Visa is labelled Mastercard.
test.each([
  ['4242 4242 4242 4242', { id: 'card-new-4242', title: '•••• 4242', subtitle: 'Visa', network: 'visa' }],
  ['5105 1051 0510 5100', { id: 'card-new-5100', title: '•••• 5100', subtitle: 'Mastercard', network: 'mastercard' }],
  ['6011 0000 0000 0004', { id: 'card-new-0004', title: '•••• 0004', subtitle: 'Mastercard', network: 'mastercard' }],
])('of the card %s the recipient keeps the number alone', (cardNumber, shown) => {
  const recipient = cardEntryToRecipient({ cardNumber, expiryDate: '11/31', cvv: '987' })
  // `toEqual` would fail if the date or the CVV came along as a further field.
  expect(recipient).toEqual({ ...shown, kind: 'card', lastFour: cardNumber.slice(-4), cardNumber })
})
