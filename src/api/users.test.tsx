// @vitest-environment jsdom
import { act, renderHook, waitFor } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { inCache } from '@/testing/in-cache'
import { queryClient } from './query-client'
import { getRecipientStats, getTransferStatus } from './transfers'
import { checkUsernameAvailable, deleteAvatar, useUserSearch } from './users'

/**
 * `vi.mock` is moved above the imports, so its factory can only use a mock that was hoisted along
 * with it.
 */
const { apiFetch } = vi.hoisted(() => ({ apiFetch: vi.fn() }))
vi.mock('./client/http', () => ({ apiFetch }))

beforeEach(() => {
  queryClient.clear()
  // An empty object is enough for `checkUsernameAvailable`, which takes a field out of the answer
  // and would throw on `undefined`.
  apiFetch.mockReset().mockResolvedValue({})
})

test.each([
  ['a tag is one part of the path', () => checkUsernameAvailable('a/b'), ['/api/v1/usernames/check/a%2Fb']],
  ['so is a signature', () => getTransferStatus('a?b'), ['/api/v1/transfers/status/a%3Fb']],
  ['what is empty is not asked for', () => getRecipientStats({ address: 'x', userId: '' }), ['/api/v1/transfers/recipient-stats?address=x']],
  ['a picture is removed by sending none', deleteAvatar, ['/api/v1/users/me/avatar', { method: 'POST', body: '{"file":null}' }]],
])('%s', async (_, call, request) => {
  await call()
  // The arguments are compared as a whole, so the plain reads must pass a path and no options. For
  // the picture the body has to hold `null`, as `undefined` would vanish from the JSON.
  expect(apiFetch).toHaveBeenCalledWith(...request)
})

test('a search shows the last people until the next are found, and nobody for an empty text', async () => {
  // Holds the `resolve` of each request, so the test decides when an answer comes.
  const answers: ((people: unknown) => void)[] = []
  apiFetch.mockImplementation(() => new Promise((resolve) => answers.push(resolve)))
  const { result, rerender } = renderHook(({ text }) => useUserSearch(text), {
    initialProps: { text: ' @@ada@b ' },
    ...inCache,
  })
  // Outer spaces and the leading "@@" go, while the "@" inside stays and is encoded as "%40".
  expect(apiFetch).toHaveBeenCalledWith('/api/v1/users/search?q=ada%40b')
  await act(async () => answers[0]?.([{ id: 'ada' }]))
  await waitFor(() => expect(result.current.data).toEqual([{ id: 'ada' }]))
  rerender({ text: 'bob' })
  // The request for "bob" is never answered, so what shows is the previous list as a placeholder.
  expect(result.current.data).toEqual([{ id: 'ada' }])
  // Both texts leave an empty term, which turns off the request and the placeholder; otherwise the
  // last people would stay under an empty field.
  for (const text of ['', ' @@ ']) {
    rerender({ text })
    expect(result.current.data).toBeUndefined()
  }
  // One request for "ada@b" and one for "bob"; the two empty terms sent none.
  expect(apiFetch).toHaveBeenCalledTimes(2)
})
