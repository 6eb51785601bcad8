import { useEffect, useState } from 'react'
import { KeyboardAvoidingView as PlatformView, type KeyboardAvoidingViewProps } from 'react-native'
import { useEndsAtKeyboard } from '@/platform/AboveKeyboard'
import { keyboardNow, onKeyboardChange } from '@/platform/keyboard'
import { useKeyboardVisible } from './hooks/keyboard'

/**
 * Only windows above the app need it: the app itself ends at the keyboard.
 * The platform's view may keep its padding after the keyboard has gone, so it is switched off from the first time that happens.
 */
export function KeyboardAvoidingView({ enabled = true, ...rest }: KeyboardAvoidingViewProps) {
  const hasMadeWay = useEndsAtKeyboard()
  const isKeyboardShown = useKeyboardVisible()
  const [hasHidden, setHasHidden] = useState(false)
  useEffect(
    () =>
      onKeyboardChange(() => {
        if (!keyboardNow().shown) setHasHidden(true)
      }),
    [],
  )
  return <PlatformView {...rest} behavior="padding" enabled={enabled && !hasMadeWay && (isKeyboardShown || !hasHidden)} />
}
