import { useCallback, type RefObject } from 'react'
import type { HostInstance, ScrollView } from 'react-native'
import type { SharedValue } from 'react-native-reanimated'
import { focusedField, frameInWindow } from '@/platform/focused-field'

/** Scrolls down by what the focused field lacks to be seen whole; a field above the visible part is left alone. */
export function useScrollFocusedInputIntoView(scrollView: RefObject<ScrollView | null>, scrollY: SharedValue<number>, obscuredBottom = 0) {
  return useCallback(async () => {
    const frameOfScroll = scrollView.current?.getNativeScrollRef() as HostInstance | null | undefined
    const field = focusedField()
    if (!frameOfScroll || !field) return
    const visible = await frameInWindow(frameOfScroll)
    const overflow = (await frameInWindow(field)).bottom - (visible.bottom - obscuredBottom)
    if (overflow > 0) scrollView.current?.scrollTo({ y: scrollY.get() + overflow, animated: true })
  }, [scrollView, scrollY, obscuredBottom])
}
