// @vitest-environment jsdom
import { cleanup, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { startBackend } from '@/api/client/fake-backend'
import { inApp } from '@/testing/in-app'
import { pass } from '@/testing/waiting'
import { useDueKycStore } from '../due-store'
import { KycAddressFormScreen } from './KycAddressFormScreen'

vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)
vi.mock('expo-router', () => ({ useIsFocused: () => true, useSegments: () => [] }))
/**
 * `vi.mock` is moved above the imports, so its factories can use only what `vi.hoisted` has made
 * before them. They look into `phone` at each call, which lets a test swap an answer after the
 * module was loaded.
 */
const phone = vi.hoisted(() => ({ mayLocate: async () => true, findRoughPlace: async (): Promise<object> => ({ latitude: 37.9838, longitude: 23.7275 }) }))
vi.mock('@/platform/location', () => ({ mayLocate: () => phone.mayLocate(), findRoughPlace: () => phone.findRoughPlace() }))

const does = { onBack: vi.fn(), onContinue: vi.fn(), onUploadDocument: vi.fn() }
/**
 * In the order of the page: post code, town, street, then the coordinates once they are shown.
 */
const texts = () => screen.getAllByRole<HTMLInputElement>('textbox').map(({ value }) => value)
const canContinue = () => !screen.getByRole('button', { name: 'Continue' }).hasAttribute('aria-disabled')

async function typeAddress() {
  render(<KycAddressFormScreen {...does} />, inApp)
  for (const [at, value] of ['78701', 'Austin', '1 Elm Street'].entries()) fireEvent.change(screen.getAllByRole('textbox')[at]!, { target: { value } })
  await pass()
}

// The user is empty, so the country of the form comes from the store; no test picks one.
beforeEach(() => {
  vi.useFakeTimers()
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  startBackend({ 'GET /users/me': {} })
  useDueKycStore.getState().set({ country: 'US' })
})
afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

test('whoever is found has nothing to add to their address', async () => {
  await typeAddress()
  // 37.9838 and 23.7275 are cut to two decimals, rounded: "37.98" and "23.73".
  expect(texts()).toEqual(['78701', 'Austin', '1 Elm Street', '37.98', '23.73'])
  expect(canContinue()).toBe(true)
  expect(screen.queryByText(/needs your location/)).toBeNull()
})

// A refusal gives false, a rejection is caught, and a promise that stays open is ended by the time
// limit in `usePlaceFill`.
test.each([
  ['does not let itself be asked', { mayLocate: async () => false }],
  ['does not know', { findRoughPlace: () => Promise.reject(new Error('No signal')) }],
  ['never answers', { findRoughPlace: () => new Promise<object>(() => {}) }],
])('whose phone %s can hand in a document, and no place is made up', async (_, how) => {
  // `phone` is shared between tests. Its answers are put back before the expectations, which may
  // throw.
  const before = { ...phone }
  Object.assign(phone, how)
  await typeAddress()
  // Takes the fake clock past the time limit, which the third case needs.
  await pass(10_000)
  Object.assign(phone, before)
  expect(texts()).toEqual(['78701', 'Austin', '1 Elm Street', '', ''])
  // The three lines are filled; the empty coordinates alone hold the button back.
  expect(canContinue()).toBe(false)
  screen.getByText(/needs your location/)
  fireEvent.click(screen.getByRole('button', { name: 'Upload proof of address' }))
  await pass()
  expect(does.onUploadDocument).toHaveBeenCalled()
})
