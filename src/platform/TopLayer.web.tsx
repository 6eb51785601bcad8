import { useLayoutEffect, useRef } from 'react'
import { createPortal } from 'react-dom'
import { StyleSheet, View } from 'react-native'
import type * as phone from './TopLayer'

export const TOP_LAYERS: typeof phone.TOP_LAYERS = { lock: 100, splash: 200 }

/** The toolkit hangs its windows into the page, beside the app, with an order of 9999. */
const ABOVE_WINDOWS = 10000

export const TopLayer: typeof phone.TopLayer = ({ layer, children }) =>
  createPortal(
    <View pointerEvents="box-none" style={[StyleSheet.absoluteFill, { zIndex: ABOVE_WINDOWS + TOP_LAYERS[layer] }]}>
      {children}
    </View>,
    document.body,
  )

export const Coverable: typeof phone.Coverable = ({ isCovered, children }) => {
  const view = useRef<View>(null)
  useLayoutEffect(() => {
    // The keyboard's Tab would still reach what is only hidden.
    ;(view.current as unknown as HTMLElement).inert = isCovered
  }, [isCovered])
  return (
    <View ref={view} style={{ flex: 1 }} aria-hidden={isCovered}>
      {children}
    </View>
  )
}
