/** What the frames have to know of the tab bar, which lies above the kit. */
type TabBar = {
  /** The room that a floating tab bar takes above the system's bar, 0 without one. */
  useTabBarOffset: () => number
  useKeyboardCoversBottomBar: () => boolean
}

let tabBar: TabBar = { useTabBarOffset: () => 0, useKeyboardCoversBottomBar: () => false }

/** Start-up calls it before anything is drawn. The function it gives back connects the former bar again. */
export function connectTabBar(connected: TabBar): () => void {
  const former = tabBar
  tabBar = connected
  return () => {
    tabBar = former
  }
}

export const useTabBarOffset = (): number => tabBar.useTabBarOffset()

export const useKeyboardCoversBottomBar = (): boolean => tabBar.useKeyboardCoversBottomBar()
