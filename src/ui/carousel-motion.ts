import { Easing } from 'react-native-reanimated'

/** How a carousel settles on a slide, by finger or by command. */
export const CAROUSEL_SNAP_ANIMATION = { type: 'timing', config: { duration: 460, easing: Easing.out(Easing.cubic) } } as const

/** What a carousel offers of its pan gesture to whoever configures it. */
type CarouselPan = {
  readonly config: { touchAction?: string }
  activeOffsetX(range: [number, number]): unknown
  failOffsetY(range: [number, number]): unknown
}

/** Mostly vertical movements are left to the page. */
export function configureCarouselPan(pan: CarouselPan, startsAfter = 8, givesUpAfter = 12) {
  pan.activeOffsetX([-startsAfter, startsAfter])
  pan.failOffsetY([-givesUpAfter, givesUpAfter])
  // Without it a browser scrolls nothing under a finger that starts on a slide.
  pan.config.touchAction = 'pan-y'
}
