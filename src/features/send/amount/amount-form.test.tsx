// @vitest-environment jsdom
import { act, cleanup, renderHook } from '@testing-library/react'
import type { ReactNode } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { supportedTokenToOption, type TokenOption } from '@/api'
import { useAppLockStore } from '@/session'
import { PageInFront, useSheetOpenStore } from '@/ui'
import { useAmountFocus } from './use-amount-focus'
import { useScannableText } from './use-scannable-text'
import { useTypedAmount } from './use-typed-amount'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

const held = (symbol: string, balance: string): TokenOption => ({ ...supportedTokenToOption({ symbol, name: symbol, decimals: 6 }), balance })

test('new balances leave the amount alone, and three PLUME never become three dollars', () => {
  const { result, rerender } = renderHook((currencies: TokenOption[]) => useTypedAmount(currencies, () => 'plume'), {
    initialProps: [held('USDC', '5'), held('PLUME', '3')],
  })
  act(() => result.current.setAmount('3'))
  rerender([held('USDC', '6'), held('PLUME', '4')])
  expect(result.current).toMatchObject({ currency: { balance: '4' }, amount: '3', entryMode: 'crypto' })
  rerender([held('USDC', '6')])
  expect(result.current).toMatchObject({ currency: { id: 'usdc' }, amount: '', entryMode: 'fiat' })
})

test('a scan counts once, and again when the same code is scanned anew', () => {
  const { result, rerender } = renderHook(([text, scan]: string[]) => useScannableText(text, scan), { initialProps: [] as string[] })
  rerender(['1234', '1'])
  expect(result.current[0]).toBe('1234')
  act(() => result.current[1]('12'))
  rerender(['1234', '1'])
  expect(result.current[0]).toBe('12')
  rerender(['1234', '2'])
  expect(result.current[0]).toBe('1234')
})

test('the keyboard comes up for the page in front alone, once sheets and lock have gone', () => {
  const open = (isInFront: boolean) => {
    const wrapper = ({ children }: { children: ReactNode }) => <PageInFront value={isInFront}>{children}</PageInFront>
    const focus = vi.fn()
    renderHook(() => useAmountFocus('usdc'), { wrapper }).result.current.current = { focus }
    return focus
  }
  const later = (change: () => void) => {
    act(change)
    act(() => void vi.advanceTimersByTime(1000))
  }
  useSheetOpenStore.setState({ count: 1 })
  const [focus, focusBeneath] = [open(true), open(false)]
  later(() => useAppLockStore.getState().lock())
  later(() => useSheetOpenStore.setState({ count: 0 }))
  expect(focus).not.toHaveBeenCalled()
  later(() => useAppLockStore.getState().unlock())
  expect(focus).toHaveBeenCalledOnce()
  expect(focusBeneath).not.toHaveBeenCalled()

  act(() => useSheetOpenStore.setState({ count: 1 }))
  act(() => useSheetOpenStore.setState({ count: 0 }))
  document.body.appendChild(document.createElement('input')).focus()
  later(() => {})
  expect(focus).toHaveBeenCalledOnce()
})
