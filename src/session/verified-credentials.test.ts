import { expect, test } from 'vitest'
import { hasVerifiedEmail, hasVerifiedPhone } from './verified-credentials'

test.each([
  [{ format: 'oauth', oauthEmails: ['gus@mail.example'] }, true, false],
  [{ format: 'oauth', oauthEmails: [] }, false, false],
  [{ format: 'email', email: '' }, false, false],
  [{ format: 'passkey', email: 'iris@mail.example' }, false, false],
  [{ format: 'phoneNumber', phoneNumber: '2079460018' }, false, true],
])('%j verifies an address: %s, a phone: %s', (credential, email, phone) => {
  const user = { userId: 'u', verifiedCredentials: [{ id: 'c', ...credential }] }
  expect([hasVerifiedEmail(user), hasVerifiedPhone(user)]).toEqual([email, phone])
})
