import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

/** What the app lays over itself: its lock, and above that the splash. */
export const TOP_LAYERS = { lock: 100, splash: 200 }

/** Covers its parent, takes every touch, and lies above all that is drawn beside it. */
export function TopLayer({ layer, children }: { layer: keyof typeof TOP_LAYERS; children?: ReactNode }) {
  return <View style={[StyleSheet.absoluteFill, { zIndex: TOP_LAYERS[layer] }]}>{children}</View>
}

/** What a top layer covers. It stays as it is, but neither fingers nor screen readers reach it. */
export function Coverable({ isCovered, children }: { isCovered: boolean; children?: ReactNode }) {
  return (
    <View style={{ flex: 1 }} aria-hidden={isCovered}>
      {children}
    </View>
  )
}
