import { useEffect } from 'react'
import { useSharedValue, withTiming, type SharedValue } from 'react-native-reanimated'

/** Begins at its target and follows it from there. */
export function useSlide(target: number): SharedValue<number> {
  const slide = useSharedValue(target)
  useEffect(() => {
    slide.value = withTiming(target, { duration: 220 })
  }, [slide, target])
  return slide
}
