import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useWindowSize } from '@/platform/window-size'

const TOP_GAP = 20

/** A drawer ends a little below the status bar. */
export function useBottomDrawerMaxHeight(): number {
  const { top } = useSafeAreaInsets()
  return useWindowSize().height - top - TOP_GAP
}
