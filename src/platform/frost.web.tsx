import { StyleSheet, View } from 'react-native'
import Animated from 'react-native-reanimated'
import type * as phone from './frost'

export const BlurTargetView = View as unknown as typeof phone.BlurTargetView

export const SOFT_EDGE: typeof phone.SOFT_EDGE = 24

const BLUR = 'blur(10px)'

const softEdge = (side: 'top' | 'bottom') => {
  const mask = `linear-gradient(to ${side}, black calc(100% - ${SOFT_EDGE}px), transparent)`
  return { backgroundColor: 'rgba(37, 37, 37, 0.14)', backdropFilter: BLUR, WebkitBackdropFilter: BLUR, maskImage: mask, WebkitMaskImage: mask }
}

const looks = { top: softEdge('top'), bottom: softEdge('bottom') }

/** All on one element: a blur sees nothing below a parent with a mask or an opacity of its own. */
export const Frost: typeof phone.Frost = ({ fade, style }) => <Animated.View pointerEvents="none" style={[StyleSheet.absoluteFill, looks[fade] as object, style]} />
