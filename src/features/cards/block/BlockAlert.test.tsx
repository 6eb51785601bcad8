// @vitest-environment jsdom
import { act, cleanup, render, renderHook, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ApiError, useUpdateCard, type ApiCard } from '@/api'
import { startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { cleanUpSession } from '@/session/session-end'
import { inApp } from '@/testing/in-app'
import { inCache } from '@/testing/in-cache'
import { emptyStorage } from '@/testing/phone'
import { pass } from '@/testing/waiting'
import { service } from '@/wallet/fake-wallet-service'
import { BlockAlert } from './BlockAlert'
import { useUnreadBlocks } from './unread-blocks'
import { useBlockCard } from './use-block-card'

vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)
vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))

const card = (status: ApiCard['status']): ApiCard => {
  return { id: 'c1', type: 'virtual', status, last4: '4821', expirationMonth: '3', expirationYear: '2029', createdAt: '2024-05-02T09:30:00.000Z' }
}
const refused = new ApiError(503, 'Service Unavailable', null)
const tooMany = new ApiError(409, 'No', { reason: 'card_limit_reached', cardLimit: 1 })
const nobodyAnswers = () => new Promise(() => {})

const heading = () => screen.queryByText(/4821/)?.textContent
const press = async (label: string) => {
  await pass(1000)
  act(() => screen.getByText(label).click())
  await pass(1500)
}

/** The card is as the backend has it at first; it answers the change as told, and has the card in the last status from then on. */
async function change(before: ApiCard['status'], answer: unknown, after: unknown) {
  startBackend({ 'GET /cards': [card(before)] })
  render(<BlockAlert />, inApp)
  const { result, unmount } = renderHook(useBlockCard, inCache)
  await act(() => queryClient.prefetchQuery({ queryKey: ['cards'], queryFn: () => [card(before)] }))
  startBackend({ 'GET /cards': after, 'PATCH /cards/c1': answer })
  act(() => void result.current.setLocked('c1', before === 'active'))
  unmount()
  await pass(500)
}

beforeEach(() => {
  emptyStorage()
  service.setUser({ userId: 'ada' })
  queryClient.clear()
  useUnreadBlocks.setState({ blocks: [] })
  vi.useFakeTimers()
})
afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

test.each([
  ['nothing if it is as they asked', 'active', card('locked'), [card('locked')], undefined, undefined],
  ['that it is not blocked, if that was refused', 'active', refused, [card('active')], 'Card ••4821 is not blocked', 'Something went wrong. Please try again.'],
  ['that it is blocked, if only the answer got lost', 'active', new TypeError('Network request failed'), [card('locked')], 'Card ••4821 is blocked', undefined],
  [
    'that it is still blocked, and why',
    'locked',
    tooMany,
    [card('locked')],
    'Card ••4821 is blocked',
    'You can have only one active card. Lock or close the other card first.',
  ],
] as const)('whoever blocks or unblocks a card and leaves reads %s', async (_, before, answer, after, state, why) => {
  await change(before, answer, after)
  expect(heading()).toBe(state)
  if (why) expect(screen.getByText(why)).toBeTruthy()
  else expect(screen.queryByText(/again/)).toBeNull()
  if (state) await press('Okay')
  expect([heading(), useUnreadBlocks.getState().blocks]).toEqual([undefined, []])
})

test('while nobody can tell what a card is they read that, and the rest as soon as it is known', async () => {
  await change('active', refused, refused)
  expect(heading()).toBe('We don’t know yet whether card ••4821 is blocked')
  await press('Okay')
  expect(heading()).toBeUndefined()
  startBackend({ 'GET /cards': [card('active')] })
  await pass(10_000)
  expect(heading()).toBe('Card ••4821 is not blocked')
})

/** Blocks or unblocks a card whose answer gets lost, while a spending limit of it is saved. Gives what ends that. */
async function loseAnswer(cards: ApiCard[], { id, status }: ApiCard) {
  const answers: ((answer: unknown) => void)[] = []
  startBackend({ 'GET /cards': cards, [`PATCH /cards/${id}`]: () => new Promise((answer) => answers.push(answer)) })
  const { result } = renderHook(() => ({ ...useBlockCard(), save: useUpdateCard().mutate }), inCache)
  act(() => void result.current.setLocked(id, status === 'active'))
  act(() => result.current.save({ cardId: id, dto: { limitAmount: 700 } }))
  await pass()
  answers[0]!(new TypeError('Network request failed'))
  await pass(1500)
  return async (now: ApiCard) => {
    answers[1]!(now)
    await pass(1500)
  }
}

test('nor can anybody tell while another change is under way, which hides no other card', async () => {
  const [first, second] = [card('active'), { ...card('active'), id: 'c2', last4: '0077' }]
  const cards = [first, second]
  startBackend({ 'GET /cards': cards })
  render(<BlockAlert />, inApp)
  await act(() => queryClient.prefetchQuery({ queryKey: ['cards'], queryFn: () => cards }))
  const endFirst = await loseAnswer(cards, first)
  expect(heading()).toBe('We don’t know yet whether card ••4821 is blocked')
  await press('Okay')
  expect(heading()).toBeUndefined()

  const endSecond = await loseAnswer(cards, second)
  expect(screen.getByText('We don’t know yet whether card ••0077 is blocked')).toBeTruthy()
  await press('Okay')
  await endSecond(second)
  expect(screen.getByText('Card ••0077 is not blocked')).toBeTruthy()
  await press('Okay')
  expect(heading()).toBeUndefined()
  await endFirst(first)
  expect(heading()).toBe('Card ••4821 is not blocked')
})

test.each([
  ['the phone closes the app', () => {}],
  ['their session ends', cleanUpSession],
])('if %s before the answer, they read it at the next start', async (_, end) => {
  await change('active', nobodyAnswers, [card('active')])
  expect(heading()).toBeUndefined()
  end()
  const kept = localStorage.getItem('secure/unread-blocks')!
  useUnreadBlocks.setState({ blocks: [] })
  await pass()
  localStorage.setItem('secure/unread-blocks', kept)
  queryClient.clear()
  await act(async () => useUnreadBlocks.persist.rehydrate())
  await pass(500)
  expect(heading()).toBe('Card ••4821 is not blocked')
})

test('the next person neither reads it nor takes it away', async () => {
  await change('active', refused, [card('active')])
  expect(heading()).toBeDefined()
  const signIn = async (userId: string, cards: ApiCard[]) => {
    startBackend({ 'GET /cards': cards })
    act(() => {
      queryClient.clear()
      service.setUser({ userId })
    })
    cleanup()
    render(<BlockAlert />, inApp)
    await act(() => queryClient.prefetchQuery({ queryKey: ['cards'], queryFn: () => cards }))
    await pass(500)
  }
  await signIn('bob', [])
  expect(heading()).toBeUndefined()
  await signIn('ada', [card('active')])
  expect(heading()).toBe('Card ••4821 is not blocked')
})

test('while the cards cannot be read, an alert that was read hides no other card', async () => {
  await change('active', refused, refused)
  await press('Okay')
  expect(heading()).toBeUndefined()
  const cards = [card('active'), { ...card('active'), id: 'c2', last4: '0077' }]
  await act(async () => void queryClient.setQueryData(['cards'], cards))
  startBackend({ 'GET /cards': refused, 'PATCH /cards/c2': refused })
  const { result } = renderHook(useBlockCard, inCache)
  act(() => void result.current.setLocked('c2', true))
  await pass(3000)
  expect(screen.getByText('We don’t know yet whether card ••0077 is blocked')).toBeTruthy()
})
