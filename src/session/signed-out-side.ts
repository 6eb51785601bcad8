import { create } from 'zustand'

const useHolds = create(() => ({ count: 0 }))

/**
 * Keeps the signed-out side in front although the person is through, for a screen that still has something to ask.
 * The function it gives back lets go, once.
 */
export function holdSignedOutSide(): () => void {
  let isHeld = true
  useHolds.setState(({ count }) => ({ count: count + 1 }))
  return () => {
    if (isHeld) useHolds.setState(({ count }) => ({ count: count - 1 }))
    isHeld = false
  }
}

export const useSignedOutSideHeld = (): boolean => useHolds(({ count }) => count > 0)
