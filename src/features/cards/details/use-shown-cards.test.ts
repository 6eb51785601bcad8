// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import { useLayoutEffect } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { ApiError } from '@/api'
import { backend, startBackend } from '@/api/client/fake-backend'
import { useAppLockStore } from '@/session'
import { cardFromApi } from '../card-model'
import { useShownCards } from './use-shown-cards'

/**
 * Hoisted along with the `vi.mock` calls, so that it exists before the mocked clipboard can be
 * built.
 */
const clipboard = vi.hoisted(() => ({ texts: [] as string[] }))
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)
vi.mock('@/platform/clipboard', () => ({ writeClipboard: async (text: string) => void clipboard.texts.push(text) }))

const card = (id: string) => cardFromApi({ id, type: 'virtual', status: 'active', last4: '4821', expirationMonth: '3', expirationYear: '2029', createdAt: '' })
const refused = new ApiError(500, 'Our side had a problem.', null)
const secrets = { pan: '4528563202984821', cvc: '418', expirationMonth: '3', expirationYear: '2029' }

/** What the backend was asked, in order, to be answered in any other. */
let answers: ((answer: unknown) => Promise<void>)[]
const showError = vi.fn()

// The mock reads `clipboard.texts` at each write, so a fresh array here is the one it fills.
beforeEach(() => {
  answers = []
  clipboard.texts = []
  showError.mockClear()
  // Each request stays pending until the test calls its entry: `answers[0]` settles the first one
  // made. `act` lets React apply what follows before the test goes on.
  const ask = () => new Promise((resolve) => answers.push((answer) => act(async () => resolve(answer))))
  startBackend({ 'POST /cards/a/secrets': ask, 'POST /cards/b/secrets': ask })
})

const open = () => renderHook((id: string) => useShownCards(card(id), showError), { initialProps: 'a' })

// On the second visit to 'b' its answer is still pending, so no secrets stop another read; the set
// of ids already read in advance does.
test('each card is read once in advance, and paging back reads nothing more', async () => {
  const { rerender } = open()
  await answers[0]!(secrets)
  for (const id of ['b', 'a', 'b']) rerender(id)
  expect(backend.asked).toEqual(['POST /cards/a/secrets', 'POST /cards/b/secrets'])
})

test('beneath the lock nothing is read', () => {
  const { lock, unlock } = useAppLockStore.getState()
  const { rerender } = renderHook(
    (id: string) => {
      // The layout effect locks the store before the hook's passive effect runs. That render still
      // saw it unlocked, so only the hook's fresh look at the store stops the read.
      useShownCards(card(id), showError)
      // As at a start: it closes while the page is drawn for the first time.
      useLayoutEffect(lock, [])
    },
    { initialProps: 'a' },
  )
  rerender('b')
  expect(backend.asked).toEqual([])
  // Card 'a' was never marked as read, but 'b' is the active one by now, so the unlock asks for
  // 'b' alone.
  act(unlock)
  expect(backend.asked).toEqual(['POST /cards/b/secrets'])
})

test('a card whose code is known stays turned over, though one of two calls for it fails', async () => {
  const { result } = open()
  // Opening has asked once in advance; turning before that answer asks again, which makes
  // `answers[1]`.
  act(() => result.current.turn())
  await answers[0]!(secrets)
  await answers[1]!(refused)
  expect([result.current.revealedId, result.current.faceFor(card('a')).cvv]).toEqual(['a', '418'])
  expect(showError).not.toHaveBeenCalled()
})

test.each([
  ['is copied', false, [secrets.pan]],
  ['is not copied once its page has gone', true, []],
])('a number that comes late %s', async (_, hasGone, copied) => {
  const { result, unmount } = open()
  // The read in advance, `answers[0]`, stays pending here, so copying has to wait for its own
  // request.
  act(() => void result.current.copyNumber!())
  if (hasGone) unmount()
  await answers[1]!(secrets)
  expect(clipboard.texts).toEqual(copied)
})
