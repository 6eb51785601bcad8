import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useEndsAtKeyboard } from '@/platform/AboveKeyboard'
import { useWindowSize } from '@/platform/window-size'
import { useKeyboardHeight } from '../hooks/keyboard'

const TOP_GAP = 20

/** A drawer ends a little below the status bar. */
export function useBottomDrawerMaxHeight(): number {
  const { top } = useSafeAreaInsets()
  return useWindowSize().height - top - TOP_GAP
}

const ROOM_FOR_EVERYTHING = 360

/** On a low window footer and large title would leave no room for the field that is being typed into, and for what belongs to it. */
export function useIsCramped(): boolean {
  const keyboard = useKeyboardHeight()
  const room = useWindowSize().height - (useEndsAtKeyboard() ? 0 : keyboard)
  return keyboard > 0 && room <= ROOM_FOR_EVERYTHING
}
