// @vitest-environment jsdom
import { renderHook } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import type { DueKycStatus } from '@/api'
import { useDueKycStore } from './due-store'
import type { DueKycStep } from './steps'
import { useDueMoves } from './use-due-moves'

/**
 * The mocked `isFocused` reads this at each call, so a test can put the page behind another one.
 */
const page = vi.hoisted(() => ({ isInFront: true }))
vi.mock('expo-router', () => ({ useNavigation: () => ({ isFocused: () => page.isInFront }) }))

let went: string[]
/**
 * Writes down a move with its target, if it has one: `note('only')('pending')` adds "only
 * pending", while `note('leave')()` adds just "leave".
 */
const note = (what: string) => (to?: string | null) => void went.push(to === undefined ? what : `${what} ${to}`)
const actions = {
  onNavigate: note('on to'),
  onNavigateReplace: note('only'),
  onNavigateBack: note('back'),
  onExit: note('leave'),
  onFinish: note('finish'),
  onRestart: note('restart'),
  onUseHosted: note('page'),
}
/**
 * Mounts a new hook for each step, as separate pages would, so what one step leaves for the next
 * has to travel through the store.
 */
const at = (step: DueKycStep) => renderHook(() => useDueMoves(step, actions)).result.current

beforeEach(() => {
  went = []
  page.isInFront = true
  useDueKycStore.getState().clear()
})

test('what was handed in has no way back: the wait takes the place of all steps, and the result that of the wait', () => {
  at('face').advance()
  // The result page, mounted on its own, finishes with "unavailable" because of this status.
  // Afterwards the verdict is gone from the store, so it cannot colour a later check.
  at('pending').settle({ status: 'sharing_not_possible' } as DueKycStatus)
  at('result').finish()
  expect(went).toEqual(['only pending', 'only result', 'finish unavailable'])
  expect(useDueKycStore.getState().verdict).toBeNull()
})

test('the first step leads back out of the check, and the others to the one before', () => {
  at('intro').back()
  at('country').back()
  expect(went).toEqual(['leave', 'back'])
})

test('an answer that comes after its step was left opens nothing', () => {
  page.isInFront = false
  // The moves are taken from the hook and called while the page is not in front, as after a slow
  // request. Leaving is held back like going on.
  const { advance, refuseCountry, leave } = at('country')
  for (const move of [advance, refuseCountry, leave]) move()
  expect(went).toEqual([])
})
