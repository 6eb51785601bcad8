// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import { beforeEach, expect, test } from 'vitest'
import { closeDepositDrawer, openDepositDrawer, popDepositDrawerStep, pushDepositDrawerStep, showDepositPrivacyNote, useDepositDrawerStore } from './drawer-store'
import { useStepChoice } from './use-step-choice'

/**
 * Reduces the state to open flag, step kinds and noted asset, with undefined for no note.
 */
const drawer = () => {
  const { open, steps, privacyNote } = useDepositDrawerStore.getState()
  return [open, steps.map(({ kind }) => kind), privacyNote?.assetId]
}

// The store outlives a single test; opening replaces the steps, the note and the choices, so each
// test starts on the asset step alone.
beforeEach(() => openDepositDrawer())

test('back takes one step away, and closes the drawer on the last one, which it still shows', () => {
  pushDepositDrawerStep({ kind: 'qr' })
  expect(drawer()).toEqual([true, ['asset', 'qr'], undefined])
  popDepositDrawerStep()
  expect(drawer()).toEqual([true, ['asset'], undefined])
  // With one step left, back changes the open flag and nothing else, so "asset" is still in the
  // list.
  popDepositDrawerStep()
  expect(drawer()).toEqual([false, ['asset'], undefined])
})

test('closing keeps the steps and forgets the alert; opening begins with the step that it is given', () => {
  pushDepositDrawerStep({ kind: 'method', holdingId: 'usd', routeKind: 'fiat' })
  showDepositPrivacyNote('usdc')
  expect(drawer()).toEqual([true, ['asset', 'method'], 'usdc'])
  closeDepositDrawer()
  expect(drawer()).toEqual([false, ['asset', 'method'], undefined])
  openDepositDrawer({ kind: 'chooseAccount', fiatId: 'eur' })
  expect(drawer()).toEqual([true, ['chooseAccount'], undefined])
})

test('a choice outlasts the window in which it was made, but not its step', () => {
  // Each call mounts the hook anew, as a reopened window would, so a value that lasts must have
  // come from the store.
  const chosen = () => renderHook(() => useStepChoice('tab', 'fiat')).result
  const choose = () => {
    const { current } = chosen()
    act(() => current[1]('metal'))
  }
  choose()
  expect(chosen().current[0]).toBe('metal')
  // Closing does not touch the choices, so the tab does not switch back in view.
  closeDepositDrawer()
  expect(chosen().current[0], 'while the drawer slides away').toBe('metal')
  // The order counts: the push leaves two steps, so the pop after it really removes one and clears
  // the choices. A pop on a single step would just close the drawer and keep "metal".
  for (const goOn of [() => pushDepositDrawerStep({ kind: 'qr' }), popDepositDrawerStep, openDepositDrawer]) {
    // The previous round has cleared the choice, so it is made again to give the next action
    // something to clear.
    choose()
    act(goOn)
    expect(chosen().current[0]).toBe('fiat')
  }
})
