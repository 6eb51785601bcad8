import { useEffect, useState } from 'react'
import { KeyboardAvoidingView as PlatformView, type KeyboardAvoidingViewProps } from 'react-native'
import { keyboardNow, onKeyboardChange } from '@/platform/keyboard'
import { useKeyboardVisible } from './hooks/keyboard'

/** The platform's view may keep its padding after the keyboard has gone, so it is switched off from the first time that happens. */
export function KeyboardAvoidingView({ enabled = true, ...rest }: KeyboardAvoidingViewProps) {
  const isKeyboardShown = useKeyboardVisible()
  const [hasHidden, setHasHidden] = useState(false)
  useEffect(
    () =>
      onKeyboardChange(() => {
        if (!keyboardNow().shown) setHasHidden(true)
      }),
    [],
  )
  return <PlatformView {...rest} behavior="padding" enabled={enabled && (isKeyboardShown || !hasHidden)} />
}
