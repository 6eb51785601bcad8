import { useSyncExternalStore } from 'react'
import { useWindowDimensions } from 'react-native'
import { frameWidth } from './app-frame.web'
import { keyboardNow, onKeyboardChange } from './keyboard.web'
import type * as phone from './window-size'

/** The frame ends where the keyboard begins. */
export const useWindowSize: typeof phone.useWindowSize = () => {
  const { width, height } = useWindowDimensions()
  const keyboard = useSyncExternalStore(onKeyboardChange, () => keyboardNow().height)
  return { width: frameWidth(width), height: height - keyboard }
}
