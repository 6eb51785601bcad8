// @vitest-environment jsdom
import { act, cleanup, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { TransferOutcome } from '@/features/payments'
import type { TransferTask } from '../transfer'
import { useSendConfirmPhase } from './use-send-confirm-phase'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms))

function payment() {
  let end: { resolve: (outcome: TransferOutcome) => void; reject: (error: Error) => void }
  const task = vi.fn(() => new Promise<TransferOutcome>((resolve, reject) => (end = { resolve, reject })))
  return { task, succeed: (outcome: TransferOutcome) => end.resolve(outcome), fail: (error: Error) => end.reject(error) }
}

test('two releases before the next drawing pay once, and a quick payment stays in sight for a moment', async () => {
  const { task, succeed } = payment()
  const { result } = renderHook(() => useSendConfirmPhase(() => {}))
  const { startProcessing } = result.current
  act(() => {
    void startProcessing(task)
    void startProcessing(task)
  })
  succeed('pending')
  await pass(1100)
  expect([task.mock.calls.length, result.current.state.phase]).toEqual([1, 'processing'])
  await pass(100)
  expect(result.current.state).toMatchObject({ phase: 'successMark', isPendingOutcome: true })
  await pass(2000)
  expect(result.current.state.phase).toBe('successView')
})

test('the tick tells the end: whoever leaves on it is not told again', async () => {
  const acknowledge = vi.fn()
  const { result } = renderHook(() => useSendConfirmPhase(() => {}))
  const task: TransferTask = async (page) => {
    page?.showEnd?.(acknowledge)
    return 'completed'
  }
  act(() => void result.current.startProcessing(task))
  await pass(1100)
  expect(acknowledge).not.toHaveBeenCalled()
  await pass(100)
  expect([result.current.state.phase, acknowledge.mock.calls.length]).toEqual(['successMark', 1])
})

test('a failure says why, and the next slide runs the same payment again', async () => {
  const { task, fail } = payment()
  const onFailure = vi.fn()
  const { result } = renderHook(() => useSendConfirmPhase(onFailure))
  act(() => void result.current.startProcessing(task))
  await pass(90_000)
  expect(result.current.state.backOutBlockExpired).toBe(true)
  const error = new Error('no')
  fail(error)
  await pass(0)
  expect([result.current.state.phase, onFailure.mock.calls]).toEqual(['error', [[error]]])
  act(() => void result.current.tell({ does: 'retry' }))
  act(() => void result.current.startProcessing(task))
  expect([task.mock.calls.length, result.current.state]).toMatchObject([2, { phase: 'processing', backOutBlockExpired: false }])
})

test('whoever has left hears nothing of a late failure', async () => {
  const { task, fail } = payment()
  const onFailure = vi.fn()
  const { result, unmount } = renderHook(() => useSendConfirmPhase(onFailure))
  act(() => void result.current.startProcessing(task))
  unmount()
  fail(new Error('late'))
  await pass(5000)
  expect(onFailure).not.toHaveBeenCalled()
})
