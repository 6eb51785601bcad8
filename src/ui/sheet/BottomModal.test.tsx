// @vitest-environment jsdom
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react'
import { Text } from 'react-native'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { create } from 'zustand'
import { inApp } from '@/testing/in-app'
import { pass } from '@/testing/waiting'
import { connectAppLock } from './app-lock'
import { BottomModal, type BottomModalProps } from './BottomModal'
import { PageInFront } from './page-in-front'
import { navBarHiddenCount, useSheetOpenStore, useSheetPresenterStore } from './sheet-counts'

const onOpenChange = vi.fn()
/**
 * Open unless `props` say otherwise, since they are spread after `open`. The text inside is the
 * fallback for a test that brings no children.
 */
const sheet = (props: Partial<BottomModalProps>) => (
  <BottomModal open onOpenChange={onOpenChange} {...props}>
    {props.children ?? <Text>Inside</Text>}
  </BottomModal>
)

beforeEach(() => {
  vi.useFakeTimers()
  onOpenChange.mockReset()
})

// Unmounting comes first, so that leaving sheets clear their timers on the same fake clock that
// set them.
afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

// `asked` counts calls over both ways of closing. `open` stays true in between, so the backdrop
// and Escape each ask once, which makes 2, and the content is still there afterwards.
test.each([
  ['closes by backdrop and Escape', true, 2],
  ['that is not dismissible ignores both', false, 0],
])('a sheet %s', async (_, dismissible, asked) => {
  render(sheet({ dismissible }), inApp)
  await pass(50)
  fireEvent.click(screen.getByLabelText('Close'))
  fireEvent.keyUp(document, { key: 'Escape' })
  expect(onOpenChange.mock.calls).toEqual(Array(asked).fill([false]))
  expect(screen.getByText('Inside')).toBeTruthy()
})

// The inner sheet is a child of the outer one, so both are open when the key comes.
test('Escape closes only the upper of two sheets', async () => {
  const closeOuter = vi.fn()
  render(sheet({ onOpenChange: closeOuter, children: sheet({}) }), inApp)
  await pass(50)
  fireEvent.keyUp(document, { key: 'Escape' })
  expect([onOpenChange.mock.calls.length, closeOuter.mock.calls.length]).toEqual([1, 0])
})

// The open count drops as soon as the lock closes, while the content goes only after the closing
// run. The test has to end unlocked: the connection outlasts it, and a locked one would keep later
// sheets hidden.
test('the lock hides a sheet without a word to its caller, and unlocking brings it back', async () => {
  const lock = create(() => ({ isLocked: false }))
  connectAppLock(lock)
  render(sheet({}), inApp)
  await pass(50)
  act(() => lock.setState({ isLocked: true }))
  expect(useSheetOpenStore.getState().count).toBe(0)
  await pass(1500)
  expect(screen.queryByText('Inside')).toBeNull()
  act(() => lock.setState({ isLocked: false }))
  await pass(50)
  expect(screen.getByText('Inside')).toBeTruthy()
  expect(onOpenChange).not.toHaveBeenCalled()
})

// `open` stays true throughout and only the context changes, which is why the sheet can return
// without its caller doing anything.
test('a page that is covered takes its sheet along, and brings it back', async () => {
  const page = (isInFront: boolean) => <PageInFront value={isInFront}>{sheet({})}</PageInFront>
  const view = render(page(true), inApp)
  await pass(50)
  view.rerender(page(false))
  await pass(1500)
  expect(screen.queryByText('Inside')).toBeNull()
  view.rerender(page(true))
  await pass(50)
  expect(screen.getByText('Inside')).toBeTruthy()
  expect(onOpenChange).not.toHaveBeenCalled()
})

// The closing run takes 240 ms and the overdue timers 1000 ms, so zeros after 400 ms cannot be
// owed to those timers.
test('a closed sheet leaves nothing behind, nor does one that is unmounted', async () => {
  const view = render(sheet({}), inApp)
  await pass(50)
  view.rerender(sheet({ open: false }))
  await pass(400)
  expect(screen.queryByText('Inside')).toBeNull()
  expect(useSheetPresenterStore.getState()).toMatchObject({ busy: { root: 0 }, native: 0 })

  view.rerender(sheet({}))
  await pass(50)
  expect(screen.getByText('Inside')).toBeTruthy()
  // No time passes between unmounting and reading the counts: an open sheet has to give everything
  // back at once, without its closing run.
  view.unmount()
  expect([useSheetOpenStore.getState().count, useSheetPresenterStore.getState().busy.root, navBarHiddenCount()]).toEqual([0, 0, 0])
})
