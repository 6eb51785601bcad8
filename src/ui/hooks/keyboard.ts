import { useSyncExternalStore } from 'react'
import { keyboardNow, onKeyboardChange } from '@/platform/keyboard'

/** 0 while it is hidden. */
export const useKeyboardHeight = (): number => useSyncExternalStore(onKeyboardChange, () => keyboardNow().height)

export const useKeyboardVisible = (): boolean => useSyncExternalStore(onKeyboardChange, () => keyboardNow().shown)

/** Its upper edge in the window, infinitely far down while it is hidden. */
export const useKeyboardTop = (): number => useSyncExternalStore(onKeyboardChange, () => keyboardNow().top)
