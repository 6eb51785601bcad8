// @vitest-environment jsdom
import { beforeEach, expect, test } from 'vitest'
import { closeDepositDrawer, openDepositDrawer, popDepositDrawerStep, pushDepositDrawerStep, showDepositPrivacyNote, useDepositDrawerStore } from './drawer-store'

const drawer = () => {
  const { open, steps, privacyNote } = useDepositDrawerStore.getState()
  return [open, steps.map(({ kind }) => kind), privacyNote?.assetId]
}

beforeEach(() => openDepositDrawer())

test('back takes one step away, and closes the drawer on the last one, which it still shows', () => {
  pushDepositDrawerStep({ kind: 'qr' })
  expect(drawer()).toEqual([true, ['asset', 'qr'], undefined])
  popDepositDrawerStep()
  expect(drawer()).toEqual([true, ['asset'], undefined])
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
