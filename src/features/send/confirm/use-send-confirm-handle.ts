import { useEffect, useMemo, useRef } from 'react'
import { Gesture } from 'react-native-gesture-handler'
import { Easing, Extrapolation, interpolate, useAnimatedStyle, useDerivedValue, useSharedValue, withSpring, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { triggerSendConfirmDetent, triggerSendConfirmGrab, triggerSendConfirmTarget } from './haptics'
import {
  computeSendConfirmProgress,
  SEND_CONFIRM_APPEAR_MS,
  SEND_CONFIRM_BEAM_SEGMENT_HEIGHT,
  SEND_CONFIRM_HANDLE_SIZE,
  SEND_CONFIRM_HAPTIC_DETENTS,
  SEND_CONFIRM_HINT_GAP,
  SEND_CONFIRM_RELEASE_THRESHOLD,
  SEND_CONFIRM_SPRING,
  SEND_CONFIRM_SUCCESS_BEAM_DURATION_MS,
  type SendConfirmMetrics,
} from './measures'
import type { SendConfirmPhase } from './phase'

type Handle = {
  /** None until everything is measured. */
  metrics?: SendConfirmMetrics
  phase: SendConfirmPhase
  /** False behind the lock or another page: a finger that still lies on the handle must not pay there. */
  isInReach: boolean
  /** These four must stay the same functions, or a drag under way would be cut off. */
  onDragStart: () => void
  onDragCancel: () => void
  onConfirmRelease: () => void
  /** Called when letting go begins or ceases to mean a payment. */
  onDragAtTargetChange: (isAtTarget: boolean) => void
}

const NOWHERE: SendConfirmMetrics = { trackTopExpanded: 0, trackTopCollapsed: 0, trackBottom: 0, targetY: 0, avatarWay: 0 }

const between = (value: number, from: number, to: number) => {
  'worklet'
  return Math.min(Math.max(value, from), to)
}

const ramp = (value: number, input: number[], output: number[]) => {
  'worklet'
  return interpolate(value, input, output, Extrapolation.CLAMP)
}

/** Everything here moves on the interface thread; a drag reaches the script for haptics, its start and its end. */
export function useSendConfirmHandle({ metrics, phase, isInReach, onDragStart, onDragCancel, onConfirmRelease, onDragAtTargetChange }: Handle) {
  const place = metrics ?? NOWHERE
  const { trackTopExpanded, trackTopCollapsed, trackBottom, targetY } = place
  const handleY = useSharedValue(0)
  /** 0 until the handle has its place: before that it would flash up at the top. */
  const presence = useSharedValue(0)
  const dragStartY = useSharedValue(0)
  const detent = useSharedValue(0)
  const isAtTarget = useSharedValue(false)
  const boost = useSharedValue(0)
  const beam = useSharedValue(0)
  const progress = useDerivedValue(() => computeSendConfirmProgress(handleY.value, trackBottom, targetY), [trackBottom, targetY])

  const placed = useRef<SendConfirmMetrics>(undefined)
  useEffect(() => {
    if (!metrics) return
    const isNew = placed.current !== metrics
    placed.current = metrics
    presence.value = withTiming(1, { duration: SEND_CONFIRM_APPEAR_MS })
    if (phase === 'idle') handleY.value = isNew ? trackBottom : withSpring(trackBottom, SEND_CONFIRM_SPRING)
    else if (phase === 'dragging') handleY.value = between(handleY.value, targetY, trackBottom)
    else if (phase !== 'successView') handleY.value = withSpring(targetY, SEND_CONFIRM_SPRING)
  }, [metrics, phase, trackBottom, targetY, handleY, presence])

  useEffect(() => {
    boost.value = phase === 'processing' ? 1 : phase === 'successMark' ? withTiming(0.15, { duration: 400 }) : 0
    beam.value = 0
    if (phase === 'successMark') beam.value = withTiming(1, { duration: SEND_CONFIRM_SUCCESS_BEAM_DURATION_MS, easing: Easing.linear })
  }, [phase, boost, beam])

  const isFree = isInReach && metrics !== undefined && (phase === 'idle' || phase === 'dragging')
  const panGesture = useMemo(
    () =>
      Gesture.Pan()
        .enabled(isFree)
        .onBegin(() => {
          detent.value = Math.floor(progress.value * SEND_CONFIRM_HAPTIC_DETENTS)
          isAtTarget.value = false
          scheduleOnRN(triggerSendConfirmGrab)
        })
        .onStart(() => {
          dragStartY.value = handleY.value
          scheduleOnRN(onDragStart)
        })
        .onUpdate(({ translationY }) => {
          handleY.value = between(dragStartY.value + translationY, targetY, trackBottom)
          const reached = computeSendConfirmProgress(handleY.value, trackBottom, targetY)
          const band = Math.floor(reached * SEND_CONFIRM_HAPTIC_DETENTS)
          if (band !== detent.value) {
            detent.value = band
            if (band > 0 && band < SEND_CONFIRM_HAPTIC_DETENTS) scheduleOnRN(triggerSendConfirmDetent)
          }
          const isThere = reached >= SEND_CONFIRM_RELEASE_THRESHOLD
          if (isThere === isAtTarget.value) return
          isAtTarget.value = isThere
          if (isThere) scheduleOnRN(triggerSendConfirmTarget)
          scheduleOnRN(onDragAtTargetChange, isThere)
        })
        .onEnd((_, isLifted) => {
          // A call or the app switcher may break off a drag that is high enough.
          const pays = isLifted && computeSendConfirmProgress(handleY.value, trackBottom, targetY) >= SEND_CONFIRM_RELEASE_THRESHOLD
          handleY.value = withSpring(pays ? targetY : trackBottom, SEND_CONFIRM_SPRING)
          if (pays) scheduleOnRN(onConfirmRelease)
          else {
            scheduleOnRN(onDragAtTargetChange, false)
            scheduleOnRN(onDragCancel)
          }
        }),
    [isFree, targetY, trackBottom, onDragStart, onDragCancel, onConfirmRelease, onDragAtTargetChange, detent, dragStartY, handleY, isAtTarget, progress],
  )

  const trackTop = useDerivedValue(() => trackTopExpanded + (trackTopCollapsed - trackTopExpanded) * progress.value, [trackTopExpanded, trackTopCollapsed])
  const isDragged = phase === 'idle' || phase === 'dragging'
  const hasSucceeded = phase === 'successMark' || phase === 'successView'

  return {
    /** 0 at rest, 1 on the amount. */
    collapseProgress: progress,
    panGesture,
    isFree,
    /** Does what letting go on the amount does. The handle then rises by itself. */
    slideByItself: () => {
      if (isFree) onConfirmRelease()
    },
    handleStyle: useAnimatedStyle(() => ({ top: handleY.value - SEND_CONFIRM_HANDLE_SIZE / 2, opacity: presence.value })),
    glowStyle: useAnimatedStyle(() => {
      if (phase === 'error') return { opacity: 0, transform: [{ scale: 1 }] }
      const light = hasSucceeded ? boost.value : Math.max(progress.value, boost.value)
      return { opacity: ramp(light, [0, 1], [0.35, 1]), transform: [{ scale: ramp(light, [0, 1], [0.85, 1.35]) }] }
    }, [phase, hasSucceeded]),
    backButtonStyle: useAnimatedStyle(() => ({ opacity: isDragged ? ramp(progress.value, [0, SEND_CONFIRM_RELEASE_THRESHOLD], [1, 0]) : 1 }), [isDragged]),
    hintStyle: useAnimatedStyle(() => ({ opacity: presence.value * (1 - between(progress.value, 0, 1)) })),
    belowHandleStyle: useAnimatedStyle(() => ({ top: handleY.value + SEND_CONFIRM_HANDLE_SIZE / 2 + SEND_CONFIRM_HINT_GAP })),
    amountStyle: useAnimatedStyle(() => ({
      opacity: ramp(progress.value, [0, 0.75], [1, 0]),
      transform: [{ scale: ramp(progress.value, [0, 1], [1, 0.55]) }],
    })),
    trackStyle: useAnimatedStyle(() => {
      const length = trackBottom - trackTop.value
      const isDim = hasSucceeded || length <= 0
      return {
        top: trackTop.value,
        height: Math.max(0, handleY.value - trackTop.value),
        opacity: presence.value * (isDim ? 0.2 : ramp((trackBottom - handleY.value) / length, [0, 0.15], [0.2, 0.35])),
      }
    }, [trackBottom, hasSucceeded]),
    successBeamStyle: useAnimatedStyle(() => {
      const travel = Math.max(0, handleY.value - trackTop.value - SEND_CONFIRM_BEAM_SEGMENT_HEIGHT)
      return {
        top: handleY.value - SEND_CONFIRM_BEAM_SEGMENT_HEIGHT - travel * beam.value,
        opacity: ramp(beam.value, [0, 0.06, 0.9, 1], [0, 1, 1, 0]),
      }
    }),
    avatarGlowStyle: useAnimatedStyle(() => ({ opacity: phase === 'successMark' ? ramp(beam.value, [0.7, 1], [0, 1]) : 0 }), [phase]),
  }
}

export type SendConfirmMotion = ReturnType<typeof useSendConfirmHandle>
