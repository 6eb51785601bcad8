import { useEffect, useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'
import {
  cancelAnimation,
  Easing,
  Extrapolation,
  interpolate,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSpring,
  withTiming,
} from 'react-native-reanimated'
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets'
import { playImpact } from '@/platform/haptics'
import { CARD_TILT, eyeDistance } from '../face/CardStage'
import { CARD_FACE_ASPECT_RATIO } from '../face/CardSurface'

const TURN_MS = 1900
const SETTLE_SPRING = { damping: 12, stiffness: 130, mass: 1 }

/** Free on each side of the card. */
export const CARD_STAGE_INSET = 28
/** How far the card has come down when the texts begin to show. */
export const CARD_CONTENT_FADE_START = 0.35
const CONTENT_RISE = 12
const BENEFITS_MS = 500

/** The rest of a turn takes a little longer than a spinning card needs for it. */
function finishingTurnMs(restDegrees: number): number {
  'worklet'
  return Math.min(900, Math.max(280, (restDegrees / 360) * TURN_MS * 1.4))
}

/** A card spins in the middle of the page until it is ready. Then it ends its turn and drops onto its stage. */
export function useCardLanding(isReady: boolean) {
  const spin = useSharedValue(0)
  /** From 0 in the middle of the page to 1 on the stage, and a little beyond on the way. */
  const settle = useSharedValue(0)
  /** How far the benefits have appeared. The card passes over their place, and its glass would let them through. */
  const benefits = useSharedValue(CARD_CONTENT_FADE_START)
  const [hasLanded, setLanded] = useState(false)

  useEffect(() => {
    spin.value = withRepeat(withTiming(360, { duration: TURN_MS, easing: Easing.linear }), -1)
    return () => cancelAnimation(spin)
  }, [spin])

  useEffect(() => {
    if (!isReady) return
    // Only there is it known how far the card has turned.
    scheduleOnUI(() => {
      'worklet'
      cancelAnimation(spin)
      const target = Math.ceil(spin.value / 360) * 360
      const duration = finishingTurnMs(target - spin.value)
      spin.value = withTiming(target, { duration, easing: Easing.out(Easing.cubic) }, (isWhole) => {
        if (isWhole) settle.value = withSpring(1, SETTLE_SPRING)
      })
    })
  }, [isReady, spin, settle])

  useAnimatedReaction(
    () => settle.value >= 1,
    (isDown, wasDown) => {
      if (isDown && !wasDown) scheduleOnRN(setLanded, true)
    },
  )
  useEffect(() => {
    if (!hasLanded) return
    playImpact('soft')
    benefits.value = withTiming(1, { duration: BENEFITS_MS })
  }, [hasLanded, benefits])

  const body = useSharedValue(0)
  const stage = useSharedValue({ bottom: 0, cardWidth: 0 })
  const halfWidth = useSharedValue(0)
  const faceHeight = useSharedValue(0)

  const cardStyle = useAnimatedStyle(() => {
    const { bottom, cardWidth } = stage.value
    const fromStageToMiddle = body.value / 2 - (bottom - faceHeight.value / 2)
    return {
      // Before it is measured it would show in a wrong place.
      opacity: body.value && cardWidth ? 1 : 0,
      transform: [{ translateY: fromStageToMiddle * (1 - settle.value) }, { perspective: eyeDistance(cardWidth) }, { rotateX: `${settle.value * CARD_TILT}deg` }],
    }
  })
  const contentStyle = useAnimatedStyle(() => {
    const shown = interpolate(settle.value, [CARD_CONTENT_FADE_START, 1], [0, 1], Extrapolation.CLAMP)
    return { opacity: shown, transform: [{ translateY: (1 - shown) * CONTENT_RISE }] }
  })

  return {
    spin,
    benefits,
    hasLanded,
    halfWidth,
    faceHeight,
    cardStyle,
    contentStyle,
    onBodyLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      // The benefits lengthen the page while the card still swings.
      if (layout.height && !hasLanded) body.value = layout.height
    },
    onStageLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      if (!layout.width) return
      const cardWidth = layout.width - 2 * CARD_STAGE_INSET
      stage.value = { bottom: layout.y + layout.height, cardWidth }
      halfWidth.value = cardWidth / 2
      faceHeight.value = cardWidth / CARD_FACE_ASPECT_RATIO
    },
  }
}
