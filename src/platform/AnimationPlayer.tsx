import LottieView, { type AnimationObject } from 'lottie-react-native'
import { StyleSheet } from 'react-native'

export type AnimationPlayerProps = {
  /** In the Lottie format, without pictures of its own. */
  source: AnimationObject
  /** Without it the last frame stands still. */
  onEnd?: () => void
}

/** Covers its parent, whatever that cuts off. Plays once. */
export function AnimationPlayer({ source, onEnd }: AnimationPlayerProps) {
  const playing = onEnd ? { autoPlay: true, onAnimationFinish: onEnd } : { progress: 1 }
  return <LottieView source={source} loop={false} resizeMode="cover" style={StyleSheet.absoluteFill} {...playing} />
}
