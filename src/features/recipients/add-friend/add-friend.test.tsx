// @vitest-environment jsdom
import { cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { inApp } from '@/testing/in-app'
import { AddFriendScreen } from './AddFriendScreen'

/**
 * Hoisted, because the mock factories below run before the rest of the file and need it to exist.
 */
const flags = vi.hoisted(() => ({ INVITE_FRIENDS_DISABLED: true }))
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)
vi.mock('expo-router', () => ({ useIsFocused: () => true }))
vi.mock('@/platform/feature-flags', async (original) => {
  const others = await original<object>()
  // Looks the switch up at each read, so a row can set it just before rendering; the other
  // switches keep their real values.
  return new Proxy(others, { get: (_, name) => (name === 'INVITE_FRIENDS_DISABLED' ? flags.INVITE_FRIENDS_DISABLED : Reflect.get(others, name)) })
})

beforeEach(() => {
  // Both rows search for the same name, and a cached answer from the first would spare the second
  // its request.
  queryClient.clear()
  startBackend({ 'GET /users/me': { username: 'ada' }, 'GET /users/search?q=zoe': [] })
})
// `screen` looks at the whole document, where a page left over would give a second text field.
afterEach(cleanup)

test.each([
  [true, 'Search Ulvera users by their exact @tag', 'No Ulvera user found'],
  [false, "Search Ulvera users or invite friends who aren't on Ulvera yet", 'No Ulvera user found. Invite them to join'],
])('with invitations switched off (%s) nothing speaks of them, otherwise whoever is missing can be invited', async (isOff, hint, nobody) => {
  flags.INVITE_FRIENDS_DISABLED = isOff
  render(<AddFriendScreen onClose={() => {}} />, inApp)
  const invite = () => screen.queryByRole('button', { name: 'Invite' })
  expect(screen.getByText(hint)).toBeTruthy()
  expect(invite() === null).toBe(isOff)

  fireEvent.change(screen.getByRole('textbox'), { target: { value: '@zoe' } })
  // Right after typing no answer is in, so the page must not claim yet that nobody was found.
  expect(screen.queryByText(nobody)).toBeNull()
  expect(await screen.findByText(nobody)).toBeTruthy()
  expect(invite() === null).toBe(isOff)
  // There is no button to press in this case.
  if (isOff) return
  fireEvent.click(invite()!)
  const { textSharing } = (window as unknown as { device: { textSharing: { shared: string[] } } }).device
  // Sharing finishes later, hence the wait. The link ends in "ada", the username that the fake
  // backend gave for the signed-in person.
  await waitFor(() => expect(textSharing.shared).toEqual([expect.stringMatching(/Click this link .*\/pay\/ada$/)]))
})
