import { useState } from 'react'
import type { PanGesture } from 'react-native-gesture-handler'
import { useSidewaysSwipe } from '@/ui/hooks'

/** Forward or backward. */
export type Step = 1 | -1

export type TabSlide = {
  switchTab: (index: number) => void
  /** To be wrapped around the tabs and their pane. */
  swipe: PanGesture
  /** For `SlidingPane`. */
  paneProps: { comesFrom: Step }
}

/**
 * Tabs that change by tap or by swipe. With `onSwipe`, a swipe leads elsewhere than to the next tab; it tells whether
 * there was anywhere to go.
 */
export function useTabSlide(activeIndex: number, tabCount: number, onChange: (index: number) => void, onSwipe?: (step: Step) => boolean): TabSlide {
  const [comesFrom, setComesFrom] = useState<Step>(1)
  const switchTab = (index: number) => {
    if (index < 0 || index >= tabCount || index === activeIndex) return
    // Together with the change: the new pane has to know its side when it is drawn first.
    setComesFrom(index > activeIndex ? 1 : -1)
    onChange(index)
  }
  const swipe = useSidewaysSwipe(Boolean(onSwipe) || tabCount > 1, (step) => {
    if (!onSwipe) switchTab(activeIndex + step)
    else if (onSwipe(step)) setComesFrom(step)
  })
  return { switchTab, swipe, paneProps: { comesFrom } }
}
