import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useKeyboardHeight } from '../hooks'
import { KeyboardAvoidingView } from '../KeyboardAvoidingView'
import { useAuthHeaderHeight } from './auth-header-height'
import { BlurTargetBackdrop } from './BlurTargetBackdrop'

/** The frame of screens under the router's transparent header. With `fullBleed` the content runs from the screen's top to its end. */
export function AuthScreenLayout({ children, fullBleed = false }: { children?: ReactNode; fullBleed?: boolean }) {
  const { bottom, left, right } = useSafeAreaInsets()
  const headerHeight = useAuthHeaderHeight()
  const top = fullBleed ? 0 : headerHeight
  // The keyboard lies over the system's bar.
  const bar = Math.max(0, bottom - useKeyboardHeight())
  return (
    <View style={{ flex: 1, paddingTop: top }}>
      {/* Its own ground: the page before lies beneath while this one slides in. */}
      <BlurTargetBackdrop glow />
      <View style={{ flex: 1, paddingLeft: left, paddingRight: right, paddingBottom: fullBleed ? 0 : bar }}>
        <KeyboardAvoidingView keyboardVerticalOffset={top} style={{ flex: 1 }}>
          {children}
        </KeyboardAvoidingView>
      </View>
    </View>
  )
}
