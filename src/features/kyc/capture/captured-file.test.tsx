// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'

/**
 * Hoisted because the mocks are moved to the top of the module, above ordinary constants.
 */
const deleted = vi.hoisted(() => [] as string[])
vi.mock('@/navigation/use-back-rules', () => ({ useBackRules: () => {} }))
vi.mock('@/platform/cached-files', () => ({ deleteCachedFile: (uri: string) => void deleted.push(uri) }))

const { useCapturedFile } = await import('./captured-file')

const photo = (uri: string) => ({ uri, mimeType: 'image/jpeg' })

test('what is used belongs to the caller, and everything else is deleted', () => {
  const onCapture = vi.fn()
  const { result, unmount } = renderHook(() => useCapturedFile(onCapture))
  // Taken from the first render on purpose: they must work later too, as they read a ref and not
  // the state.
  const { review, retake, use } = result.current
  act(() => review(photo('blurred')))
  act(retake)
  act(() => review(photo('sharp')))
  // A double tap: the second call finds the ref empty, so the file is handed over once.
  act(() => {
    use()
    use()
  })
  expect(onCapture.mock.calls).toEqual([['sharp', 'image/jpeg']])
  act(() => review(photo('left')))
  unmount()
  // A picture that arrives after the page is gone is deleted at once.
  review(photo('late'))
  expect(deleted).toEqual(['blurred', 'left', 'late'])
})
