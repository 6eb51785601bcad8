import { useState } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Frost, SOFT_EDGE, type BlurTarget } from '@/platform/frost'
import { useKeyboardVisible, usePageSettled } from '../hooks'

/** Frosts what lies under the system's bar. Blur is costly, so it waits until the page has moved in. */
export function SystemBarBlur({ blurTarget }: { blurTarget: BlurTarget }) {
  const { bottom } = useSafeAreaInsets()
  const isKeyboardShown = useKeyboardVisible()
  const [hasSettled, setHasSettled] = useState(false)
  usePageSettled(() => setHasSettled(true))
  if (!hasSettled || isKeyboardShown || bottom === 0) return null
  return (
    <View pointerEvents="none" style={{ position: 'absolute', bottom: 0, left: 0, right: 0, height: bottom + SOFT_EDGE, zIndex: 10 }}>
      <Frost blurTarget={blurTarget} fade="top" />
    </View>
  )
}
