// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import { expect, test } from 'vitest'
import { usePhoneIdentifier } from './use-phone-identifier'
import { isValidEmail } from './valid-email'

test.each([
  [' ada@ulvera.example ', true],
  ['ada@ulvera', false],
  ['ada@.example', false],
  ['ada b@ulvera.example', false],
  ['ada@b@ulvera.example', false],
  ['', false],
])('%j is an address: %s', (text, isValid) => expect(isValidEmail(text)).toBe(isValid))

const start = (...known: Parameters<typeof usePhoneIdentifier>) => renderHook(() => usePhoneIdentifier(...known)).result

test.each([
  [['+442079460018', 'US'], 'GB', '20 7946 0018'],
  [['2079460018', 'GR'], 'GR', ''],
  [['+999 1', 'GR'], 'GR', ''],
] as const)('%j starts in %s with %j', (known, country, phone) => {
  expect(start(...known).current).toMatchObject({ country, phone, isComplete: phone !== '' })
})

test('a number that is too short is told when it is asked for, and no longer once it changes', () => {
  const phone = start(undefined, 'GB')
  act(() => phone.current.handlePhoneChange('20 7'))
  act(() => expect(phone.current.validateAndGetIdentifier()).toBeNull())
  expect(phone.current).toMatchObject({ isComplete: true, phoneError: 'Enter a valid phone number' })
  act(() => phone.current.handlePhoneChange('20 7946 0018'))
  expect(phone.current.phoneError).toBeUndefined()
  act(() => expect(phone.current.validateAndGetIdentifier()).toBe('+44 20 7946 0018'))
  act(() => phone.current.handleCountryChange('GR'))
  expect(phone.current).toMatchObject({ country: 'GR', phone: '' })
})
