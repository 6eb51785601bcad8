import { useCallback, useImperativeHandle, useLayoutEffect, useMemo, useRef, type ReactElement, type Ref } from 'react'
import { useSharedValue, withTiming, type SharedValue } from 'react-native-reanimated'
import { Carousel, type CarouselPanGesture, type CarouselRef } from 'react-native-reanimated-carousel'
import { scheduleOnRN } from 'react-native-worklets'
import { CAROUSEL_SNAP_ANIMATION, configureCarouselPan } from './carousel-motion'

export type PagedCarouselHandle = {
  scrollTo: (index: number) => void
  /** The slide that is nearest to the middle, also while they move. */
  nearest: () => number
}

/** `animationValue` is 0 while the slide is in the middle, and -1 or 1 when it is one slide away. */
type CarouselSlide<Item> = { item: Item; index: number; animationValue: SharedValue<number> }

type PagedCarouselProps<Item> = {
  slides: Item[]
  width: number
  height: number
  renderSlide: (slide: CarouselSlide<Item>) => ReactElement
  /** Called with the slide that the carousel settled on, however it got there. */
  onSettle?: (index: number) => void
  firstIndex?: number
  /** How long the way to a slide takes, in milliseconds. */
  duration?: number
  /** The horizontal movement that starts a swipe. */
  startsAfter?: number
  /** The vertical movement that leaves the finger to the page. */
  givesUpAfter?: number
  ref?: Ref<PagedCarouselHandle>
}

/** In points a second. */
const RESTING = 50
const OVERFLOWING = { overflow: 'visible' } as const

/** Slides side by side, one of them in the middle. Its neighbours stay in sight unless a parent cuts them off. */
export function PagedCarousel<Item>({
  slides,
  width,
  height,
  renderSlide,
  onSettle,
  firstIndex = 0,
  duration = CAROUSEL_SNAP_ANIMATION.config.duration,
  startsAfter,
  givesUpAfter,
  ref,
}: PagedCarouselProps<Item>) {
  const carousel = useRef<CarouselRef>(null)
  // The library builds its gesture anew for each new callback, even under a moving finger.
  const heard = useRef(onSettle)
  useLayoutEffect(() => void (heard.current = onSettle))
  const settle = useCallback((index: number) => heard.current?.(index), [])

  const style = useMemo(() => ({ width, height, overflow: 'visible' as const }), [width, height])
  const timing = useMemo(() => ({ ...CAROUSEL_SNAP_ANIMATION.config, duration }), [duration])
  const animation = useMemo(() => ({ type: CAROUSEL_SNAP_ANIMATION.type, ...timing }), [timing])

  const offset = useSharedValue(-firstIndex * width)
  useImperativeHandle(
    ref,
    () => ({
      scrollTo: (index) => carousel.current?.scrollTo({ index, animated: true }),
      nearest: () => Math.round(-offset.value / width),
    }),
    [offset, width],
  )
  const last = slides.length - 1
  const configurePan = useCallback(
    (pan: CarouselPanGesture) => {
      configureCarouselPan(pan, startsAfter, givesUpAfter)
      // The library sends the slide back when the finger rests before it lifts, however far it has come.
      pan.onEnd(({ translationX, velocityX }) => {
        'worklet'
        const at = -offset.value / width
        const nearest = Math.min(Math.max(Math.round(at), 0), last)
        const libraryGoesTo = translationX < 0 ? Math.floor(at) : Math.ceil(at)
        if (Math.abs(velocityX) > RESTING || nearest === libraryGoesTo) return
        offset.value = withTiming(-nearest * width, timing, (hasArrived) => {
          if (hasArrived) scheduleOnRN(settle, nearest)
        })
      })
    },
    [startsAfter, givesUpAfter, offset, width, last, timing, settle],
  )

  return (
    <Carousel
      ref={carousel}
      data={slides}
      defaultIndex={firstIndex}
      itemSize={width}
      style={style}
      contentContainerStyle={OVERFLOWING}
      animation={animation}
      scrollOffsetValue={offset}
      onConfigurePanGesture={configurePan}
      onSnapToItem={settle}
      renderItem={({ item, index, relativeProgress }) => renderSlide({ item, index, animationValue: relativeProgress })}
    />
  )
}
