// @vitest-environment jsdom
import { act, renderHook, waitFor } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { ApiError, getMe, useMe } from '@/api'
import { queryClient } from '@/api/query-client'
import { backend, startBackend } from '@/api/client/fake-backend'
import { i18n } from '@/i18n'
import type { PickedPicture, PicturePermission } from '@/platform/pictures'
import { inCache } from '@/testing/in-cache'
import { systemDialog } from '@/testing/phone'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)

/**
 * `vi.mock` factories are lifted above the imports, so the state they read has to be lifted too.
 * Tests change this object in place, because the fakes hold on to it.
 */
const phone = vi.hoisted(() => ({ permission: 'granted' as PicturePermission, picture: null as PickedPicture | null, lockHeld: [] as boolean[] }))
vi.mock('@/platform/pictures', () => {
  // Notes at the moment of each call whether the auto lock is held off, then gives the answer.
  const note = async <T,>(answer: T) => {
    const { isAutoLockSuppressed } = await import('@/session')
    phone.lockHeld.push(isAutoLockSuppressed())
    return answer
  }
  // Both read `phone` when called, so a test may change permission or picture between two calls.
  return { requestPicturePermission: () => note(phone.permission), pickSquarePicture: () => note(phone.picture) }
})
const uploads = vi.hoisted(() => ({ sent: [] as string[], answer: async (): Promise<unknown> => ({ avatarUrl: '/media/new' }) }))
// Stands in for the upload and notes address and type as one string, such as 'a image/png'.
// `answer` is looked up anew on each call, which lets a test delay or fail it.
vi.mock('@/api/client/upload', () => ({
  uploadWithAuth: (address: string, path: string, form: { mimeType: string }) => {
    uploads.sent.push(`${address} ${form.mimeType}`)
    return uploads.answer()
  },
}))

const { useAvatarUpload } = await import('.')

const MiB = 1024 * 1024
/**
 * What the app would show, read from the cache and not from the hook's result.
 */
const avatar = () => queryClient.getQueryData<{ avatarUrl?: string }>(['users', 'me'])?.avatarUrl
const draw = () => {
  const onError = vi.fn()
  const { result } = renderHook(() => useAvatarUpload({ onError }), inCache)
  return { result, onError }
}

beforeEach(async () => {
  await i18n.changeLanguage('en')
  startBackend()
  // Every test starts with the old picture cached, so an unchanged cache can be told from an
  // updated one.
  queryClient.setQueryData(['users', 'me'], { avatarUrl: '/media/old' })
  Object.assign(phone, { permission: 'granted', picture: { address: 'blob:1' }, lockHeld: [] })
  Object.assign(uploads, { sent: [], answer: async () => ({ avatarUrl: '/media/new' }) })
})

// Each row gives the picture, the expected uploads and the expected messages. The limit is
// inclusive: 5 × 1,048,576 = 5,242,880 bytes pass and 5,242,881 do not. The HEIC picture breaks
// both rules and gets the message about its type, since type is checked before size.
test.each<[string, PickedPicture | null, string[], string[]]>([
  ['a picture of unknown kind goes as a JPEG', { address: 'a' }, ['a image/jpeg'], []],
  ['one of exactly 5 MiB goes', { address: 'a', mimeType: 'image/png', bytes: 5 * MiB }, ['a image/png'], []],
  ['one byte more does not', { address: 'a', mimeType: 'image/png', bytes: 5 * MiB + 1 }, [], ['Image must be under 5 MB.']],
  ['another kind does not', { address: 'a', mimeType: 'image/heic', bytes: 6 * MiB }, [], ['Use a JPEG, PNG, or WebP image.']],
  ['a closed picker says nothing', null, [], []],
])('%s', async (_, picture, sent, told) => {
  phone.picture = picture
  const { result, onError } = draw()
  await act(() => result.current.selectGallery())
  expect(uploads.sent).toEqual(sent)
  expect(onError.mock.calls.flat()).toEqual(told)
  expect(avatar()).toBe(sent.length ? '/media/new' : '/media/old')
})

test('the app stays open behind the question of the system and behind its camera', async () => {
  const { result } = draw()
  await act(() => result.current.takePhoto())
  // One entry comes from the permission request and one from the picker.
  expect(phone.lockHeld).toEqual([true, true])
})

test('only a refusal for good leads to the settings', async () => {
  const { result } = draw()
  phone.permission = 'refused'
  await act(() => result.current.takePhoto())
  expect(systemDialog()).toBeNull()
  // The same hook is pressed again, which also shows that a refusal leaves it free for another
  // try.
  phone.permission = 'refusedForGood'
  await act(() => result.current.takePhoto())
  expect(systemDialog()?.textContent).toContain('Camera access needed')
  expect(uploads.sent).toEqual([])
})

test('a failed change keeps the old picture, and a second one waits for the first', async () => {
  // Replaced once the upload begins, so the test decides when that upload fails.
  let refuse = (_: Error) => {}
  uploads.answer = () => new Promise((_, reject) => (refuse = reject))
  const { result, onError } = draw()
  act(() => void result.current.selectGallery())
  // The picker answers asynchronously, so the upload has to be under way before the removal is
  // tried and `refuse` is the real one.
  await waitFor(() => expect(result.current.isUploading).toBe(true))
  await act(() => result.current.removeAvatar())
  // The removal returned early because the first change was still busy, and the backend heard
  // nothing of it.
  expect(backend.asked).toEqual([])
  await act(async () => refuse(new ApiError(500, 'No.', null)))
  expect(onError.mock.calls).toEqual([['Couldn’t upload avatar. Try again.']])
  expect(avatar()).toBe('/media/old')

  // After the failure the hook is free again, so the same removal now reaches the backend. Its
  // null picture is expected to read as undefined in the cache.
  backend.answers = { 'POST /users/me/avatar': { avatarUrl: null } }
  await act(() => result.current.removeAvatar())
  expect(avatar()).toBeUndefined()
})

test('a change whose answer was lost shows all the same', async () => {
  backend.answers = { 'GET /users/me': { avatarUrl: '/media/old' } }
  // Keeps an observer on the user query. TanStack Query refetches an invalidated query by itself
  // only while something observes it.
  renderHook(() => useMe(), inCache)
  uploads.answer = async () => {
    // The backend already holds the new picture when the upload throws: the change took effect and
    // only its answer went missing.
    backend.answers = { 'GET /users/me': { avatarUrl: '/media/new' } }
    throw new TypeError('Network request failed')
  }
  const { result, onError } = draw()
  await act(() => result.current.selectGallery())
  expect(onError).toHaveBeenCalled()
  await waitFor(() => expect(avatar()).toBe('/media/new'))
})

test('a read that began before the change does not bring the old picture back', async () => {
  let answer = (_: unknown) => {}
  backend.answers = { 'GET /users/me': () => new Promise((resolve) => (answer = resolve)) }
  // `staleTime: 0` forces a real read although the cache was just filled. The catch is there
  // because this read may be cancelled by the change.
  const reading = queryClient.fetchQuery({ queryKey: ['users', 'me'], queryFn: getMe, staleTime: 0 }).catch(() => {})
  const { result } = draw()
  await act(() => result.current.selectGallery())
  // The old picture arrives only after the upload has finished, the order in which a late answer
  // could overwrite the new one.
  answer({ avatarUrl: '/media/old' })
  await reading
  expect(avatar()).toBe('/media/new')
})
