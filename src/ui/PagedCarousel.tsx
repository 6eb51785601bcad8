import { useCallback, useImperativeHandle, useMemo, useRef, type ReactElement, type Ref } from 'react'
import type { SharedValue } from 'react-native-reanimated'
import { Carousel, type CarouselPanGesture, type CarouselRef } from 'react-native-reanimated-carousel'
import { CAROUSEL_SNAP_ANIMATION, configureCarouselPan } from './carousel-motion'

export type PagedCarouselHandle = { scrollTo: (index: number) => void }

/** `animationValue` is 0 while the slide is in the middle, and -1 or 1 when it is one slide away. */
export type CarouselSlide<Item> = { item: Item; index: number; animationValue: SharedValue<number> }

export type PagedCarouselProps<Item> = {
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
  useImperativeHandle(ref, () => ({ scrollTo: (index) => carousel.current?.scrollTo({ index, animated: true }) }), [])
  const style = useMemo(() => ({ width, height, overflow: 'visible' as const }), [width, height])
  const animation = useMemo(() => ({ type: 'timing' as const, ...CAROUSEL_SNAP_ANIMATION.config, duration }), [duration])
  const configurePan = useCallback(
    (pan: CarouselPanGesture) => configureCarouselPan(pan, startsAfter, givesUpAfter),
    [startsAfter, givesUpAfter],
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
      onConfigurePanGesture={configurePan}
      onSnapToItem={onSettle}
      renderItem={({ item, index, relativeProgress }) => renderSlide({ item, index, animationValue: relativeProgress })}
    />
  )
}

const OVERFLOWING = { overflow: 'visible' } as const
