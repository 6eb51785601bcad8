import { useSegments } from 'expo-router'
import { useEffect, useSyncExternalStore } from 'react'
import { create } from 'zustand'
import { keyboardNow, onKeyboardChange } from '@/platform/keyboard'
import { TAB_BAR_HEIGHT, TAB_ITEMS } from './tab-items'

/** One flag for the whole app: the last screen that sets it wins. */
export const useTabBarVisibilityStore = create<{ hidden: boolean; setHidden: (hidden: boolean) => void }>()((set) => ({
  hidden: false,
  setHidden: (hidden) => set({ hidden }),
}))

/** For a page that needs the whole height, as long as it is there. */
export function useHiddenTabBar(isHidden = true): void {
  useEffect(() => {
    if (!isHidden) return
    const { setHidden } = useTabBarVisibilityStore.getState()
    setHidden(true)
    return () => setHidden(false)
  }, [isHidden])
}

const isKeyboardTaller = () => {
  const { shown, height } = keyboardNow()
  return shown && height > TAB_BAR_HEIGHT
}

export const useKeyboardCoversBottomBar = (): boolean => useSyncExternalStore(onKeyboardChange, isKeyboardTaller)

/** At home on the first page only, in the other groups everywhere. */
const hasTabBar = ([group, ...pages]: readonly string[]) => TAB_ITEMS.some(({ name }) => name === group) && (group !== '(home)' || pages.length === 0)

export function useTabBarVisible(): boolean {
  const segments: readonly string[] = useSegments()
  const isHidden = useTabBarVisibilityStore(({ hidden }) => hidden)
  const isCovered = useKeyboardCoversBottomBar()
  return !isHidden && !isCovered && hasTabBar(segments)
}

/** The room that a screen leaves free for the bar, above the system's own. */
export const useTabBarOffset = (): number => (useTabBarVisible() ? TAB_BAR_HEIGHT : 0)
