import { useCallback } from 'react'
import { useDepositDrawerStore } from './drawer-store'

/**
 * As `useState`, for what is chosen or typed in the step on top: the lock takes the drawer's window away, and everything
 * in it. Another step begins with choices of its own.
 */
export function useStepChoice<T>(name: string, initial: T): [choice: T, choose: (next: T) => void] {
  const choices = useDepositDrawerStore((drawer) => drawer.choices)
  const choose = useCallback((next: T) => useDepositDrawerStore.setState((drawer) => ({ choices: { ...drawer.choices, [name]: next } })), [name])
  return [name in choices ? (choices[name] as T) : initial, choose]
}
